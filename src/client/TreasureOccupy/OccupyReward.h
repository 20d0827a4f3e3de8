// What an army brought home: from the treasure islands and from the territory.
#pragma once
#include <cstdint>
#include <functional>

void OccupyReward_Show(int titleId, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done);
