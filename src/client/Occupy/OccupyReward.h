// Shows the player what he has earned by occupying a treasure island or a place of the territory for some
// hours with his heroes or armies.
#pragma once
#include "ui/MsgBox.h"
#include <cstdint>
#include <functional>

// Opens a message box with the rewards. `done` is called when the player closes the box.
void OccupyReward_Show(MsgBoxTitle title, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done);
