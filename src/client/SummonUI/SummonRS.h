// What was in a box.
#pragma once
#include "game/Goods.h"
#include <vector>

struct SummonResult {
    int type = 0; // SummonType
    bool ten = false;
    std::vector<ItemCount> items{}; // of a hero: 0, or the souls that came in his place
};
void SummonRS_ShowPrice();                          // of the next one; nothing while the screen isn't there
void SummonRS_SetSummonResult(SummonResult result); // shows it, wherever the player is
