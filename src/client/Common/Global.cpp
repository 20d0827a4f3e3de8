/*
 * Answers questions about items by their id: the type, whether one belongs to a hero's sets, what
 * a reward gives, and the pictures, name and colour to show. The range of the id decides where to
 * look: hero and equipment rows have their own ranges, and other ids are tried among the pseudo
 * items and then as a LeechdomRow. The ItemCounts from getItemIdsByRewardIds have the form that
 * Global_GetItemInfo takes.
 */
#include "client/Common/Global.h"
#include "client/Common/Resource.h"
#include "core/Clock.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include <algorithm>

GlobalState Global;

int Global_GetItemType(int id) {
    // The range alone decides here, without a look at the tables, so 500 is a card even if no hero
    // has that id.
    if (id >= 1 && id <= 1000) return GoodsType_Card;
    if (id > 10000) return GoodsType_Equipment;
    const auto* item = findRow<LeechdomRow>(id);
    return item ? item->Type : GoodsType_Invalid;
}

std::int64_t Global_GetZeroTime(std::int64_t time) { return startOfDay(time); }

// True as soon as one of the hero's sets requires the item. Set ids of 0 or less are passed over,
// and an unknown hero gives false.
bool Global_IsAssemble(int heroId, int itemId) {
    const auto* hero = findRow<HeroRow>(heroId);
    return hero && std::any_of(hero->ConnectId.begin(), hero->ConnectId.end(), [&](int setId) {
               const auto* set = setId > 0 ? findRow<AssembleRow>(setId) : nullptr;
               return set && std::find(set->AssembleReq.begin(), set->AssembleReq.end(), itemId) !=
                                 set->AssembleReq.end();
           });
}

static ItemCount firstReward(const CfgRow& row) {
    static constexpr std::pair<const char*, int> columns[] = {{"GainGold", GoodsId_Gold},
                                                              {"GainDiamond", GoodsId_Diamond},
                                                              {"GainCardExp", GoodsId_CardExp},
                                                              {"GainActorExp", GoodsId_ActorExp},
                                                              {"GainStamina", GoodsId_Stamina}};
    // The first column that is not 0 wins and the rest are left out: GainGold 100 with GainStamina
    // 5 gives 100 gold. Prize and Totality count only when all five columns are 0, and a row
    // without those gives {0, 0}.
    for (const auto& [column, id] : columns)
        if (const int count = row.getInt(column)) return {id, count};
    const auto prizes = row.getList("Prize"), counts = row.getList("Totality");
    return {prizes.empty() ? 0 : prizes[0], counts.empty() ? 0 : counts[0]};
}

std::vector<ItemCount> getItemIdsByRewardIds(const std::vector<int>& rewardIds) {
    std::vector<ItemCount> items;
    for (int id : rewardIds) {
        const CfgRow* row = GetEntry(cfg_giftreward, id);
        if (!row) {
            Log_PrintEmphasis("Error cfg_giftreward", id);
            // One unknown id gives up the whole list, so the result is either empty or matches
            // rewardIds place by place.
            return {};
        }
        items.push_back(firstReward(*row));
    }
    return items;
}

namespace {
enum class Ladder { Grades, Qualities }; // which colours a quality is read with

ItemInfo itemOfQuality(int quality, std::string name, std::string icon, Ladder ladder,
                       std::string mark = "") {
    ItemInfo info;
    info.imgFrame = images("headborder", quality);
    info.imgBg = images("headback", quality);
    info.imgIcon = std::move(icon);
    info.imgDebris = std::move(mark);
    info.strName = std::move(name);
    info.color = ladder == Ladder::Grades ? colors(quality) : Scolors(quality);
    return info;
}

// What has no row of its own.
std::optional<ItemInfo> pseudoItem(int id) {
    struct Look {
        int id;
        const char *icon, *name;
        Ladder ladder;
    };
    static constexpr const char* experience = "Interface/Quest/text_corpsexp_small.png";
    static constexpr Look looks[] = {
        {GoodsId_SuperCoin, "honorIcon", "Zelvi币", Ladder::Grades},
        {GoodsId_Stamina, "staminaIcon", "体力", Ladder::Qualities},
        {GoodsId_ActorExp, experience, "战队经验", Ladder::Qualities},
        {GoodsId_Diamond, "diamondIcon", "钻石", Ladder::Qualities},
        {GoodsId_Gold, "goldIcon", "金币", Ladder::Qualities},
        {GoodsId_CardExp, experience, "卡牌经验", Ladder::Grades},
    };
    for (const Look& look : looks) {
        if (look.id != id) continue;
        // Compares pointers, not text. It holds for the two rows that use the experience constant,
        // whose icon is a file path; the other icons are names that images() looks up.
        const bool file = look.icon == experience;
        ItemInfo info = itemOfQuality(2, look.name, file ? look.icon : images(look.icon), look.ladder);
        info.resType = file ? ResType::File : ResType::Sheet;
        return info;
    }
    return std::nullopt;
}

ItemInfo itemOfRow(const LeechdomRow& row) {
    const auto item = [&](const char* folder, Ladder ladder, const char* mark = "") {
        return itemOfQuality(row.Quality, row.Name, Dir::Image + (folder + row.ResourceId), ladder, mark);
    };
    // A chip takes its picture from the same folder as the whole item, and the mark in imgDebris
    // tells the two apart.
    switch (row.Type) {
    case GoodsType_Card:
        return item("SmallCard/", Ladder::Grades);
    case GoodsType_CardChip:
        return item("SmallCard/", Ladder::Grades, "icon_soul.png");
    case GoodsType_EquipmentChip:
        return item("Equip/", Ladder::Qualities, "icon_debris.png");
    case GoodsType_Material:
    case GoodsType_Goods:
        return item("Item/", Ladder::Qualities);
    case GoodsType_MaterialChip:
        return item("Item/", Ladder::Qualities, "icon_debris.png");
    default:
        break;
    }
    // A type not listed above keeps its name, frame and background, but has neither an icon nor a
    // colour.
    ItemInfo info = itemOfQuality(row.Quality, row.Name, "", Ladder::Qualities);
    info.color.reset();
    return info;
}

// A missing hero or equipment row ends the search. For other ids a pseudo item wins over a
// LeechdomRow with the same id.
std::optional<ItemInfo> itemInfo(int id) {
    if (id >= 1 && id <= 1000) {
        const auto* hero = findRow<HeroRow>(id);
        if (!hero) return std::nullopt;
        return itemOfQuality(hero->StarLevel, hero->Name,
                             std::string(Dir::Image) + "SmallCard/" + hero->ImgSmallCard, Ladder::Grades);
    }
    if (id >= 10001 && id <= 11000) {
        const auto* equip = findRow<EquipmentRow>(id);
        if (!equip) return std::nullopt;
        return itemOfQuality(equip->Quality, equip->Name,
                             std::string(Dir::Image) + "Equip/" + equip->ResourceId, Ladder::Qualities);
    }
    if (auto pseudo = pseudoItem(id)) return pseudo;
    const auto* row = findRow<LeechdomRow>(id);
    return row ? std::optional(itemOfRow(*row)) : std::nullopt;
}
} // namespace

// Gives one entry per item, in the same order: nullopt for a count of 0 or less, an empty ItemInfo
// for an id that is not found, and otherwise the item with its count.
std::vector<std::optional<ItemInfo>> Global_GetItemInfo(const std::vector<ItemCount>& items) {
    std::vector<std::optional<ItemInfo>> infos;
    for (const ItemCount& item : items) {
        // This reference is good until the next emplace_back, so it must not outlive the round.
        auto& info = infos.emplace_back();
        if (item.count <= 0) continue;
        info = itemInfo(item.id);
        if (info)
            info->num = item.count;
        else
            info.emplace();
    }
    return infos;
}
