// Prizes of the gauntlet, a series of twelve fights (stages). They depend on the stage and on the player's
// level.
#pragma once
#include "game/Goods.h"

class CfgRow;

const CfgRow* ProtectXian_Prize(int level, int stage);          // row of cfg_protectxianreward, or null
std::vector<ItemCount> ProtectXian_Gains(int level, int stage); // diamonds, gold and super coins above 0
