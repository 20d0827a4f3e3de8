// A place that a player holds for a limited time, on the treasure islands or in the
// territory. Times are server times, in seconds.
#pragma once
#include "game/Goods.h"
#include <cstdint>

struct Occupation {
    std::int64_t startTime = 0;
    int type = 0; // chosen duration, 1 (shortest) to 3; 0: the place is not held
    bool operator==(const Occupation&) const = default;

    static int duration(int type);
    std::int64_t elapsed(std::int64_t now) const;
    std::int64_t left(std::int64_t now) const; // already 0 in the last second before isFinished()
    bool isFinished(std::int64_t now) const { return elapsed(now) > duration(type); }
    // Reward for the full duration: diamonds, gold and experience. `place` is a row of cfg_occupy.
    std::vector<ItemCount> gains(int place) const;
};
