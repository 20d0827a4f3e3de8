// What a stage of the gauntlet pays, by the level of the player's team.
#pragma once
#include "game/Goods.h"

class CfgRow;

const CfgRow* ProtectXian_Prize(int level, int stage);          // of cfg_protectxianreward; or null
std::vector<ItemCount> ProtectXian_Gains(int level, int stage); // diamonds, gold and super coins, if any
