// A player's purchases with real money.
#pragma once
#include "server/Feature.h"

struct Payments {
    int giftState = 0; // gift for the first payment: 0 nothing paid yet, 1 ready to take, 2 taken
    int cardDays = 0;  // remaining days of the month card, which gives diamonds every day
    bool cardTaken = false;
    // Products bought so far, without the month card. The first purchase of each has a higher bonus.
    std::set<int> boughtProducts;
    bool operator==(const Payments&) const = default;
};
