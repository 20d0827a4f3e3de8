// The arena: the player's rank, and five opponents whom he may challenge.
#pragma once

// Call these after the player's ArenaPart has changed: they update the screen, if it is shown.
void Arena_SetData();
void Arena_SetCDTime();
void Arena_NewDay(); // call when a new day begins: requests new data as soon as the screen is shown
