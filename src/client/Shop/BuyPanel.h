// Asks the player to confirm a purchase, and shows the heroes who need the item.
#pragma once
#include "game/Entity/Card.h"
#include "player/ShopPart.h"
#include <functional>
#include <vector>

void BuyPanel_SetData(const ShopGoods& goods, std::function<void()> buy); // call before showing the screen

// Returns the player's heroes who could use the item now. Such a hero has a seal of his advance level that
// costs this item, isn't set yet, and doesn't need a higher hero level.
std::vector<CardPtr> BuyPanel_WhoNeeds(int itemId);
