#include "game/Arena.h"
#include <algorithm>

int Arena_MaxPurchases(int vipLevel) {
    const CfgRow* row = vipLevel > 0 ? GetEntry(cfg_vip, vipLevel + 1) : nullptr;
    return row ? row->getInt("Arena") : GetConfig("ArenaCanBuyCount", 5);
}

// Returns the diamonds for reaching a new best rank. Each table row pays for the steps between the ranks of
// its band. The first ten bands share their end ranks (1-2, 2-3, ...), so every step is paid. The others
// don't (11-20, 21-30): the step from 21 to 20 pays nothing.
int Arena_NewBestPrize(int oldBest, int newBest) {
    const CfgTable* bands = GetCfg(cfg_arenamaxrankprize);
    const CfgRow *first = GetEntryBetween(bands, newBest), *last = GetEntryBetween(bands, oldBest);
    if (!first || !last || newBest >= oldBest) return 0;
    int prize = 0;
    for (const CfgRow* band = first; band <= last; ++band) {
        const int from = band == last ? oldBest : band->getInt("Key2"),
                  to = band == first ? newBest : band->getInt("Key1");
        prize += (from - to) / std::max(1, band->getInt("EveryUp")) * band->getInt("Money");
    }
    return prize;
}

const CfgRow* Arena_DailyPrize(int rank) { return GetEntryBetween(GetCfg(cfg_arena21rankprize), rank); }
