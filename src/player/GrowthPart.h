// The growth fund: bought once with diamonds, it pays back at each of nine levels of the team.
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
    bool hasGetGrowth() const { return tiers.waits(reached()); } // one can be taken at the player's level
    void receiveGrowthState(std::int64_t flags, int bought);

    void receiveBuyGrowth();          // asks to buy it
    bool buyGrowthReturn(int result); // true: it was bought
    void requestGetReward(int gift) { tiers.request(gift); }
    bool getRewardReturn(int reply); // true: the reward came

  private:
    int reached() const; // without the fund no level counts
    TierGifts tiers{101, 9, "Level", MsgId_Lgc_RequestGetReward};
    int isBuy = 0;
};
