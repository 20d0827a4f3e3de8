// The player's own page: face, name and level, the next point of stamina, the switches for music and sounds, and the
// ways to another face, name or account.
#pragma once

void RoleInfo_InitData();    // shows what the player has now
void RoleInfo_TimeIsKnown(); // it had to be asked for: now the page opens
