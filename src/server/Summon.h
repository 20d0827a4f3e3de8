// An account's record of its summons.
#pragma once
#include "server/Account.h"
#include <cstdint>

struct Summons {
    int commonFree = 0;                         // free draws used today from the common box
    std::int64_t lastCommon = 0, lastInter = 0; // times of the last free draws; 0: no free draw yet
    // Single draws from the middle box since the last guaranteed hero, 0 to 9.
    int sinceHero = 0;
    int hotSoul = 0; // item id of the soul crystal of the day
    bool operator==(const Summons&) const = default;
};
int hotSoulOf(int day); // soul crystal of the day; changes daily between the strong heroes
