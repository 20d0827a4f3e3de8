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

// Returns the player's heroes who can get an upgrade (a seal) for this item now: they don't have it yet, and
// have reached the level that it needs.
std::vector<CardPtr> BuyPanel_HeroesWhoNeed(int itemId);
