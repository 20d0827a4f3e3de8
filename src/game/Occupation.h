// A place that is held for a time, of the treasure islands or of the territory. Times are the server's, in seconds.
#pragma once
#include "game/Goods.h"
#include <cstdint>

struct Occupation {
    std::int64_t startTime = 0;
    int type = 0; // how long: 1 to 3
    bool operator==(const Occupation&) const = default;

    static int duration(int type);
    std::int64_t elapsed(std::int64_t now) const;
    std::int64_t left(std::int64_t now) const; // 0 when it is over, and in its last second
    bool isFinished(std::int64_t now) const { return elapsed(now) > duration(type); }
    std::vector<ItemCount> gains(int place) const; // of the whole time: diamonds, gold and experience
};
