// The arena: the player's rank, and five opponents whom he may challenge.
#pragma once

void Arena_SetData();   // updates the screen, if it is shown; call it when the ArenaPart has changed
void Arena_SetCDTime(); // updates only the waiting time until the next challenge
void Arena_NewDay();    // call it when a new day begins: requests new data as soon as the screen is shown
