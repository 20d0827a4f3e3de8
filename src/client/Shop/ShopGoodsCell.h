// A price with its coin, in a node with image_coin and number_price.
#pragma once
#include "engine/Node.h"
#include "player/ShopPart.h"

void ShopGoodsCell_SetPrice(const NodePtr& where, const ShopGoods& goods);
void ShopGoodsCell_TellMissing(const std::string& operation, int itemId); // the log, that it has no row
