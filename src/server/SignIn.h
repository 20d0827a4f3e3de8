// The days that a player has signed.
#pragma once
#include "server/Feature.h"

struct SignIns {
    int month = 0;                             // since the year 0; the days begin anew with each
    int days = 0;                              // signed this month, one after the other
    std::string extras = std::string(31, '0'); // 1: the VIP got his share of that day
    int count = 0;                             // of all months
    int tier = 1;                              // the reward for loyalty that comes next
    std::int64_t last = 0;                     // when he signed
};
