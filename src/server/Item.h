// What things of the bag bring when they are used or sold.
#pragma once
#include "server/Account.h"

// For each of them so much of another one; a sum that no account can hold is the most it can.
void giveForEach(Account& account, int itemId, int each, int count);
