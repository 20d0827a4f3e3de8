#include "ui/ItemCell.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "game/Goods.h"
#include "game/Scp/Rows.h"
#include "ui/CellParts.h"
#include "ui/Global.h"
#include "ui/LabelText.h"
#include "ui/PicturesAndColors.h"
#include <algorithm>

namespace {
// How one kind of item is shown: background, frame and name colour depend on its quality.
struct ItemStyle {
    // Names of picture series: images(frame, 3) returns the frame for quality 3.
    const char *ground, *frame;
    // The function that returns the colour of the name: colors(), whose colours are those of heroes, or
    // Scolors() with those of items.
    std::optional<Color> (*nameColor)(int quality);
};
constexpr ItemStyle Hero{"headback", "headborder", colors}, Item{"itemback", "itemboder", Scolors},
    Fragment{"debrisbg", "debrisboder", Scolors}, Soul{"soulbg", "soulboder", Scolors};
// Items in message boxes and in the sign-in have the frames of heroes, but the name colours of items. So
// frame and name differ in colour: at quality 2 the frame is blue and the name green.
constexpr ItemStyle Boxed{"headback", "headborder", Scolors};

struct Looks {
    ItemLook look;
    ItemStyle hero, soul, equipment, fragment, other;
};
constexpr Looks allLooks[] = {
    {ItemLook::Usual, Hero, Hero, Item, Fragment, Item}, {ItemLook::Bag, Hero, Soul, Item, Fragment, Item},
    {ItemLook::Quest, Hero, Hero, Item, Hero, Item},     {ItemLook::Portrait, Hero, Hero, Hero, Hero, Hero},
    {ItemLook::Box, Hero, Hero, Boxed, Boxed, Boxed},
};

const Looks& looksOf(ItemLook look) {
    for (const Looks& row : allLooks)
        if (row.look == look) return row;
    return allLooks[0];
}

ItemInfo makeInfo(const ItemStyle& style, int quality, std::string name, std::string icon,
                  std::string mark = "") {
    quality = std::max(quality, 1);
    return {.imgFrame = images(style.frame, quality),
            .imgBg = images(style.ground, quality),
            .imgIcon = std::move(icon),
            .imgDebris = std::move(mark),
            .strName = std::move(name),
            .color = style.nameColor(quality)};
}

std::string picture(const char* folder, const std::string& file) {
    return std::string(Dir::Image) + folder + file;
}

// Returns how to show a currency or experience, which have no row in a table of items; no value for other
// ids. In message boxes all of them have the frame of quality 2.
std::optional<ItemInfo> pseudoItem(int id, ItemLook look) {
    struct Pseudo {
        int id;
        const char *icon, *name;
        int quality;
        std::optional<Color> (*boxNameColor)(int quality);
    };
    static constexpr const char* experience = "Interface/Quest/text_corpsexp_small.png";
    static constexpr Pseudo all[] = {
        {GoodsId_SuperCoin, "honorIcon", "Zelvi币", 3, colors},
        {GoodsId_Stamina, "staminaIcon", "体力", 2, Scolors},
        {GoodsId_ActorExp, experience, "战队经验", 3, Scolors},
        {GoodsId_Diamond, "diamondIcon", "钻石", 3, Scolors},
        {GoodsId_Gold, "goldIcon", "金币", 5, Scolors},
        {GoodsId_CardExp, experience, "卡牌经验", 3, colors},
    };
    const auto found =
        std::find_if(std::begin(all), std::end(all), [&](const Pseudo& item) { return item.id == id; });
    if (found == std::end(all)) return std::nullopt;
    ItemStyle style = looksOf(look).other;
    if (look == ItemLook::Box) style.nameColor = found->boxNameColor;
    const bool isFile = found->icon == experience;
    ItemInfo info = makeInfo(style, look == ItemLook::Box ? 2 : found->quality, found->name,
                             isFile ? found->icon : images(found->icon));
    if (id == GoodsId_CardExp && look != ItemLook::Box)
        info.imgIcon = picture("Item/", "item_vitadebris.png");
    info.resType = isFile ? ResType::File : ResType::Sheet;
    return info;
}

ItemInfo itemOfRow(const LeechdomRow& row, const Looks& looks) {
    const auto item = [&](const ItemStyle& style, const char* folder, const std::string& mark = "") {
        return makeInfo(style, row.Quality, row.Name, picture(folder, row.ResourceId), mark);
    };
    switch (row.Type) {
    case GoodsType_Card:
        return item(looks.hero, "SmallCard/");
    case GoodsType_CardChip:
        return item(looks.soul, "SmallCard/", images("prop_type_icon", 3));
    case GoodsType_EquipmentChip:
        return item(looks.fragment, "Equip/", images("prop_type_icon", 2));
    case GoodsType_MaterialChip:
        return item(looks.fragment, "Item/", images("prop_type_icon", 2));
    default:
        return item(looks.other, "Item/");
    }
}
} // namespace

std::optional<ItemInfo> ItemCell_GetInfo(int id, ItemLook look) {
    const Looks& looks = looksOf(look);
    if (look == ItemLook::Portrait && isSoulStone(id)) id = heroOfSoul(id);
    if (isHeroOrMonster(id)) {
        const auto* hero = findRow<HeroRow>(id);
        if (!hero) return std::nullopt;
        return makeInfo(looks.hero, hero->StarLevel, hero->Name, picture("SmallCard/", hero->ImgSmallCard));
    }
    if (isItemEquip(id)) {
        const auto* equip = findRow<EquipmentRow>(id);
        if (!equip) return std::nullopt;
        return makeInfo(looks.equipment, equip->Quality, equip->Name, picture("Equip/", equip->ResourceId));
    }
    if (auto pseudo = pseudoItem(id, look)) return pseudo;
    const auto* row = findRow<LeechdomRow>(id);
    return row ? std::optional(itemOfRow(*row, looks)) : std::nullopt;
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

void ItemCell_WriteName(const NodePtr& label, int id, ItemLook look) {
    const auto info = ItemCell_GetInfo(id, look);
    writeText(label, info ? info->strName : "");
    if (info && info->color) label->setColor(*info->color);
}
