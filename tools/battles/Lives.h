#pragma once
#include "Player.h"

// Both functions return the program's exit code.

// Simulates players with the random seeds `first` to `last`. Prints how far they get, and how often they win
// in each part of the game.
int Lives_Compare(int first, int last, std::span<const Manner> manners);
// Also simulates such players. Prints how many times stronger the monsters of each stage from 37 on would
// have to be for them to win only half of their fights: first for careless players, then for sensible ones.
int Lives_Weigh(int first, int last);
