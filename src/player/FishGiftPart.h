// The opening gifts of a new game server: one a day, for six days.
#pragma once
#include "game/Goods.h"
#include "player/PlayerPart.h"
#include <vector>

// The state of one day's gift, as the server sends it: a character.
namespace FishGiftState {
enum Kind : int { notReached = '0', canReceive = '1', isReceived = '2' };
}

class FishGiftPart : public PlayerPart<EntityPartType_FishGift> {
  public:
    static constexpr int giftOf(int day) { return GiftId_FirstDay + day - 1; }
    void updateGiftInfo(std::vector<int> states) { mFishGifState = std::move(states); }
    // Returns the state (FishGiftState) of each day's gift, beginning with day 1.
    const std::vector<int>& getFishGiftState() const { return mFishGifState; }
    bool canReceiveGift() const;
    bool isFinishedGift() const; // true if all gifts have been taken
    // Asks the server for the day's gift. If the gift can't be taken now, sends nothing and returns false.
    bool requestOpenGift(int day);

  private:
    std::vector<int> mFishGifState;
};
