#pragma once
#include "game/Battle/BattleLineup.h"

int Road_Run(int first, int last); // stage numbers; returns the program's exit code

// The slot for the next hero of a line-up: 5 for the leader, for others a free slot in the row that suits them, or in
// another row if that is full.
int Road_PlaceFor(int hero, const CardMap& side);
