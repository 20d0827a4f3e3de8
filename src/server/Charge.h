// What a player has paid for.
#pragma once
#include "server/Feature.h"

struct Payments {
    int giftState = 0; // for the first recharge: 1 it waits, 2 it was taken
    int cardDays = 0;  // the month card still runs
    bool cardTaken = false;
    std::set<int> bought; // products but the card: their next purchase brings the usual bonus
    bool operator==(const Payments&) const = default;
};
