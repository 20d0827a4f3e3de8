// The six treasure islands of an account, which the player occupies to get rewards.
#pragma once
#include "game/Occupation.h"
#include <map>

struct Islands {
    struct Island : Occupation { // the player occupies the island while Occupation::type isn't 0
        bool won = false;        // the guardians are beaten, so the player can occupy the island
        bool operator==(const Island&) const = default;
    };
    std::map<int, Island> islands; // by the row of cfg_occupy
    bool operator==(const Islands&) const = default;
};
