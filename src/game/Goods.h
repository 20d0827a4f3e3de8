// Items and their ids. Gold, experience and other amounts have item ids, too (GoodsId). Ranges: heroes up to
// 200, monsters up to 1000, soul crystals, which unlock heroes, up to 2000 (1000 + hero id), ordinary items
// and amounts up to 5000, recipe materials up to 10000, equipment up to 11000, and its fragments up to 20000.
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
std::vector<ItemCount> readPrizes(const CfgRow& row);

// Returns everything in a gift (a row of cfg_giftreward), in the order of display. Empty for an unknown gift.
std::vector<ItemCount> giftContents(int giftId);
