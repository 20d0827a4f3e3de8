// Stamina, which fights cost: how much a player can have, how it recovers, and how he can buy more.
#pragma once
#include "game/Scp/Scp.h"
#include <algorithm>

inline int Stamina_Max() { return GetConfig("MaxStamina", 999); }
// Stamina recovers by itself up to this amount: a point in each interval, which is in seconds.
inline int Stamina_Full(int playerLevel) {
    const CfgRow* row = GetEntry(cfg_upgrade, playerLevel);
    return row ? row->getInt("Physical") : 0;
}
// Returns the stamina that a player gets for rising from one level to another.
inline int Stamina_ForLevels(int from, int to) {
    int sum = 0;
    for (int level = from; level < to; ++level)
        if (const CfgRow* row = GetEntry(cfg_upgrade, level)) sum += row->getInt("AddStamina");
    return sum;
}
inline int Stamina_Interval() { return std::max(1, GetConfig("Player_RestoreStaminaInterval", 360)); }

inline int Stamina_PerPurchase() { return GetConfig("Buy_Stamina", 100); }
inline int Stamina_PurchasesPerDay(int vipLevel) {
    const CfgRow* row = GetEntry(cfg_vip, vipLevel + 1);
    return row ? row->getInt("Stamina") : 0;
}
// Returns the diamonds for the next purchase if the player has already bought stamina `bought` times today. 0
// if there is no price.
inline int Stamina_Price(int bought) {
    const CfgRow* row = GetEntry(cfg_price, bought + 1);
    return row ? row->getInt("StaminaPrice") : 0;
}
