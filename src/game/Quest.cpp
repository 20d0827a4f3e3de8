/*
 * Looks up a quest by its id, checks whether it suits a player's level and lists its rewards. The
 * id alone decides which table is searched; the other two functions work on a row that the caller
 * already has.
 */
#include "game/Quest.h"
#include "game/Scp/Scp.h"
#include <algorithm>

const CfgRow* findQuest(int questId) {
    // Id 2003 is row 3 of cfg_effortquest, id 1003 row 3 of cfg_dayquest.
    return isEffort(questId) ? GetEntry(cfg_effortquest, questId - quest_effort)
                             : GetEntry(cfg_dayquest, questId - quest_daily);
}

bool questIsFor(const CfgRow& quest, int playerLevel) {
    const int lowest = quest.getInt("MinPlayerLevel"), highest = quest.getInt("MaxPlayerLevel");
    // A 0 in either bound lifts both limits. Otherwise the bounds are included: 10 to 20 admits
    // levels 10 and 20.
    return lowest == 0 || highest == 0 || (playerLevel >= lowest && playerLevel <= highest);
}

std::vector<ItemCount> questRewards(const CfgRow& quest, std::size_t maxItems) {
    static constexpr std::pair<const char*, int> columns[] = {{"GainActorExp", GoodsId_ActorExp},
                                                              {"GainDiamond", GoodsId_Diamond},
                                                              {"GainGold", GoodsId_Gold},
                                                              {"GainStamina", GoodsId_Stamina}};
    std::vector<ItemCount> rewards;
    for (const auto& [column, id] : columns)
        if (const int count = quest.getInt(column); count > 0) rewards.push_back({id, count});
    const auto items = quest.getList("Prize"), counts = quest.getList("PrizeNum");
    // `maxItems` limits just this list, so even 0 leaves the amounts above.
    for (std::size_t i = 0; i < std::min(items.size(), maxItems); ++i)
        rewards.push_back({items[i], i < counts.size() ? counts[i] : 1});
    return rewards;
}
