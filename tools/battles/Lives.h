#pragma once
#include "Player.h"

// Both simulate players with the seeds `first` to `last`, and return the program's exit code.

// Prints how far the players get, and how often they win in each part of the game.
int Lives_Compare(int first, int last, std::span<const Manner> manners);
// Prints for each stage by which factor its monsters could be stronger until the players win only half of their fights:
// first for careless players, then for sensible ones.
int Lives_Weigh(int first, int last);
