// The money bar at the top of a screen, which the screen creates under its own name.
#pragma once
#include "client/Common/UINames.h"

void MoneyShare_StopAnimations(ScreenName screen);
void MoneyShare_Remove(ScreenName screen);
void MoneyShare_ClearAll();
