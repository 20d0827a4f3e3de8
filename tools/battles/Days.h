#pragma once
#include "Player.h"

int Days_Run(int days, int seed, Manner manner); // the program's exit code
