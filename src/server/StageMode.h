// The rules for stages outside the two campaigns: those of the trials, the raid boss and the treasure
// islands. Each of these three decides itself whether a fight is allowed, and stores its result.
#pragma once
#include "server/Feature.h"

struct StageMode {
    bool (*allows)(const Caller& caller, int battleType, int id, int times);
    // Returns the most stars won on a stage so far. The pointer is null if `Stages` (Barrier.h) stores these
    // stars, as it does for the campaigns.
    int (*stars)(const Account& account, int battleType, int id);
    // Stores the result of a fight; 0 stars mean a loss. `times` is more than 1 only after a sweep, which
    // counts as several wins without a fight.
    void (*storeResult)(Caller& caller, int battleType, int id, int times, int stars);
};
extern const StageMode TrialMode, BossMode, TreasureMode;

const StageMode* stageMode(int battleType); // null for the campaigns and for fights against players
