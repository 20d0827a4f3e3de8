// A place that a player occupies for a limited time to earn a reward: a treasure island, or a place in the
// guild territory. Times are server times, in seconds.
#pragma once
#include "game/Goods.h"
#include <cstdint>

constexpr int treasureIslands = 6;   // the rows 1 to 6 of cfg_occupy
int treasureArmies(int playerLevel); // how many islands a player can occupy at the same time

struct Occupation {
    std::int64_t startTime = 0;
    int type = 0; // chosen duration, 1 (shortest) to 3; 0: not occupied
    bool operator==(const Occupation&) const = default;

    static int duration(int type);
    std::int64_t elapsed(std::int64_t now) const;
    // Seconds that are left. Already 0 one second before isFinished() becomes true.
    std::int64_t secondsLeft(std::int64_t now) const;
    bool isFinished(std::int64_t now) const { return elapsed(now) > duration(type); }
    // Returns the reward for holding the place until the chosen duration is over: diamonds, gold and hero
    // experience. `place` is the key of a row in cfg_occupy.
    std::vector<ItemCount> rewards(int place) const;
};
