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

// Returns the player's heroes who could use the item now. A hero needs five upgrades (seals) to reach his
// next advance level (rank), and each costs an item. He can use this one if it pays for an upgrade that he
// doesn't have yet and whose level he has reached.
std::vector<CardPtr> BuyPanel_WhoNeeds(int itemId);
