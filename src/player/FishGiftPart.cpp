#include "player/FishGiftPart.h"
#include "player/Net.h"
#include <algorithm>

bool FishGiftPart::canReceiveGift() const {
    return std::ranges::count(mFishGifState, FishGiftState::canReceive) > 0;
}

bool FishGiftPart::isFinishedGift() const {
    return !canReceiveGift() && std::ranges::count(mFishGifState, FishGiftState::notReached) == 0;
}

bool FishGiftPart::requestOpenGift(int day) {
    const bool isReady = day >= 1 && day <= static_cast<int>(mFishGifState.size()) &&
                         mFishGifState[day - 1] == FishGiftState::canReceive;
    if (isReady) Net_Ask(LgcOBuff_New(MsgId_ServerStartGift_Get).outputUInt(day));
    return isReady;
}
