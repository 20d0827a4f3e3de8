// The player's progress in the campaign, as the server sends it: for each stage its stars and the attempts
// left today, and which chests for collected stars were opened. Normal and elite stages are stored apart.
#pragma once
#include "game/Stage.h"
#include "player/PlayerPart.h"

class BarrierPart : public PlayerPart<EntityPartType_Barrier> {
  public:
    // The next four functions store: a stage's stars, its attempts left today, how often the player has
    // bought more today, and 1 if a chest was opened. `code` is the value as a character: '0' is 0, ':' is
    // 10. Stages and chests that don't exist are ignored.
    void setBarrierStarFlag(int stage, int code) { set(BarrierInfo_BarrierStarFlag, stage, code); }
    void setBarrierhasTimes(int stage, int code) { set(BarrierInfo_BarrierhasTimes, stage, code); }
    void setBarrierBuyNums(int stage, int code) { set(BarrierInfo_BarrierBuyNums, stage, code); }
    void setBarrierGetSFlag(int chest, int code) { set(BarrierInfo_BarrierGetSFlag, chest, code); }
    // Store the same values for elite stages. Here `stage` is the stage's id minus eliteStageOffset.
    void setEliteBarrierStarFlag(int stage, int code) { set(BarrierInfo_EliteBarrierStarFlag, stage, code); }
    void setEliteBarrierhasTimes(int stage, int code) { set(BarrierInfo_EliteBarrierhasTimes, stage, code); }
    void setEliteBarrierBuyNums(int stage, int code) { set(BarrierInfo_EliteBarrierBuyNums, stage, code); }
    void setEliteBarrierGetSFlag(int chest, int code) { set(BarrierInfo_EliteBarrierGetSFlag, chest, code); }

    // The next four functions return: a stage's stars, its attempts left today, how often the player has
    // bought more today, and 1 if a chest was opened; 0 until the server has sent the value. Chapter 1 has
    // the chests 1 to 3, chapter 2 has 4 to 6, and so on.
    int getBarrierStarFlag(int stage) const { return get(BarrierInfo_BarrierStarFlag, stage); }
    int getBarrierhasTimes(int stage) const { return get(BarrierInfo_BarrierhasTimes, stage); }
    int getBarrierBuyNums(int stage) const { return get(BarrierInfo_BarrierBuyNums, stage); }
    int getBarrierGetSFlag(int chest) const { return get(BarrierInfo_BarrierGetSFlag, chest); }
    // The same getters for elite stages. Here `stage` is the stage's id.
    int getEliteBarrierStarFlag(int stage) const { return getElite(BarrierInfo_EliteBarrierStarFlag, stage); }
    int getEliteBarrierhasTimes(int stage) const { return getElite(BarrierInfo_EliteBarrierhasTimes, stage); }
    int getEliteBarrierBuyNums(int stage) const { return getElite(BarrierInfo_EliteBarrierBuyNums, stage); }
    int getEliteBarrierGetSFlag(int chest) const { return get(BarrierInfo_EliteBarrierGetSFlag, chest); }

    void requestFight(int stage, int battleType, int lineupType);
    void requestRaids(int stage, int times, int battleType);
    // Buys new attempts at a stage for today. Despite its name it works for normal stages, too. Sends nothing
    // if no attempts can be bought for the stage.
    void requestBuyEliteTimes(int stage);

  private:
    void set(int section, int number, int code);
    int get(int section, int number) const;
    int getElite(int section, int stage) const { return get(section, stage - eliteStageOffset); }
    std::map<std::pair<int, int>, int> values; // results of the getters, by BarrierInfo_* and stage or chest
};
