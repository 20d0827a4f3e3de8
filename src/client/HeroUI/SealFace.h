// A hero's seal, shown in the ItemCompose box: the item that it needs, the attributes that it adds, and the
// button that sets it.
#pragma once
#include "game/Entity/Card.h"
#include <string>
#include <vector>

void SealFace_Open(const Card& card, int slot);                                    // slot: 1 to 5
std::vector<std::string> SealFace_GetGains(const Card& card, int stage, int slot); // lines like "生命 +120"
