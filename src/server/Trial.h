// An account's attempts and stars in the three kinds of trials.
#pragma once
#include "game/GameDef.h"
#include <array>

struct Trials {
    std::array<int, 3> attemptsUsed{};                        // today, by kind
    std::array<std::array<int, MAX_VIRTRIAL_LEN>, 3> stars{}; // the most won, by kind and difficulty
    bool operator==(const Trials&) const = default;
};
