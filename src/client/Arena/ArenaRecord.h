// The player's last fights in the arena, to be seen again.
#pragma once
#include <cstdint>

struct ArenaReport;
// Whose replay was asked for last; or null. Where an earlier one has come, its opponent tells which it is.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
