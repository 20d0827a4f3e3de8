// The map of the treasure islands. The player sends armies to occupy islands for some hours, and then
// collects the gold, diamonds and experience that they have earned.
#pragma once
#include <cstdint>

void TreasureHome_Refresh(); // redraws the map, if it is shown
// Shows the rewards that the player has collected from an island.
void TreasureHome_GetReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience);
