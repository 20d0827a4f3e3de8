// Shows a bar or panel that looks like a part of another screen, such as the bar "VipTop" above the recharge
// screen. The screen manager treats it as a screen of its own.
#pragma once
#include "ui/ScreenName.h"

// Shows a bar or panel, such as "VipTop", together with the current screen. If it is open already, only calls
// its show function again.
void ScreenPart_Show(ScreenName name);
