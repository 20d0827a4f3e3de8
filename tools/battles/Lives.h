#pragma once
#include "Player.h"

// Of the players with these seeds; the program's exit codes.
int Lives_Compare(int first, int last,
                  std::span<const Manner> manners); // how far they come, and what they can win
int Lives_Weigh(int first,
                int last); // how many times as strong each stage's monsters might be, for half of them to win
