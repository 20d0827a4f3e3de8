// A player's daily sign-ins.
#pragma once
#include "server/Feature.h"

struct SignIns {
    int month = 0;                                 // months since the year 0; each new month resets `days`
    int days = 0;                                  // sign-ins this month
    std::string vipBonuses = std::string(31, '0'); // one digit for each day; 1: the VIP bonus was given
    int count = 0;                                 // sign-ins in all months
    int tier = 1;                                  // row of cfg_accumureward: the next reward for `count`
    std::int64_t last = 0;                         // time of the last sign-in
};
