// What a sweep has brought, row by row.
#pragma once
#include "client/Barrier/Barrier.h"

struct SweepResult {
    BarrierEntryInfo stage = {};          // none: the one that the player is about
    std::vector<std::vector<int>> rounds; // item ids, one for each piece
    std::vector<int> extras;              // what came on top
    int shopType = 0;                     // ShopType_... of one that was come upon, or 0
};
void Reward_SetData(SweepResult result); // before it is shown
