// Lets the player choose for how long and with which six heroes to occupy a place.
#pragma once
#include "player/OccupyPart.h"

void SingleNode_SetCurNodeIndex(int node); // call before showing the screen; clears duration and heroes
void SingleNode_SetHeroList(const std::array<int, OccupyRecord::Guards>& guids);
