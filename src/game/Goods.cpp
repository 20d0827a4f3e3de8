/*
 * Turns table rows into lists of items. giftContents() looks up a gift, puts its fixed amounts
 * first and appends what readPrizes() finds in the same row, without merging equal ids.
 */
#include "game/Goods.h"
#include "game/Scp/Scp.h"

std::vector<ItemCount> readPrizes(const CfgRow& row) {
    std::vector<ItemCount> items;
    const auto prizes = row.getList("Prize"), counts = row.getList("Totality");
    // The ids set the length: prizes 7 and 9 with the single count 3 give {7, 3} and {9, 1}, and
    // surplus counts are ignored.
    for (std::size_t i = 0; i < prizes.size(); ++i)
        items.push_back({prizes[i], i < counts.size() ? counts[i] : 1});
    return items;
}

std::vector<ItemCount> giftContents(int giftId) {
    const CfgRow* row = GetEntry(cfg_giftreward, giftId);
    if (!row) return {};
    static constexpr std::pair<const char*, int> columns[] = {{"GainDiamond", GoodsId_Diamond},
                                                              {"GainGold", GoodsId_Gold},
                                                              {"GainCardExp", GoodsId_CardExp},
                                                              {"GainActorExp", GoodsId_ActorExp},
                                                              {"GainStamina", GoodsId_Stamina}};
    std::vector<ItemCount> contents;
    // Amounts of 0 are left out here, while readPrizes() keeps a count of 0.
    for (const auto& [column, id] : columns)
        if (const int count = row->getInt(column)) contents.push_back({id, count});
    for (const ItemCount& item : readPrizes(*row)) contents.push_back(item);
    return contents;
}
