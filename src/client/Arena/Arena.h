// The arena: the player's rank, and five opponents whom he may challenge.
#pragma once

// Update the screen, if it is shown. Call them after the player's ArenaPart has changed.
void Arena_SetData();
void Arena_SetCDTime(); // only the waiting time until the next challenge
void Arena_NewDay();    // call when a new day begins: requests new data as soon as the screen is shown
