#pragma once
#include "game/Battle/BattleLineup.h"

int Road_Run(int first, int last); // stages; the program's exit code

// Where a hero stands in a line-up: the leader on 5, everybody else in the own row or behind it.
int Road_PlaceFor(int hero, const CardMap& side);
