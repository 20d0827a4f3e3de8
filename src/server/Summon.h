// An account's record of its summons: random draws of heroes and items from three boxes.
#pragma once
#include "server/Account.h"
#include <cstdint>

struct Summons {
    int commonFree = 0;                         // free draws from the common box, used today
    std::int64_t lastCommon = 0, lastInter = 0; // times of the last free draws; 0: no free draw yet
    // Counts single draws from the middle one of the three boxes, 0 to 9: every tenth always gives a hero.
    int drawsSinceHero = 0;
    int hotSoul = 0; // item id of the soul crystal of the day
    bool operator==(const Summons&) const = default;
};
// Returns the item id of the soul crystal of the day: players collect such crystals to summon a hero. Each
// day it is the crystal of another strong hero.
int hotSoulOf(int day);
