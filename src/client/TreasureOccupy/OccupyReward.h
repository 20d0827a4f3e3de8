// The player's heroes or armies can occupy places for some hours: treasure islands, and places of the
// territory. This shows him what he has earned there.
#pragma once
#include <cstdint>
#include <functional>

// Opens a message box with the rewards. `titleId`: number of the picture with its title. `done` is called
// when the player closes the box.
void OccupyReward_Show(int titleId, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done);
