#include "player/TierGifts.h"
#include "core/Log.h"
#include "player/Net.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <functional>

std::vector<Tier> TierGifts::list(std::int64_t reached) const {
    std::vector<Tier> tiers;
    for (int i = 0; i < count; ++i) {
        const CfgRow* row = GetEntry(cfg_giftreward, first + i);
        if (!row) break;
        const int need = row->getInt(needColumn);
        const int stateIfReached = taken.at(i) ? TierState_Taken : TierState_Ready;
        tiers.push_back({first + i, need, need <= reached ? stateIfReached : int{TierState_NotReady}});
    }
    std::ranges::stable_sort(tiers, {}, &Tier::need);
    std::ranges::stable_sort(tiers, std::greater(), &Tier::state);
    return tiers;
}

bool TierGifts::isAnyReady(std::int64_t reached) const {
    const auto tiers = list(reached);
    return !tiers.empty() && tiers[0].state == TierState_Ready;
}

std::optional<int> TierGifts::at(int index) const {
    if (index >= 0 && index < count) return taken.at(index);
    Log_PrintEmphasis("Error index = ", index);
    return std::nullopt;
}

void TierGifts::set(int index, int flag) {
    if (index >= 0 && index < count && (flag == 0 || flag == 1)) return taken.set(index, flag);
    Log_PrintEmphasis("Error index = ", index);
    Log_PrintEmphasis("Error nState = ", flag);
}

void TierGifts::request(int gift) {
    const auto flags = static_cast<std::int64_t>(taken.touint());
    if (gift < first || gift >= first + count) {
        Log_PrintEmphasis("Error nBitNum = ", flags);
        return Log_PrintEmphasis("Error id = ", gift);
    }
    requestedGift = gift;
    Net_Ask(LgcOBuff_New(messageId).outputUInt(flags).outputUInt(gift));
}

const CfgRow* TierGifts::handleReply(int reply) {
    if (requestedGift == 0) {
        Log_PrintEmphasis("Unknow Error self.giftrewardId = 0");
    } else if (reply == 0) {
        set(requestedGift - first, 0);
        StringEffecf_FloatWord(2035);
    } else if (reply != requestedGift) {
        Log_PrintEmphasis("Unknow Error id = ", reply);
    } else {
        return GetEntry(cfg_giftreward, reply);
    }
    return nullptr;
}
