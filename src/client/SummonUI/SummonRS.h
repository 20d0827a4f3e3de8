// The screen that shows what the player has drawn from a summon box.
#pragma once
#include "game/Goods.h"
#include <vector>

struct SummonResult {
    int type = 0;     // the box (SummonType_...)
    bool ten = false; // ten draws at once
    // The items and heroes. A hero's count is 0 if he is new. If the player already had him, it is the number
    // of souls that he gets instead.
    std::vector<ItemCount> items{};
};
void SummonRS_ShowPrice(); // updates the price on the button for the next draw, if the screen is loaded
void SummonRS_SetSummonResult(SummonResult result); // shows the result over any open screen
