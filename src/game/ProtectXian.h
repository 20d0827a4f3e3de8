// The gauntlet, a series of twelve fights (stages): who can take part, and the prizes, which depend on the
// stage and on the player's level.
#pragma once
#include "game/Goods.h"
#include "game/Scp/Scp.h"

constexpr int ProtectXian_StageCount = 12;
constexpr int ProtectXian_HeroLevel = 20; // heroes below this level can't take part
inline int ProtectXian_OpenLevel() { return GetConfig("ProtectZionOpenLevel", 30); } // player level

// Returns the prize for winning a stage, as a row of cfg_protectxianreward. Null if the table has none.
const CfgRow* ProtectXian_Prize(int level, int stage);
// Returns the diamonds, gold and super coins for winning a stage. Leaves out amounts of 0.
std::vector<ItemCount> ProtectXian_Rewards(int level, int stage);
