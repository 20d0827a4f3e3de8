// Gifts for players of a new server: one a day, the growth fund with its gifts for all players, and gifts for
// single recharges.
#pragma once
#include "server/Feature.h"

struct Activities {
    // The gifts of the first days, one digit for each: 0 locked, 1 ready to take, 2 taken.
    std::string days = "100000";
    bool fund = false;               // the growth fund was bought
    int fundTaken = 0, allTaken = 0; // bit sets of the taken gifts: the fund's, and those for all players
    int chargeDay = 1;               // day of the recharge event, 1 to 7; 8 when it is over
    std::string charges = "000";     // gifts of `chargeDay`: 0 not earned, 1 ready to take, 2 taken
    bool operator==(const Activities&) const = default;
};
struct FundBuyers { // how many players of the whole server have bought the growth fund
    int count = 49;
};

// Call after each payment. Unlocks today's gift for a single recharge of exactly this many diamonds, if any.
void Activity_Recharged(Account& account, int diamonds);
