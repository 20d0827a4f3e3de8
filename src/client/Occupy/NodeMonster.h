// The player unlocks the places on the map of the territory one after the other, to occupy them with his
// heroes. This screen shows the monsters that he must defeat to unlock the next place.
#pragma once

void NodeMonster_SetCurIndex(int node); // sets the place, a row of cfg_occupy; call before showing the screen
