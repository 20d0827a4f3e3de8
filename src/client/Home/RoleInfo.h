// The player's own page: face, name and level, the next point of stamina, switches for music and sounds, and
// the ways to another face, name or account.
#pragma once

void RoleInfo_InitData();    // updates everything that the page shows
void RoleInfo_TimeIsKnown(); // the server has replied: opens the page
