// Gifts for new players: one for each of the first days of an account, and some for single recharges
// (payments of a certain amount). The growth fund is bought once and gives gifts at certain levels. When
// enough players have bought it, all players get gifts.
#pragma once
#include "server/Feature.h"

struct Activities {
    // The gifts for the first six days of the account, one digit for each: 0 locked, 1 ready to take, 2
    // taken.
    std::string dayGifts = "100000";
    bool fund = false; // the growth fund was bought
    // Bit sets of gifts. The gifts for all depend on how many players have bought the growth fund.
    int takenFundGifts = 0, takenGiftsForAll = 0;
    int chargeDay = 1;               // day of the recharge event, 1 to 7; 8 when it is over
    std::string chargeGifts = "000"; // the gifts of `chargeDay`: 0 not earned, 1 ready to take, 2 taken
    bool operator==(const Activities&) const = default;
};
struct FundBuyers { // how many players of the whole server have bought the growth fund
    int count = 49;
};

// Unlocks today's gift for a single recharge of exactly this many diamonds, if there is one. Call it after
// each payment.
void Activity_Recharged(Account& account, int diamonds);
