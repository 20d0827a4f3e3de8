// The player's last fights in the arena, to be seen again.
#pragma once

struct ArenaReport;
const ArenaReport* ArenaRecord_GetChosen(); // whose replay was asked for last; or null
