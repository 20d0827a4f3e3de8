// Helpers for features that give items or stamina.
#pragma once
#include "server/Account.h"

// Returns false if the goods would raise stamina above its limit. The caller then refuses to give them, so
// that the player can take them later and loses nothing.
bool hasRoomFor(const Account& account, const std::vector<ItemCount>& goods);

// Gives `each` times `count` of an item, at most as many as an int can hold.
void giveMultiplied(Account& account, int itemId, int each, int count);
