// A price with its coin, in a node with image_coin and number_price.
#pragma once
#include "client/Player/ShopPart.h"
#include "engine/Node.h"

void ShopGoodsCell_SetPrice(const NodePtr& where, const ShopGoods& goods);
