#pragma once
#include "Player.h"

// Simulates the first days of a new player, and prints a line for each. Returns the program's exit code.
int Days_Run(int days, int seed, Manner manner);
