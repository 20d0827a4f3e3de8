// The five shops of a player.
#pragma once
#include "server/Feature.h"

struct ShopShelf {
    struct Goods {
        int row; // of cfg_shopgrop
        bool sold = false;
        bool operator==(const Goods&) const = default;
    };
    std::vector<Goods> goods;
    std::int64_t filledAt = 0, closesAt = 0;
    int freeRefreshes = 3;
    std::int64_t refreshesSince = 0; // the next free one comes two hours later
    bool operator==(const ShopShelf&) const = default;
};
struct Shops {
    std::array<ShopShelf, ShopType_Xian + 1> shelves; // by kind
    bool delivered = false; // to the common shop, where the player has not been since
    bool operator==(const Shops&) const = default;
};

// Who wins a stage, fought or swept, may come upon the mystery or the secret shop, which then stays open for an hour.
struct FoundShop {
    int kind = 0;   // that the next win comes upon (ShopType_...), 0: it is left to chance
    int chance = 5; // of a hundred wins
};
int Shop_Find(Caller& caller); // after a win; answers its kind, or 0
