// The five shops of a player.
#pragma once
#include "server/Feature.h"

struct ShopShelf { // the goods of one shop, and when they change
    struct Goods {
        int row; // a row of cfg_shopgrop
        bool sold = false;
        bool operator==(const Goods&) const = default;
    };
    std::vector<Goods> goods;
    // `filledAt`: when the shop last got new goods. `closesAt`: when it closes, if it isn't always open.
    std::int64_t filledAt = 0, closesAt = 0;
    int freeRefreshes = 3;
    std::int64_t refreshesSince = 0; // start of the wait for the next free refresh; 0: not waiting
    bool operator==(const ShopShelf&) const = default;
};
struct Shops {
    std::array<ShopShelf, ShopType_Xian + 1> shelves; // by ShopType
    bool hasNewGoods = false; // the common shop has new goods since the player's last visit
    bool operator==(const Shops&) const = default;
};

// Decides which shop the player finds after a won fight: the mystery shop, the secret shop or none. A shop
// that he finds stays open for an hour.
struct FoundShop {
    int kind = 0;   // ShopType that the next win finds; 0: left to chance
    int chance = 5; // percent of the wins that find a shop, unless it is open anyway
};
// May open a shop for the player, and returns its ShopType, or 0. Call it after a won fight, and after a
// sweep (repeated wins without a fight).
int Shop_Find(Caller& caller);
