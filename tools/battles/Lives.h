#pragma once
#include "Player.h"

// Both functions simulate players with the random seeds `first` to `last`, and return the program's exit
// code.

// Prints how far the players get, and how often they win in each part of the game.
int Lives_Compare(int first, int last, std::span<const Manner> manners);
// Prints for each stage from 37 on how strong its monsters would have to be, as a multiple of their strength,
// for the players to win only half of their fights: first for careless players, then for sensible ones.
int Lives_Weigh(int first, int last);
