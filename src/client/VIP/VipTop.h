// The bar at the top of two screens: ChargeMain, where the player buys diamonds, and VipMain with the VIP
// privileges. It shows his VIP level, the amount that he must still pay for the next one, and a button that
// switches to the other screen.
#pragma once
#include "ui/ScreenName.h"

// Sets on which screen this bar is shown, ChargeMain or VipMain. Call it before showing the bar.
void VipTop_SetData(ScreenName host);
void VipTop_SetPlayerVipInfo(); // redraws the VIP level, if the bar is loaded
