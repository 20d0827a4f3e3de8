// The rewards of a sweep (a stage repeated without fighting), one row for each round.
#pragma once
#include "client/Barrier/Barrier.h"

struct SweepResult {
    BarrierEntryInfo stage = {};          // barrierid 0: takes the stage chosen in `Barrier`
    std::vector<std::vector<int>> rounds; // for each round its item ids; an id repeats for each piece
    std::vector<int> extras;              // additional rewards
    int shopType = 0;                     // ShopType_... of a shop discovered on the way, or 0
};
void Reward_SetData(SweepResult result); // call before showing the screen
