// The player's own page: portrait, name and level, the time until the next point of stamina, switches for
// music and sounds, and buttons to change the portrait, the name or the account.
#pragma once

void RoleInfo_InitData();    // updates everything that the page shows
void RoleInfo_TimeIsKnown(); // call when the server's time has arrived: opens the page, which waited for it
