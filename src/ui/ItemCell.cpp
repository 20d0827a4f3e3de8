#include "ui/ItemCell.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include "ui/CellParts.h"
#include "ui/Functions.h"
#include "ui/Resource.h"
#include <algorithm>

namespace {
struct Dress {
    const char *ground, *frame;                     // families of `images`
    std::optional<Color> (*nameColor)(int quality); // of the same ladder
};
// Heroes climb a ladder of their own. A thing has one rank, in whatever frame it lies.
constexpr Dress Hero{"headback", "headborder", colors}, Item{"itemback", "itemboder", Scolors},
    Fragment{"debrisbg", "debrisboder", Scolors};

ItemInfo dressed(const Dress& dress, int quality, std::string name, std::string icon, std::string mark = "") {
    quality = std::max(quality, 1);
    return {.imgFrame = images(dress.frame, quality),
            .imgBg = images(dress.ground, quality),
            .imgIcon = std::move(icon),
            .imgDebris = std::move(mark),
            .strName = std::move(name),
            .color = dress.nameColor(quality)};
}

std::string picture(const char* folder, const std::string& file) {
    return std::string(Dir::Image) + folder + file;
}

// What has no row of its own.
std::optional<ItemInfo> pseudoItem(int id, ItemLook look) {
    struct Pseudo {
        int id;
        const char *icon, *name;
        int quality;
    };
    static constexpr const char* experience = "Interface/Quest/text_corpsexp_small.png";
    static constexpr Pseudo all[] = {
        {GoodsId_SuperCoin, "superIcon", "Zelvi币", 3}, {GoodsId_Stamina, "staminaIcon", "体力", 2},
        {GoodsId_ActorExp, experience, "战队经验", 3},  {GoodsId_Diamond, "diamondIcon", "钻石", 3},
        {GoodsId_Gold, "goldIcon", "金币", 5},          {GoodsId_CardExp, experience, "卡牌经验", 3},
    };
    const auto found =
        std::find_if(std::begin(all), std::end(all), [&](const Pseudo& it) { return it.id == id; });
    if (found == std::end(all)) return std::nullopt;
    const bool file = found->icon == experience;
    ItemInfo info = dressed(Item, found->quality, found->name, file ? found->icon : images(found->icon));
    if (id == GoodsId_CardExp && look != ItemLook::Box)
        info.imgIcon = picture("Item/", "item_vitadebris.png");
    info.resType = file ? ResType::File : ResType::Sheet;
    return info;
}

ItemInfo itemOfRow(const LeechdomRow& row) {
    const auto item = [&](const Dress& dress, const char* folder, const std::string& mark = "") {
        return dressed(dress, row.Quality, row.Name, picture(folder, row.ResourceId), mark);
    };
    switch (row.Type) {
    case GoodsType_Card:
        return item(Hero, "SmallCard/");
    case GoodsType_CardChip:
        return item(Item, "SmallCard/", images("prop_type_icon", 3));
    case GoodsType_EquipmentChip:
        return item(Fragment, "Equip/", images("prop_type_icon", 2));
    case GoodsType_MaterialChip:
        return item(Fragment, "Item/", images("prop_type_icon", 2));
    default:
        return item(Item, "Item/");
    }
}
} // namespace

std::optional<ItemInfo> ItemCell_GetInfo(int id, ItemLook look) {
    if (look == ItemLook::Portrait && isSoulStone(id)) id -= 1000; // the hero whose soul it is
    if (id >= 1 && id <= 1000) {
        const auto* hero = findRow<HeroRow>(id);
        if (!hero) return std::nullopt;
        return dressed(Hero, hero->StarLevel, hero->Name, picture("SmallCard/", hero->ImgSmallCard));
    }
    if (isItemEquip(id)) {
        const auto* equip = findRow<EquipmentRow>(id);
        if (!equip) return std::nullopt;
        return dressed(Item, equip->Quality, equip->Name, picture("Equip/", equip->ResourceId));
    }
    if (auto pseudo = pseudoItem(id, look)) return pseudo;
    const auto* row = findRow<LeechdomRow>(id);
    return row ? std::optional(itemOfRow(*row)) : std::nullopt;
}

void ItemCell_SetInfo(const NodePtr& cell, const ItemInfo& info) {
    const CellParts parts = CellParts::of(cell);
    if (parts.ground && !info.imgBg.empty()) parts.ground->setPicture(info.imgBg, ResType::Sheet);
    if (parts.frame && !info.imgFrame.empty()) parts.frame->setPicture(info.imgFrame, ResType::Sheet);
    setOrHide(parts.icon, info.imgIcon, info.resType);
    setOrHide(parts.mark, info.imgDebris);
    if (parts.name && info.color) parts.name->setColor(*info.color);
    writeToFit(parts.name, info.strName);
    writeCount(parts.count, info.num);
    if (parts.count) parts.count->setVisible(info.num != 0);
}

void ItemCell_Set(const NodePtr& cell, const ItemCount& item, ItemLook look) {
    auto info = ItemCell_GetInfo(item.id, look);
    if (!info) Log_PrintError("There is no item", item.id);
    ItemInfo shown = info.value_or(ItemInfo{});
    shown.num = info ? item.count : 0;
    ItemCell_SetInfo(cell, shown);
}

void ItemCell_WriteName(const NodePtr& label, int id) {
    const auto info = ItemCell_GetInfo(id);
    writeText(label, info ? info->strName : "");
    if (info && info->color) label->setColor(*info->color);
}
