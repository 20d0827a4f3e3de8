// The growth fund: the player buys it once with diamonds, and gets more diamonds back as his level rises.
#pragma once
#include "game/Scp/Scp.h"

constexpr int GrowthFund_Vip = 2; // VIP level that the buyer needs
inline int GrowthFund_Price() { return GetConfig("BuyGrowthMoney", 1000); }
