// The bar above the recharge screen and the VIP screen: the current and the next VIP level, the amount
// missing for the next one, and a button to the other of the two screens.
#pragma once
#include "ui/UINames.h"

void VipTop_SetData(ScreenName host); // the screen below the bar; called before the bar is shown
void VipTop_SetPlayerVipInfo();       // redraws the VIP level, if the bar is loaded
