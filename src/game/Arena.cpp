#include "game/Arena.h"
#include "game/Scp/Scp.h"
#include <algorithm>

// Each band pays for the steps inside it. The first ten share their ends, so every step there is paid; a step from one
// of the others into the next lies in none.
int Arena_NewBestPrize(int before, int now) {
    const CfgTable* bands = GetCfg(cfg_arenamaxrankprize);
    const CfgRow *first = GetEntryBetween(bands, now), *last = GetEntryBetween(bands, before);
    if (!first || !last || now >= before) return 0;
    int prize = 0;
    for (const CfgRow* band = first; band <= last; ++band) {
        const int from = band == last ? before : band->getInt("Key2"),
                  to = band == first ? now : band->getInt("Key1");
        prize += (from - to) / std::max(1, band->getInt("EveryUp")) * band->getInt("Money");
    }
    return prize;
}

const CfgRow* Arena_DailyPrize(int rank) { return GetEntryBetween(GetCfg(cfg_arena21rankprize), rank); }
