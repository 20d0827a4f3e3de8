// The bar over recharge and VIP pages: this VIP level, the next, what is missing, and the way to the other of the two.
#pragma once
#include "ui/UINames.h"

void VipTop_SetData(ScreenName host); // the screen that it serves, before it is shown
void VipTop_SetPlayerVipInfo();       // draws the level anew, while it is there
