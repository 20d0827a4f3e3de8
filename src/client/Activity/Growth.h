// Two tabs of a panel in the activities screen. A player who buys the growth fund gets diamonds as his level
// rises. The gifts for all players depend on how many have bought the fund.
#pragma once

enum GrowthTab : int { GrowthTab_Fund = 1, GrowthTab_People };
void Growth_SetData(GrowthTab tab); // chooses the tab that the panel opens with
void Growth_Refresh(GrowthTab tab); // updates that tab, if it is shown
