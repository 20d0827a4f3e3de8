// The rewards of a sweep (a stage repeated without fighting), one row for each round.
#pragma once
#include "client/StageData/BarrierChoice.h"

struct SweepResult {
    // The stage that the player has repeated. With barrierid 0, the one that Barrier_GetData() returns.
    BarrierEntryInfo stage = {};
    std::vector<std::vector<int>> rounds; // the item ids won in each round; an id occurs once for each piece
    std::vector<int> extras;              // item ids of the bonus for all rounds together
    int shopType = 0;                     // ShopType_... of a shop discovered in the sweep, or 0
};
void Reward_SetData(SweepResult result); // sets the rewards to show; call it before showing the screen
