// Shows the player what he has earned by occupying a treasure island or a place of the territory for some
// hours with his heroes or armies.
#pragma once
#include <cstdint>
#include <functional>

// Opens a message box with the rewards. `titleId`: number of the picture with its title. `done` is called
// when the player closes the box.
void OccupyReward_Show(int titleId, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done);
