// Reads the server's messages about summoning, the random draws of heroes and items: when draws are free, and
// what the player has drawn.
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "client/SummonUI/Summon.h"
#include "client/SummonUI/SummonRS.h"
#include "client/SummonUI/SummonUI.h"
#include "core/ReadId.h"
#include "ui/Countdown.h"
#include "ui/UIManager.h"
#include <algorithm>

static constexpr int Success = 1, RoundLength = 10;

void Net_OnMsgId_DrawCard_Update(Player& player, int, CLgcIBuff& reader, std::size_t) {
    if (reader.inputByte() != Success) return;
    const std::int64_t now = reader.inputUInt();
    const int freeDrawsUsed = readId(reader);
    const std::int64_t commonFreeAt = reader.inputUInt(), interFreeAt = reader.inputUInt(),
                       round = reader.inputUInt();
    const int soul = readId(reader);
    if (reader.failed()) return;
    Countdown_SetServerTime(now);
    DrawCardPart& draws = *player.getDrawCardPart();
    draws.setCommonFreeUsedTimes(freeDrawsUsed);
    draws.setLastCommonFreeTime(commonFreeAt);
    draws.setLastInterFreeTime(interFreeAt);
    draws.setHotCard(soul);
    draws.hasServerData = true;
    Summon->drawsToHero = static_cast<int>(RoundLength + 1 - std::clamp<std::int64_t>(round, 1, RoundLength));
    SummonUI_CdTimeUpdate();
    SummonRS_ShowPrice();
    Home_RefreshTip("SummonUI");
}

void LgcNet_OnMsgId_Lgc_Summon_Draw(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t itemSize = 8;
    UIManager_UnLoad("Loading");
    Summon->draw.answered();
    if (reader.inputByte() != Success) return;
    SummonResult result{.type = reader.inputByte()};
    result.ten = reader.inputByte() == 1;
    for (int left = reader.checkCount(reader.inputInt(), itemSize); left > 0; --left) {
        const int id = reader.inputInt();
        result.items.push_back({id, reader.inputInt()});
    }
    const int round = reader.inputInt();
    const bool known = result.type >= SummonType_Common && result.type <= SummonType_Senior;
    if (reader.failed() || !known || result.items.empty()) return;
    if (result.type == SummonType_Inter && !result.ten)
        Summon->drawsToHero = RoundLength - std::clamp(round, 0, RoundLength) % RoundLength;
    SummonUI_CdTimeUpdate();
    SummonRS_SetSummonResult(std::move(result));
}
