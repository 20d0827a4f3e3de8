// The six treasure islands of an account.
#pragma once
#include "game/Occupation.h"
#include <map>

struct Islands {
    struct Island : Occupation {
        bool won = false; // the guardians are beaten; the island is occupied while `type` isn't 0
        bool operator==(const Island&) const = default;
    };
    std::map<int, Island> of; // by the row of cfg_occupy
    bool operator==(const Islands&) const = default;
};
