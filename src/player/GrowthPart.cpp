#include "player/GrowthPart.h"
#include "core/Log.h"
#include "player/Net.h"
#include "ui/EventEngine.h"
#include "ui/StringEffect.h"

int GrowthPart::reachedLevel() const { return isBuy ? player().getInt(Player_God_Level) : 0; }

void GrowthPart::receiveGrowthState(std::int64_t flags, int bought) {
    if (!tiers.isValid(flags) || (bought != 0 && bought != 1)) {
        Log_PrintEmphasis("Error nBitNum = ", flags);
        return Log_PrintEmphasis("Error isBuy = ", bought);
    }
    tiers.init(flags);
    isBuy = bought;
    if (hasGetGrowth()) EventEngine_FireEvent(Event_UpdateActivityInfo);
}

void GrowthPart::receiveBuyGrowth() { Net_Send(LgcOBuff_New(MsgId_Lgc_RequestBuyGrowth)); }

bool GrowthPart::buyGrowthReturn(int result) {
    constexpr int bought = 3, texts[] = {2032, 2029, 2014, 2033, 2034};
    if (result < 0 || result >= static_cast<int>(std::size(texts))) return false;
    if (result == bought) isBuy = 1;
    StringEffecf_FloatWord(texts[result]);
    return result == bought;
}

bool GrowthPart::getRewardReturn(int reply) {
    const CfgRow* gift = tiers.handleReply(reply);
    if (!gift) return false;
    tiers.clearRequest();
    StringEffecf_FloatWord(2031, {gift->getInt("GainDiamond")});
    return true;
}
