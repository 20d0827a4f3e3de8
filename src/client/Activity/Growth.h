// The growth fund and the gifts for all, two tabs of a panel in the activities screen.
#pragma once

enum GrowthTab : int { GrowthTab_Fund = 1, GrowthTab_People };
void Growth_SetData(GrowthTab tab); // chooses the tab that the panel opens with
void Growth_Refresh(GrowthTab tab); // updates that tab, if it is shown
