// Gifts for new players: one for each of the first days, and those for single recharges (payments of a
// certain amount). Also the growth fund, which the player buys once to get gifts at certain levels, and the
// gifts that all players get when enough of them have bought it.
#pragma once
#include "server/Feature.h"

struct Activities {
    // The gifts of the first days, one digit for each: 0 locked, 1 ready to take, 2 taken.
    std::string days = "100000";
    bool fund = false; // the growth fund was bought
    // Bit sets of the gifts taken: `fundTaken` for those of the growth fund, `allTaken` for those that all
    // players get.
    int fundTaken = 0, allTaken = 0;
    int chargeDay = 1;           // day of the recharge event, 1 to 7; 8 when it is over
    std::string charges = "000"; // that day's gifts: 0 not earned, 1 ready to take, 2 taken
    bool operator==(const Activities&) const = default;
};
struct FundBuyers { // how many players of the whole server have bought the growth fund
    int count = 49;
};

// Unlocks today's gift for a single recharge of exactly this many diamonds, if there is one. Call it after
// each payment.
void Activity_Recharged(Account& account, int diamonds);
