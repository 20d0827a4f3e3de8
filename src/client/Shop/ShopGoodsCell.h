// Shows a price with its coin, in any node that contains image_coin and number_price.
#pragma once
#include "engine/Node.h"
#include "player/ShopPart.h"

void ShopGoodsCell_SetPrice(const NodePtr& where, const ShopGoods& goods);
// Logs that an item has no table row. `operation` is the name of the caller.
void ShopGoodsCell_LogMissingRow(const std::string& operation, int itemId);
