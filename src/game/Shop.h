// The game's five shops (ShopType).
#pragma once
#include "game/GameDef.h"
#include "game/Scp/Scp.h"
#include <array>
#include <string>

// Returns the level from which the shop ShopType_Hacker, _Mystery or _Secret is always open: a VIP level for
// the secret shop, the player's level for the other two.
inline int Shop_OpenLevel(int kind) {
    if (kind == ShopType_Hacker) return GetConfig("CommonStoreNeedLevel", 10);
    if (kind == ShopType_Mystery) return GetConfig("InterStoreNeedLevel", 20);
    return GetConfig("SeniorStoreNeedVipLevel", 8);
}

inline int Shop_RefreshPrice(int kind) { // diamonds for new goods
    static constexpr const char* names[] = {"", "Common", "Inter", "Senior", "Arena", "Xian"};
    return GetConfig(std::string("StoreRefreshMoney") + names[kind], 10);
}

// Items that contain nothing but gold. The player can sell them all at once.
inline constexpr std::array Shop_Purses = {2001, 2002, 2003};
