// The gifts of the first days, one a day.
#pragma once
#include "player/PlayerPart.h"
#include <vector>

// The state of a gift, as the server sends it: one digit for each day.
namespace FishGiftState {
enum Kind : int { notReached = '0', canReceive = '1', isReceived = '2' };
}

class FishGiftPart : public PlayerPart<EntityPartType_FishGift> {
  public:
    static constexpr int giftOf(int day) { return 20 + day; } // row of cfg_giftreward
    void updateGiftInfo(std::vector<int> states) { mFishGifState = std::move(states); }
    const std::vector<int>& getFishGiftState() const { return mFishGifState; } // day 1 first
    bool canReceiveGift() const;
    bool isFinishedGift() const;   // all gifts have been taken
    bool requestOpenGift(int day); // false: the gift can't be taken, and nothing was sent

  private:
    std::vector<int> mFishGifState;
};
