// What an account knows of its summons, for tests and for whoever pays in them.
#pragma once
#include "server/Account.h"
#include <cstdint>

struct Summons {
    int commonFree = 0;                         // free draws from the common box, today
    std::int64_t lastCommon = 0, lastInter = 0; // the last free ones, in seconds
    int sinceHero = 0; // single draws from the better box since the last sure hero, 0 to 9
    int hotSoul = 0;   // the soul crystal of the day
    bool operator==(const Summons&) const = default;
};
int hotSoulOf(int day); // of a strong hero, another one each day
