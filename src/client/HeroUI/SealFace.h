// A seal of the hero on show: the item that it takes, what it adds, and the button that sets it.
#pragma once
#include "game/Entity/Card.h"
#include <string>
#include <vector>

void SealFace_Open(const Card& card, int slot);                                    // 1 to 5
std::vector<std::string> SealFace_GetGains(const Card& card, int stage, int slot); // "生命 +120", a line each
