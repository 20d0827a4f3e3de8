// Items, and amounts such as gold or experience, which have item ids, too (GoodsId). The ids up to 200 are
// heroes, up to 1000 monsters, up to 2000 soul crystals (1000 + hero id), up to 5000 ordinary items and the
// amounts, up to 10000 recipe materials, up to 11000 equipment, and up to 20000 equipment fragments.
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

// Reads a list of items from the columns "Prize" (ids) and "Totality" (counts) of a table row. A missing
// count is 1.
std::vector<ItemCount> prizesOf(const CfgRow& row);

// Returns everything in a gift (a row of cfg_giftreward), in the order of display. Empty for an unknown gift.
std::vector<ItemCount> giftContents(int giftId);
