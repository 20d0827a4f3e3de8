// The box that asks the player to confirm a purchase in a shop. It also shows which of his heroes need the
// item.
#pragma once
#include "game/Entity/Card.h"
#include "player/ShopPart.h"
#include <functional>
#include <vector>

// Sets the goods that the box offers, and the function that it calls when the player confirms. Call it before
// showing the box.
void BuyPanel_SetData(const ShopGoods& goods, std::function<void()> buy);

// Returns the player's heroes who could use the item now: those with a seal that costs this item, isn't set
// yet, and doesn't need a higher hero level. (Five seals bring a hero to his next advance level.)
std::vector<CardPtr> BuyPanel_WhoNeeds(int itemId);
