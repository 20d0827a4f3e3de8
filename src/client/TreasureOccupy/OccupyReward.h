// Shows the gains of an occupied place, for the treasure islands and for the territory.
#pragma once
#include <cstdint>
#include <functional>

void OccupyReward_Show(int titleId, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done);
