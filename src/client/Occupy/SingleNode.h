// A place that the player can hold: for how long, and with which six heroes.
#pragma once
#include "player/OccupyPart.h"

void SingleNode_SetCurNodeIndex(int node); // before it is shown; nothing is chosen then
void SingleNode_SetHeroList(const std::array<int, OccupyRecord::Guards>& guids);
