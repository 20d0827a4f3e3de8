// Whatever a player can own in numbers. Item ids: 1 to 200 heroes, to 1000 monsters, to 2000 soul crystals
// (1000 + hero), to 5000 items, to 10000 compose materials, to 11000 equipment, to 20000 its fragments. 4995 to
// 5000 stand for what has no item.
#pragma once
#include <vector>

class CfgRow;

enum GoodsId : int {
    GoodsId_SuperCoin = 4995,
    GoodsId_Stamina,
    GoodsId_ActorExp,
    GoodsId_Diamond,
    GoodsId_Gold,
    GoodsId_CardExp
};
constexpr bool isSoul(int itemId) { return itemId > 1000 && itemId <= 2000; }

struct ItemCount {
    int id = 0, count = 0;
    bool operator==(const ItemCount&) const = default;
};

// The items in a row's "Prize", so many of each as its "Totality" says; one where that is too short.
std::vector<ItemCount> prizesOf(const CfgRow& row);

// Everything in a gift, a row of cfg_giftreward, in the order in which it is shown; nothing for an unknown one.
std::vector<ItemCount> giftContents(int giftId);
