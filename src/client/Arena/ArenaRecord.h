// The dialog with the player's last fights in the arena, where he can watch their replays.
#pragma once
#include <cstdint>

struct ArenaReport;
// Returns the report of the fight whose replay the server has just sent, or null. `opponent` is the opponent
// in this replay. The player may have requested several replays: if the last request was for a fight against
// somebody else, this replay belongs to an earlier request, and the function finds a report about `opponent`.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
