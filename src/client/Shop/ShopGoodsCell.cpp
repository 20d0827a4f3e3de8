#include "client/Shop/ShopGoodsCell.h"
#include "core/Log.h"
#include "game/Goods.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include <algorithm>

void ShopGoodsCell_SetPrice(const NodePtr& where, const ShopGoods& goods) {
    static constexpr const char* coins[] = {"diamondIcon", "goldIcon", "honorIcon", "superIcon"};
    const bool diamonds = goods.payType == ShopPay_Diamonds;
    find<Image>(where, "image_coin")
        ->setPicture(images(coins[std::clamp(goods.payType, 0, 3)]), ResType::Sheet);
    const auto number = find<PictureLabel>(where, "number_price");
    number->setFont(goods.isSold ? "stroke_number" : diamonds ? "text_shop_blue" : "text_shop_price");
    number->setText(std::to_string(goods.price));
}

void ShopGoodsCell_LogMissingRow(const std::string& operation, int itemId) {
    const char* row = isHeroOrMonster(itemId) ? "hero" : isItemEquip(itemId) ? "equipment" : "leechdom";
    Log_PrintEmphasis("Error: " + operation + "(), " + row + " is nil, itemId=", itemId);
}
