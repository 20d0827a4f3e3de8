// The growth fund and the gifts for all, two tabs of a panel in the activity hub.
#pragma once

enum GrowthTab : int { GrowthTab_Fund = 1, GrowthTab_People };
void Growth_SetData(GrowthTab tab); // the next show opens it
void Growth_Refresh(GrowthTab tab); // while that one is on show
