// The screen that shows which random heroes and items the player has drawn from one of the three summon
// boxes.
#pragma once
#include "game/Goods.h"
#include <vector>

struct SummonResult {
    int type = 0;     // which of the three boxes the player drew from (SummonType_...)
    bool ten = false; // ten draws at once
    // The drawn items and heroes. The count of a new hero is 0. If the player already had the hero, he gets
    // souls instead (items that give the hero more stars), and the count is their number.
    std::vector<ItemCount> items{};
};
void SummonRS_ShowPrice(); // updates the price on the button for the next draw, if the screen is loaded
void SummonRS_SetSummonResult(SummonResult result); // shows the result over any open screen
