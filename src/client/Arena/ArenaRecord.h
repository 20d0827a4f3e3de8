// The dialog with the player's last fights in the arena, where he can watch their replays.
#pragma once
#include <cstdint>

struct ArenaReport;
// Returns the report about the fight whose replay the server has just sent, or null. `opponent` is the
// player's opponent in this replay. It is needed if the player has requested several replays: the last
// requested one may be of a fight against somebody else.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
