/*
 * Finds the prize row for a player level and a stage, and turns its amounts into items.
 */
#include "game/ProtectXian.h"
#include <utility>

const CfgRow* ProtectXian_Prize(int level, int stage) {
    const CfgRow* prize = nullptr;
    constexpr int levelsPerTier = 10;
    // The division drops the last digit, so levels 30 to 39 look for Level 3. The loop goes on
    // after a match, so the last matching row counts. `row` must stay a reference, because its
    // address is returned.
    for (const CfgRow& row : GetCfg(cfg_protectxianreward)->rows())
        if (row.getInt("Level") == level / levelsPerTier && row.getInt("BarrierCount") == stage) prize = &row;
    return prize;
}

std::vector<ItemCount> ProtectXian_Rewards(int level, int stage) {
    std::vector<ItemCount> gains;
    const CfgRow* row = ProtectXian_Prize(level, stage);
    if (!row) return gains;
    for (const auto& [column, id] : {std::pair{"GainDiamond", GoodsId_Diamond},
                                     {"GainGold", GoodsId_Gold},
                                     {"GainMedal", GoodsId_SuperCoin}})
        if (const int count = row->getInt(column); count != 0) gains.push_back({id, count});
    return gains;
}
