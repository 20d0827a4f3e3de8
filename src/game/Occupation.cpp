/*
 * Works out the times and earnings of an occupation from its start, its type and the config. Both
 * secondsLeft() and rewards() build on duration().
 */
#include "game/Occupation.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <string>

// The limit itself still gives 1: with 30, level 30 has one army and level 31 has two.
int treasureArmies(int playerLevel) { return playerLevel > GetConfig("OccupyTwoNodeLevel", 30) ? 2 : 1; }

int Occupation::duration(int type) {
    constexpr int minutes[] = {0, 60, 180, 600};
    if (type < 1 || type > 3) return 0;
    return 60 * GetConfig("Node_LastTime" + std::to_string(type), minutes[type]);
}

std::int64_t Occupation::elapsed(std::int64_t now) const {
    // A start that lies ahead of `now` counts as 0 seconds.
    return std::max<std::int64_t>(0, now - startTime);
}

std::int64_t Occupation::secondsLeft(std::int64_t now) const {
    return std::max<std::int64_t>(0, duration(type) - elapsed(now));
}

std::vector<ItemCount> Occupation::rewards(int place) const {
    const CfgRow* row = GetEntry(cfg_occupy, place);
    if (!row) return {};
    // Pays for whole intervals: 60 minutes at an interval of 10 give 6 times. max() prevents a
    // division by 0.
    const int times = duration(type) / 60 / std::max(1, GetConfig("SettlementInterval", 10));
    return {{GoodsId_Diamond, row->getInt("GainDiamonde") * times},
            {GoodsId_Gold, row->getInt("GainGold") * times},
            {GoodsId_CardExp, row->getInt("HeroExp") * times}};
}
