// The growth fund: the player buys it once with diamonds, and gets diamonds back at nine player levels.
#pragma once
#include "game/MsgId.h"
#include "player/PlayerPart.h"
#include "player/TierGifts.h"

class GrowthPart : public PlayerPart<EntityPartType_Growth> {
  public:
    std::optional<int> getGrowthState(int index) const { return tiers.at(index); }
    void updateGrowthState(int index, int value) { tiers.set(index, value); }
    int getBuyState() const { return isBuy; }
    std::vector<Tier> getTiers() const { return tiers.list(reached()); }
    bool hasGetGrowth() const { return tiers.waits(reached()); } // can a reward be taken?
    void receiveGrowthState(std::int64_t flags, int bought);

    void receiveBuyGrowth();          // requests to buy the fund
    bool buyGrowthReturn(int result); // true: the fund was bought
    void requestGetReward(int gift) { tiers.request(gift); }
    bool getRewardReturn(int reply); // true: the reward was granted

  private:
    int reached() const; // the player's level, or 0 without the fund
    TierGifts tiers{101, 9, "Level", MsgId_Lgc_RequestGetReward};
    int isBuy = 0;
};
