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
    bool operator==(const Shops&) const = default;
};

// A won stage may open the mystery or the secret shop for an hour. Answers its kind, or 0.
int Shop_OpenByChance(Caller& caller);
