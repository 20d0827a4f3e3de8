// Stages outside the two campaigns. Whoever keeps their tries says whether they may be fought, and hears how it went.
#pragma once
#include "server/Feature.h"

struct StageMode {
    bool (*allows)(const Caller& caller, int battleType, int id, int times);
    int (*stars)(const Account& account, int battleType,
                 int id); // the best so far; null: as the campaigns keep them
    // 0 stars: lost.
    void (*fought)(Caller& caller, int battleType, int id, int times, int stars);
};
extern const StageMode TrialMode, BossMode, TreasureMode;

const StageMode* stageMode(int battleType); // null: a campaign
