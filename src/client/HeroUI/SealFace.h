// Shows one of a hero's five seals in the box ItemCompose: the item that the seal costs, the attributes that
// it adds, and the button that sets it.
#pragma once
#include "game/Entity/Card.h"
#include <string>
#include <vector>

void SealFace_Open(const Card& card, int slot); // opens ItemCompose for one of the hero's seals, 1 to 5
// Returns the attributes that a seal adds, as texts like "生命 +120". Each advance level (rank) has its own
// five seals, which `slot` counts from 1.
std::vector<std::string> SealFace_GetGains(const Card& card, int advanceLevel, int slot);
