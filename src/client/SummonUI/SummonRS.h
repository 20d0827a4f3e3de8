// The result of a summon.
#pragma once
#include "game/Goods.h"
#include <vector>

struct SummonResult {
    int type = 0; // SummonType
    bool ten = false;
    std::vector<ItemCount> items{}; // a hero's count is 0 if he is new, else the souls given instead of him
};
void SummonRS_ShowPrice(); // updates the price of another draw, if the screen is loaded
void SummonRS_SetSummonResult(SummonResult result); // shows the result over any open screen
