// The player's last fights in the arena, with their replays.
#pragma once
#include <cstdint>

struct ArenaReport;
// Returns the report whose replay has just arrived, or null. It is the one requested last or, if an earlier
// request is answered first, the one about a fight against `opponent`.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
