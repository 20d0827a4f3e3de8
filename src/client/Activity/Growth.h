// A panel of the activities screen, with two tabs. A player who buys the growth fund gets diamonds as his
// level rises. The gifts on the other tab are for all players; they depend on how many players have bought
// the fund.
#pragma once

enum GrowthTab : int { GrowthTab_Fund = 1, GrowthTab_People };
void Growth_SetData(GrowthTab tab); // chooses the tab that the panel opens with
void Growth_Refresh(GrowthTab tab); // updates the tab, if it is shown
