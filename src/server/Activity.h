// The gifts of a new server: one a day, the growth fund with the gifts for all, and those for single recharges.
#pragma once
#include "server/Feature.h"

struct Activities {
    std::string days = "100000";     // the gifts of the first days: 0 to come, 1 waits, 2 taken
    bool fund = false;               // bought
    int fundTaken = 0, allTaken = 0; // a bit a gift
    int chargeDay = 1;               // of the seven on which single recharges count
    std::string charges = "000";     // that day's gifts: 0 not earned, 1 waits, 2 taken
    bool operator==(const Activities&) const = default;
};
struct FundBuyers { // of the whole server
    int count = 49;
};

void Activity_Recharged(Account& account, int diamonds); // all at once
