// The player's stages and star chests, normal and elite, as the server counts them.
#pragma once
#include "player/PlayerPart.h"

class BarrierPart : public PlayerPart<EntityPartType_Barrier> {
  public:
    // Of a section, BarrierInfo_BarrierBuyNums to BarrierInfo_EliteBarrierhasTimes. Elite stages count from 1 here.
    // A number that no stage or chest has is passed over.
    void set(int section, int number, int value);

    // By stage id, those above 1000 for elite stages, and by chest: (chapter - 1) * 3 + 1 to 3. 0 until it was told.
    int getBarrierStarFlag(int stage) const { return get(BarrierInfo_BarrierStarFlag, stage); }
    int getBarrierhasTimes(int stage) const { return get(BarrierInfo_BarrierhasTimes, stage); }
    int getBarrierBuyNums(int stage) const { return get(BarrierInfo_BarrierBuyNums, stage); }
    int getBarrierGetSFlag(int chest) const { return get(BarrierInfo_BarrierGetSFlag, chest); }
    int getEliteBarrierStarFlag(int stage) const { return elite(BarrierInfo_EliteBarrierStarFlag, stage); }
    int getEliteBarrierhasTimes(int stage) const { return elite(BarrierInfo_EliteBarrierhasTimes, stage); }
    int getEliteBarrierBuyNums(int stage) const { return elite(BarrierInfo_EliteBarrierBuyNums, stage); }
    int getEliteBarrierGetSFlag(int chest) const { return get(BarrierInfo_EliteBarrierGetSFlag, chest); }

    void requestFight(int stage, int battleType, int lineupType);
    void requestRaids(int stage, int times, int battleType);
    void requestBuyEliteTimes(int stage); // normal ones, too; nothing is sent for those fought only once

  private:
    int get(int section, int number) const;
    int elite(int section, int stage) const { return get(section, stage - 1000); }
    std::map<std::pair<int, int>, int> values; // by section and number
};
