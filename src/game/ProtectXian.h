// Prizes of the gauntlet, a series of twelve fights (stages). They depend on the stage and on the player's
// level.
#pragma once
#include "game/Goods.h"

class CfgRow;

// Returns the prize for winning a stage, as a row of cfg_protectxianreward. Null if the table has none.
const CfgRow* ProtectXian_Prize(int level, int stage);
// Returns the diamonds, gold and super coins for winning a stage. Leaves out amounts of 0.
std::vector<ItemCount> ProtectXian_Rewards(int level, int stage);
