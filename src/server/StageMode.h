// Stages outside the two campaigns: trials, raid boss and treasure islands. The feature that counts their
// attempts decides whether a fight is allowed, and is told its result.
#pragma once
#include "server/Feature.h"

struct StageMode {
    bool (*allows)(const Caller& caller, int battleType, int id, int times);
    // Returns the best stars so far. Null: the stars are in Stages, as for the campaigns.
    int (*stars)(const Account& account, int battleType, int id);
    // Called after a fight. 0 stars mean a loss.
    void (*fought)(Caller& caller, int battleType, int id, int times, int stars);
};
extern const StageMode TrialMode, BossMode, TreasureMode;

const StageMode* stageMode(int battleType); // null for other kinds of battle
