// The arena: the player's rank, and five whom he may challenge.
#pragma once

// Both while it is shown: what the player's part says has changed.
void Arena_SetData();
void Arena_SetCDTime();
void Arena_NewDay(); // has begun: the server is asked when the screen is seen
