// The screen where the player sends six heroes to occupy a place on the map of the territory, and chooses for
// how long.
#pragma once
#include "player/OccupyPart.h"

// Sets which place the heroes will occupy, and forgets the duration and the heroes chosen before. Call it
// before showing the screen.
void SingleNode_SetCurNodeIndex(int node);
void SingleNode_SetHeroList(const std::array<int, OccupyRecord::GuardCount>& guids);
