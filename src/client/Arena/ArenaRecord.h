// The dialog with the player's last fights in the arena, where he can watch their replays.
#pragma once
#include <cstdint>

struct ArenaReport;
// Returns the report about the fight whose replay the server has just sent, or null. The player may have
// requested several replays: if the last one wasn't of a fight against `opponent`, returns the report about
// another fight against him.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
