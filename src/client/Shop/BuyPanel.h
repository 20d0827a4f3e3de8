// Asks the player to confirm a purchase, and shows the heroes who need the item.
#pragma once
#include "game/Entity/Card.h"
#include "player/ShopPart.h"
#include <functional>
#include <vector>

void BuyPanel_SetData(const ShopGoods& goods, std::function<void()> buy); // call before showing the screen

// The player's heroes who could use the item now: a seal of their advance level costs it, isn't set yet, and
// doesn't need a higher hero level.
std::vector<CardPtr> BuyPanel_WhoNeeds(int itemId);
