#include "client/SummonUI/Summon.h"
#include "core/Clock.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/Countdown.h"
#include "ui/StringEffect.h"
#include <algorithm>

AccountState<SummonState> Summon;

std::optional<std::int64_t> Summon_SecondsToFree(int type) {
    const auto now = Countdown_GetServerTime();
    const DrawCardPart* draws = getHero()->getDrawCardPart();
    if (!now || type == SummonType_Senior) return std::nullopt;
    if (type == SummonType_Inter) return draws->getLastInterFreeTime() + FreeSummonCD_InterMediate - *now;
    if (draws->getCommonFreeUsedTimes() >= MAX_COMMON_FREE_TIMES) return std::nullopt;
    return draws->getLastCommonFreeTime() + FreeSummonCD_Common - *now;
}

// Shows on the label a countdown to the next free draw, and calls `done` at its end. `left` may be longer
// than the full waiting time, because the estimated server time may be a second late; the label never shows
// more than the full time.
void Summon_CountDown(const NodePtr& label, int type, std::int64_t left, std::function<void()> done) {
    const std::int64_t fullWait = type == SummonType_Inter ? FreeSummonCD_InterMediate : FreeSummonCD_Common;
    const auto text = [fullWait](std::int64_t seconds) { return timeConvert(std::min(seconds, fullWait)); };
    Countdown_Start(label, left, {.text = text, .done = std::move(done), .endsAtZero = true});
}

std::optional<bool> Summon_IsFree(int type) {
    if (!getHero()->getDrawCardPart()->hasServerData) return std::nullopt;
    const auto left = Summon_SecondsToFree(type);
    return left && *left < 0; // at 0 seconds the server still refuses a free draw
}

void SummonUI_DrawRequest(int type, bool ten) {
    const auto player = getHero();
    const bool gold = type == SummonType_Common, mayBeFree = !ten && type != SummonType_Senior;
    const std::int64_t price = Summon_Price(type, ten);
    // Checks the price only if the draw certainly isn't free. If that is still unknown, the server decides.
    const bool pays = !mayBeFree || Summon_IsFree(type) == false;
    if (pays && !(gold ? player->isGoldEnough(price) : player->isMoneyEnough(price))) {
        Log_PrintInfo(gold ? "SummonUI_DrawRequest, not enough gold"
                           : "SummonUI_DrawRequest, not enough diamond");
        return StringEffecf_FloatWord(gold ? 4008 : 4010);
    }
    Summon->draw.ask([=] { player->getDrawCardPart()->requestDrawCard(type, ten); });
}

void Summon_Shine(const std::shared_ptr<Image>& light, const std::string& picture) {
    constexpr int rotationTag = 1;
    light->setPicture("Summon/" + picture);
    light->run(act::forever(act::rotateBy(3, 360)), rotationTag);
}
