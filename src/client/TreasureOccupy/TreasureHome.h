// The map of the treasure islands.
#pragma once
#include <cstdint>

void TreasureHome_Refresh(); // redraws the map, if it is shown
void TreasureHome_GetReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience);
