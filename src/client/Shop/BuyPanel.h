// Asks before something is bought, and shows which heroes wait for it.
#pragma once
#include "game/Entity/Card.h"
#include "player/ShopPart.h"
#include <functional>
#include <vector>

void BuyPanel_SetData(const ShopGoods& goods, std::function<void()> buy); // before it is shown

// The player's heroes who need it for a seal at their present stage, and can set it.
std::vector<CardPtr> BuyPanel_WhoNeeds(int itemId);
