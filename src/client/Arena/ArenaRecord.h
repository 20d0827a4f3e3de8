// The dialog with the player's last fights in the arena, where he can watch their replays.
#pragma once
#include <cstdint>

struct ArenaReport;
// Returns the report about the fight whose replay the server has just sent, or null. Usually that is the
// report whose replay was requested last. If the replay shows another `opponent`, it was requested earlier:
// then finds a report about a fight against him.
const ArenaReport* ArenaRecord_GetChosen(std::int64_t opponent);
