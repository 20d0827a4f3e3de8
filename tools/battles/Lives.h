#pragma once
#include "Player.h"

// Both functions return the program's exit code.

// Simulates players with the random seeds `first` to `last`. Prints how far they get, and how often they win
// in each part of the game.
int Lives_Compare(int first, int last, std::span<const Manner> manners);
// Also simulates players. Prints how many times stronger the monsters of each stage from 37 on would have to
// be so that the players win only half their fights: first for careless players, then for sensible ones.
int Lives_Weigh(int first, int last);
