#pragma once
#include "game/Battle/BattleLineup.h"

// Fights the stages `first` to `last`, and prints how often they are won. Returns the program's exit code.
int Road_Run(int first, int last);

// Returns the slot for the next hero of a line-up: 5 for the leading hero. Others get a free slot in the line
// that suits them (front, middle or back), or in another line if that is full.
int Road_PlaceFor(int hero, const CardMap& side);
