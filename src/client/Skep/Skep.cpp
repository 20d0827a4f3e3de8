#include "client/Skep/Skep.h"
#include "client/Home/MoneyShare.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/ItemSell.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "engine/Theme.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/AnimeGridView.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"

AccountState<SkepState> Skep;

namespace {
constexpr std::pair<const char*, int> tabs[] = {{"all", SortType_All},
                                                {"material", SortType_Material},
                                                {"debris", SortType_Debrites},
                                                {"common", SortType_CommonItem},
                                                {"equip", SortType_Equip}};
constexpr int cellsPerLine = 4;

struct Widgets {
    NodePtr root, detail, cell, emptyHint;
    std::shared_ptr<Label> name, level, amount, info, extras, description, price;
    std::shared_ptr<Image> slot;
    WidgetPtr sell, use, compose;
    AnimeGridView grid;
    int entries = 0; // number of items or pieces of equipment in the grid
    bool playsOpening = false;
};
ScreenLayer<Widgets> layer;

bool isEquip() { return Skep->mCurType == SortType_Equip; }
std::int64_t currentKey() { return isEquip() ? Skep->mCurEquip.guid : Skep->mCurItem.itemId; }

void use() {
    // If another item was selected while the finger was down, the tap was meant for the old one.
    if (!Director::get().touches().acceptsTouchAt(layer->use->touchPosition())) return;
    if (Skep->mCurItem.itemId) getHero()->getSkepPart()->requestUseItems({{Skep->mCurItem.itemId, 1}});
}

void sell() {
    if (isEquip() && Skep->mCurEquip.belongTo != 0) return StringEffecf_FloatWord(4176);
    ItemSell_SetCurItem(Skep->mCurItem, Skep->mCurEquip, Skep->mCurType);
    UIManager_Show("ItemSell");
}

void compose() {
    ItemCompose_SetCurItem(Skep->mCurItem.itemId, 0, 0);
    UIManager_Show("ItemCompose");
}

// --- The grid of items

bool canBeMade(const SkepItem& item) {
    const auto* row = findRow<LeechdomRow>(item.itemId);
    const int need = row ? Recipe_Fragments(row->TargetItemId) : 0;
    return item.type == GoodsType_EquipmentChip && need > 0 && item.num >= need;
}

void showCount(const NodePtr& cell, const SkepItem& item) {
    writeCount(find(cell, "text_count"), item.num);
    find(cell, "text_count")->setVisible(item.num > 1);
    find(cell, "image_canmake")->setVisible(canBeMade(item));
}

void showDetail();

// Selects an item or a piece of equipment, without rebuilding the grid.
void Skep_OnTouchCerternItem(std::int64_t key) {
    if (key == currentKey()) return Log_PrintInfo(isEquip() ? "same equip" : "same item");
    const auto player = getHero();
    if (isEquip()) {
        const EquipRecord* piece = player->getEquipPart()->getEquipInfoByGuid(key);
        Skep->mCurEquip = piece ? *piece : EquipRecord{};
    } else {
        Skep->mCurItem = player->getSkepPart()->findItem(static_cast<int>(key));
    }
    for (const AnimeCell& cell : layer->grid.cells())
        find(cell.csbNode, "image_chosen")->setVisible(cell.touchPanel->values["key"].toInt() == key);
    showDetail();
}

void Skep_SetItemListInfo(const AnimeCell& cell, int index) {
    const auto player = getHero();
    const NodePtr& node = cell.csbNode;
    std::int64_t key = 0;
    int level = 0;
    bool worn = false;
    if (isEquip()) {
        const EquipRecord* piece = player->getEquipPart()->getEquipForIndex(index + 1);
        if (!piece) return;
        if (!findRow<EquipmentRow>(piece->resId))
            return Log_PrintInfo("Warning!g_cfg_equipment is nil,equipId=", piece->resId);
        ItemCell_Set(find(node, "panel_item"), {piece->resId, 0}, ItemLook::Bag);
        key = piece->guid;
        level = piece->level;
        worn = piece->belongTo > 0;
        find(node, "image_canmake")->setVisible(false);
    } else {
        const SkepItem* item = player->getSkepPart()->getItemByIndex(Skep->mCurType, index + 1);
        if (!item) return;
        if (!findRow<LeechdomRow>(item->itemId))
            return Log_PrintInfo("Warning!g_cfg_leechdom is nil,itemId=", item->itemId);
        ItemCell_Set(find(node, "panel_item"), {item->itemId, item->num}, ItemLook::Bag);
        showCount(node, *item);
        key = item->itemId;
    }
    find<Label>(node, "text_lv")->setText("lv." + std::to_string(level));
    find(node, "text_lv")->setVisible(level > 0);
    find(node, "panel_worn")->setVisible(worn);
    find(node, "image_chosen")->setVisible(key == currentKey());
    cell.touchPanel->values["key"] = Value(key);
    onClick(cell.touchPanel, [key] { Skep_OnTouchCerternItem(key); });
}

// --- The selected item or piece of equipment

void showButtons(bool canCompose, bool canUse) {
    layer->compose->setVisible(canCompose && !canUse);
    layer->use->setVisible(canUse);
    constexpr double left = 82, right = 234;
    layer->sell->setX(canCompose || canUse ? left : right);
}

void describePiece(const EquipmentRow& row) {
    constexpr int charactersPerLine = 13;
    layer->description->setText(wrapText(row.Desc, charactersPerLine));
    layer->slot->setPicture("Equip/bg_equip_describe_" + std::to_string(row.Type));
}

void Skep_ShowEquipLeftPart() {
    const EquipRecord& piece = Skep->mCurEquip;
    const auto* row = findRow<EquipmentRow>(piece.resId);
    if (!row) return;
    ItemCell_Set(layer->cell, {piece.resId, 0}, ItemLook::Bag);
    ItemCell_WriteName(layer->name, piece.resId);
    layer->level->setText("lv." + std::to_string(piece.level));
    layer->level->setVisible(piece.level > 0);
    std::string stats, extras;
    for (const EquipStat& stat : Equip_GetStats(piece.resId))
        stats += StringEffect_GetText(stat.strId) + " +" + std::to_string(stat.at(piece.level));
    for (const auto& attr : piece.attrs)
        if (const CfgRow* effect = GetEntry(cfg_effect, attr.index))
            extras += (extras.empty() ? "" : "\n") + effect->getText("Name");
    layer->amount->setText(stats);
    layer->extras->setText(piece.attrs.empty() ? "无" : extras);
    layer->extras->setTextColor(Theme_Color(piece.attrs.empty() ? "parchment" : "good"));
    layer->price->setText(std::to_string(Equip_SellPrice(piece)));
    describePiece(*row);
    showButtons(false, false);
}

void Skep_ShowItemLeftPart() {
    const SkepItem& item = Skep->mCurItem;
    const auto* row = findRow<LeechdomRow>(item.itemId);
    if (!row) return;
    ItemCell_Set(layer->cell, {item.itemId, 0}, ItemLook::Bag);
    ItemCell_WriteName(layer->name, item.itemId, ItemLook::Bag);
    const auto* piece =
        item.type == GoodsType_EquipmentChip ? findRow<EquipmentRow>(row->TargetItemId) : nullptr;
    const int need = piece ? Recipe_Fragments(piece->Id) : 0;
    const std::string owned = "数量 " + std::to_string(item.num);
    layer->amount->setText(!piece ? owned : need > 0 ? owned + "/" + std::to_string(need) : "");
    constexpr int charactersPerLine = 11;
    layer->info->setText(wrapText(row->Desc, charactersPerLine));
    layer->level->setVisible(false);
    layer->slot->setVisible(piece);
    layer->description->setVisible(piece);
    if (piece) describePiece(*piece);
    layer->price->setText(std::to_string(row->Price));
    const bool material = row->Type == GoodsType_MaterialChip || row->Type == GoodsType_Material ||
                          row->Type == GoodsType_EquipmentChip;
    showButtons(material && (!Recipe_Materials(item.itemId).empty() || row->TargetItemId > 0),
                row->UseType != 1);
}

void showDetail() {
    const bool hasEntry = currentKey() != 0;
    layer->detail->setVisible(hasEntry);
    layer->emptyHint->setVisible(!hasEntry);
    layer->info->setVisible(!isEquip());
    layer->slot->setVisible(isEquip());
    layer->description->setVisible(isEquip());
    find(layer->detail, "panel_extras")->setVisible(isEquip());
    if (hasEntry) isEquip() ? Skep_ShowEquipLeftPart() : Skep_ShowItemLeftPart();
}

int countEntries() {
    const auto player = getHero();
    return isEquip() ? player->getEquipPart()->getEquipCount()
                     : player->getSkepPart()->getCerternTypeItemTotalNum(Skep->mCurType);
}

void Skep_SetButtonTexture() {
    for (const auto& [name, type] : tabs) {
        find(layer->root, std::string("button_") + name)->setVisible(type != Skep->mCurType);
        find(layer->root, std::string("button_") + name + "_on")->setVisible(type == Skep->mCurType);
    }
}

NodePtr Skep_Load() {
    return layer.load("Skep/Skep", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.detail = find(root, "panel_detail");
        ui.emptyHint = find(root, "panel_empty");
        ui.cell = find(ui.detail, "panel_item");
        ui.name = find<Label>(ui.detail, "text_name");
        ui.level = find<Label>(ui.detail, "text_level");
        ui.amount = find<Label>(ui.detail, "text_amount");
        ui.info = find<Label>(ui.detail, "text_info");
        ui.extras = find<Label>(ui.detail, "text_extras");
        ui.description = find<Label>(ui.detail, "text_description");
        ui.price = find<Label>(ui.detail, "text_price");
        ui.slot = find<Image>(ui.detail, "image_slot");
        ui.sell = onClick(root, "button_sell", sell);
        ui.use = onClick(root, "button_use", use);
        ui.compose = onClick(root, "button_compose", compose);
        onClick(root, "button_back", [] { UIManager_Hide("Skep"); });
        for (const auto& [name, type] : tabs)
            onClick(root, std::string("button_") + name, [type = type] {
                Skep_InitCurItem(type);
                Skep_CerternItemShow();
            });
        ui.grid.create({.uiScrollView = find<ScrollView>(root, "scv_items"),
                        .touchPanel = find<Widget>(root, "panel_cell"),
                        .csbName = "Skep/Item",
                        .setDataCallback = Skep_SetItemListInfo,
                        .speed = 2,
                        .isOrder = true,
                        .isSingle = true});
        MoneyShare_Create("Skep", root);
    });
}

void Skep_Show() {
    MoneyShare_SetData("Skep");
    for (const char* box : {"ItemSell", "ItemCompose"}) UIManager_LoadLayer(box);
    layer->playsOpening = true;
    Skep_InitCurItem(SortType_All);
    Skep_CerternItemShow();
}

void Skep_Hide() {
    if (layer) layer->grid.removeAllChild();
}
} // namespace

void Skep_InitCurItem(int sortType) {
    const auto player = getHero();
    Skep->mCurItem = {};
    Skep->mCurEquip = {};
    if (sortType == SortType_Equip) {
        player->getEquipPart()->sortEquiList(EquipType_All);
        if (const EquipRecord* first = player->getEquipPart()->getEquipForIndex(1)) Skep->mCurEquip = *first;
    } else if (const SkepItem* first = player->getSkepPart()->getItemByIndex(sortType, 1)) {
        Skep->mCurItem = *first;
    }
    Skep->mCurType = sortType;
}

void Skep_CerternItemShow() {
    if (!layer) return;
    Skep_SetButtonTexture();
    showDetail();
    if (std::exchange(layer->playsOpening, false)) playOpening(*layer.player(), 1.5);
    layer->entries = countEntries();
    layer->grid.reloadList(cellsPerLine, layer->entries);
}

static void Skep_UpdateItemNum(const SkepItem& item) {
    if (!layer) return;
    showDetail();
    for (const AnimeCell& cell : layer->grid.cells())
        if (cell.touchPanel->values["key"].toInt() == item.itemId) showCount(cell.csbNode, item);
}

void Skep_ItemUsed(int itemId, int count) {
    if (isEquip()) return;
    SkepItem left = getHero()->getSkepPart()->findItem(itemId);
    if (itemId == Skep->mCurItem.itemId) {
        Skep->mCurItem.num -= count;
        left = Skep->mCurItem;
        if (left.num <= 0) {
            Skep_InitCurItem(Skep->mCurType);
            // Another item is selected now: ignores further quick taps on the use button, which were meant
            // for the old one.
            Director::get().touches().ignoreQuickTapsThatCost();
        }
    }
    if (left.num <= 0)
        return Skep_CerternItemShow(); // rebuilds the grid, because the item's cell must disappear
    Skep_UpdateItemNum(left);
}

void Skep_Reread() {
    const auto player = getHero();
    // After a reconnect the pieces are in the server's order.
    if (isEquip()) player->getEquipPart()->sortEquiList(EquipType_All);
    const EquipRecord* piece = player->getEquipPart()->getEquipInfoByGuid(Skep->mCurEquip.guid);
    Skep->mCurItem = player->getSkepPart()->findItem(Skep->mCurItem.itemId);
    Skep->mCurEquip = piece ? *piece : EquipRecord{};
    if (currentKey() == 0) Skep_InitCurItem(Skep->mCurType);
    if (!layer || countEntries() != layer->entries) return Skep_CerternItemShow();
    showDetail();
    layer->grid.reloadData(); // keeps the scroll position
}

extern const ScreenCode Screen_Skep{.load = Skep_Load, .show = Skep_Show, .hide = Skep_Hide};
