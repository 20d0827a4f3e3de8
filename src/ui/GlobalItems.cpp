#include "ui/GlobalItems.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include <algorithm>

int Global_GetItemType(int id) {
    if (isHeroOrMonster(id)) return GoodsType_Card;
    if (id > 10000) return GoodsType_Equipment;
    const auto* item = findRow<LeechdomRow>(id);
    return item ? item->Type : GoodsType_Invalid;
}

bool Global_IsAssemble(int heroId, int itemId) {
    const auto* hero = findRow<HeroRow>(heroId);
    return hero && std::ranges::any_of(hero->ConnectId, [&](int setId) {
               const auto* set = findRow<AssembleRow>(setId);
               return set && std::ranges::count(set->AssembleReq, itemId) > 0;
           });
}

static ItemCount firstReward(const CfgRow& row) {
    static constexpr std::pair<const char*, int> columns[] = {{"GainGold", GoodsId_Gold},
                                                              {"GainDiamond", GoodsId_Diamond},
                                                              {"GainCardExp", GoodsId_CardExp},
                                                              {"GainActorExp", GoodsId_ActorExp},
                                                              {"GainStamina", GoodsId_Stamina}};
    for (const auto& [column, id] : columns)
        if (const int count = row.getInt(column)) return {id, count};
    const auto prizes = readPrizes(row);
    return prizes.empty() ? ItemCount{} : prizes[0];
}

std::vector<ItemCount> getItemIdsByRewardIds(const std::vector<int>& rewardIds) {
    std::vector<ItemCount> items;
    for (int id : rewardIds) {
        const CfgRow* row = GetEntry(cfg_giftreward, id);
        if (!row) {
            Log_PrintEmphasis("Error cfg_giftreward", id);
            return {};
        }
        items.push_back(firstReward(*row));
    }
    return items;
}

std::vector<std::optional<ItemInfo>> Global_GetItemInfo(const std::vector<ItemCount>& items) {
    std::vector<std::optional<ItemInfo>> infos;
    for (const ItemCount& item : items) {
        auto& info = infos.emplace_back();
        if (item.count <= 0) continue;
        info = ItemCell_GetInfo(item.id, ItemLook::Box);
        if (info)
            info->num = item.count;
        else
            info.emplace();
    }
    return infos;
}
