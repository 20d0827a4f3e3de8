#pragma once
#include "Player.h"

int Days_Run(int days, int seed, Manner manner); // returns the program's exit code
