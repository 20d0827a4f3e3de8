// The growth fund: the player buys it once with diamonds, and gets diamonds back at nine player levels.
#pragma once
#include "game/Goods.h"
#include "game/MsgId.h"
#include "player/PlayerPart.h"
#include "player/TierGifts.h"

class GrowthPart : public PlayerPart<EntityPartType_Growth> {
  public:
    std::optional<int> getGrowthState(int index) const { return tiers.at(index); }
    void updateGrowthState(int index, int value) { tiers.set(index, value); }
    int getBuyState() const { return isBuy; }
    std::vector<Tier> getTiers() const { return tiers.list(reachedLevel()); }
    // Returns true if a reward can be taken now.
    bool hasGetGrowth() const { return tiers.isAnyReady(reachedLevel()); }
    // Stores what the server sent. `flags` has a bit for each reward that was taken, `bought` is 1 if the
    // player has bought the growth fund.
    void receiveGrowthState(std::int64_t flags, int bought);

    void receiveBuyGrowth(); // requests to buy the growth fund
    // Handles the reply to receiveBuyGrowth(): tells the player the result, and returns true if he has bought
    // the growth fund.
    bool buyGrowthReturn(int result);
    void requestGetReward(int gift) { tiers.request(gift); }
    // Handles the reply to requestGetReward(): shows a text, and returns true if the reward was granted.
    bool getRewardReturn(int reply);

  private:
    int reachedLevel() const; // the player's level, or 0 as long as he hasn't bought the growth fund
    TierGifts tiers{GiftId_Fund, 9, "Level", MsgId_Lgc_RequestGetReward};
    int isBuy = 0;
};
