// The screen that shows the monsters on the next place of the territory. The player must defeat them before
// he can occupy the place.
#pragma once

void NodeMonster_SetCurIndex(int node); // sets the place, a row of cfg_occupy; call before showing the screen
