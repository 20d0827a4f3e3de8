// Stages, sweeps and star chests, as the server tells them.
#include "client/Barrier/Barrier.h"
#include "client/Barrier/Reward.h"
#include "client/Barrier/StageSource.h"
#include "client/Map/StarChests.h"
#include "client/Mission/AttackOnFortfieldPoint.h"
#include "client/Net/MessageList.h"
#include "core/Log.h"
#include "player/BarrierPart.h"
#include "ui/UIManager.h"

namespace {
constexpr int toSingle = BarrierInfo_SingleBarrierBuyNums - BarrierInfo_BarrierBuyNums;

struct Entry {
    int section, number, value;
};
// Ten attempts come as ':', the character after '9'.
Entry readEntry(CLgcIBuff& reader, int section, int number) {
    const int value = reader.inputChar() - '0';
    const bool stars = section == BarrierInfo_BarrierStarFlag || section == BarrierInfo_EliteBarrierStarFlag;
    if (value < 0 || (stars && value > 3)) reader.fail();
    return {section, number, value};
}
void refresh() {
    Barrier_Update();
    StageSource_Refresh();
}
std::vector<int> readItems(CLgcIBuff& reader) {
    std::vector<int> items;
    for (int left = reader.checkCount(reader.inputInt(), 4); left > 0; --left)
        items.push_back(reader.inputInt());
    return items;
}
} // namespace

void Net_OnMsgId_Battle_BarrierInfo(Player& player, int, CLgcIBuff& reader, std::size_t) {
    static constexpr std::pair<int, int> sections[] = {
        // in the order of the message
        {BarrierInfo_BarrierBuyNums, BARRIERINFO_LEN},
        {BarrierInfo_BarrierhasTimes, BARRIERINFO_LEN},
        {BarrierInfo_EliteBarrierBuyNums, ELITEBARRIERINFO_LEN},
        {BarrierInfo_EliteBarrierhasTimes, ELITEBARRIERINFO_LEN},
        {BarrierInfo_BarrierStarFlag, BARRIERINFO_LEN},
        {BarrierInfo_EliteBarrierStarFlag, ELITEBARRIERINFO_LEN},
        {BarrierInfo_BarrierGetSFlag, MAX_BARRIER_SFLAG_LEN},
        {BarrierInfo_EliteBarrierGetSFlag, MAX_BARRIER_SFLAG_LEN}};
    std::vector<Entry> entries;
    for (const auto& [section, length] : sections) {
        if (reader.inputChar() != section) continue; // left out
        reader.inputChar();                          // there is no stage 0
        for (int number = 1; number < length; ++number) entries.push_back(readEntry(reader, section, number));
    }
    if (reader.failed()) return;
    for (const Entry& entry : entries) player.getBarrierPart()->set(entry.section, entry.number, entry.value);
    refresh();
}

void Net_OnMsgId_Battle_BarrierInfo_Single(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int section = reader.inputChar() - toSingle;
    if (section < BarrierInfo_BarrierBuyNums || section > BarrierInfo_EliteBarrierhasTimes)
        return Log_PrintError("Error Type!");
    const std::int64_t number = reader.inputUInt();
    constexpr int most = 100'000;
    const Entry entry = readEntry(reader, section, static_cast<int>(std::min<std::int64_t>(number, most)));
    if (reader.failed()) return;
    player.getBarrierPart()->set(entry.section, entry.number, entry.value);
    refresh();
}

// Of both campaigns. What was bought has been told before.
void LgcNet_OnMsgId_Barrier_Buy(Player&, int, CLgcIBuff& reader, std::size_t) {
    if (reader.inputByte() != 1) return;
    reader.inputInt(); // the stage
    reader.inputInt(); // its attempts
    if (!reader.failed()) Barrier_Update();
}

void LgcNet_OnMsgId_EliteBarrier_Buy(Player& player, int id, CLgcIBuff& reader, std::size_t length) {
    LgcNet_OnMsgId_Barrier_Buy(player, id, reader, length);
}

void LgcNet_OnMsgId_Barrier_Raids(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputByte(), told = reader.inputInt();
    if (result != 1) return;
    const int rounds = reader.checkCount(told, 4);
    SweepResult sweep;
    for (int i = 0; i < rounds; ++i) sweep.rounds.push_back(readItems(reader));
    sweep.extras = readItems(reader);
    sweep.shopType = reader.inputInt();
    if (reader.failed()) return;
    if (Barrier->curtype == BATTLE_TYPE::FORTFIELD) // nobody tells its attempts
        AttackOnFortfieldPoint->leftCnt -= std::min(rounds, AttackOnFortfieldPoint->leftCnt);
    UIManager_UnLoad("Loading");
    Reward_SetData(std::move(sweep));
    UIManager_Show("Reward");
}

void LgcNet_OnMsgId_Lgc_Barrier_GetSPrizeResult(Player&, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const bool elite = reader.inputByte() != 0;
    const int chest = reader.inputInt();
    if (!reader.failed()) StarChests_ShowPrize({elite}, chest);
}
