// What things of the bag bring when they are used or sold.
#pragma once
#include "server/Account.h"

// Stamina beyond its limit would be lost: such a gift waits.
bool hasRoomFor(const Account& account, const std::vector<ItemCount>& goods);

// For each of them so much of another one; a sum that no account can hold is the most it can.
void giveForEach(Account& account, int itemId, int each, int count);
