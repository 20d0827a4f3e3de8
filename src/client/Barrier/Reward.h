// The rewards of a sweep (a stage repeated without fighting), one row for each round.
#pragma once
#include "client/Barrier/Barrier.h"

struct SweepResult {
    BarrierEntryInfo stage = {};          // barrierid 0: takes the stage chosen in `Barrier`
    std::vector<std::vector<int>> rounds; // the item ids won in each round; an id occurs once for each piece
    std::vector<int> extras;              // additional rewards
    int shopType = 0;                     // ShopType_... of a shop discovered during the sweep, or 0
};
void Reward_SetData(SweepResult result); // call before showing the screen
