/*
 * Keeps the player's items in lists by sort type, answers queries about them and sends the item
 * requests. An item is one shared object in the full list and, if its type has one, in a special
 * list, so a count changed by updateItem() shows in both. New items go to the end of their lists
 * until sortItemList() is called. To load a new set, call clearItemArray() first, because
 * addToItemArray() doesn't look for duplicates.
 */
#include "player/SkepPart.h"
#include "core/Scheduler.h"
#include "game/Goods.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "player/Net.h"
#include "ui/GlobalItems.h"
#include <algorithm>
#include <tuple>

static int sortTypeOf(int goodsType) {
    switch (goodsType) {
    case GoodsType_Material:
        return SortType_Material;
    case GoodsType_CardChip:
    case GoodsType_EquipmentChip:
    case GoodsType_MaterialChip:
        return SortType_Debrites;
    case GoodsType_Goods:
        return SortType_CommonItem;
    default:
        return SortType_All;
    }
}

void SkepPart::clearItemArray() { lists = {}; }

void SkepPart::addToItemArray(const SkepItem& item) {
    const auto stored = std::make_shared<SkepItem>(item);
    lists[SortType_All].push_back(stored);
    // SortType_All here means that the type has no list of its own; without this check such an
    // item would be in the full list twice.
    if (const int listType = sortTypeOf(item.type); listType != SortType_All)
        lists[listType].push_back(stored);
}

void SkepPart::sortItemList(int sortType) {
    if (sortType < SortType_All || sortType >= SortType_Equip) return;
    // Common items are sorted by descending id, the other lists by newest first. Equal items keep
    // their order, and the other lists are not affected.
    std::ranges::stable_sort(lists[sortType], std::greater(), [=](const auto& item) {
        return sortType == SortType_CommonItem ? std::int64_t{item->itemId} : item->gainTime;
    });
}

void SkepPart::updateItem(int itemId, int change) {
    // The row supplies the type that chooses the list, so an id without a row is ignored.
    const auto* row = findRow<LeechdomRow>(itemId);
    if (!row) return;
    const List& all = listOf(SortType_All);
    const auto found = std::ranges::find(all, itemId, &SkepItem::itemId);
    // A new item starts with `change` as its count and the present time. One already held only has
    // `change` added: 5 and -2 give 3.
    if (found == all.end())
        addToItemArray({itemId, change, row->Type, TimerHandler.scheduler->clocks().wall()});
    else
        (*found)->num += change;
}

const SkepPart::List& SkepPart::listOf(int sortType) const {
    static const List none;
    return sortType >= SortType_All && sortType < SortType_Equip ? lists[sortType] : none;
}

SkepItem SkepPart::findItem(int itemId) const {
    const List& all = listOf(SortType_All);
    const auto found = std::ranges::find(all, itemId, &SkepItem::itemId);
    // Returns a copy, so changing it doesn't change the lists.
    return found == all.end() ? SkepItem{} : **found;
}

int SkepPart::getItemCount(int itemId) const { return findItem(itemId).num; }

int SkepPart::getDebrisCount(int itemId) const {
    // Searches the fragments only, so an item of another type gives 0 even if getItemCount() finds
    // it.
    const List& all = listOf(SortType_Debrites);
    const auto found = std::ranges::find(all, itemId, &SkepItem::itemId);
    return found == all.end() ? 0 : (*found)->num;
}

const SkepItem* SkepPart::getItemByIndex(int sortType, int place) const {
    const List& list = listOf(sortType);
    // Places count from 1: place 1 is element 0, and place 0 gives null. The lists own the item,
    // so don't keep the pointer after clearItemArray().
    return place >= 1 && place <= static_cast<int>(list.size()) ? list[place - 1].get() : nullptr;
}

int SkepPart::getCerternTypeItemTotalNum(int sortType) const {
    // Counts entries, not pieces: two entries with 5 and 7 pieces give 2.
    return static_cast<int>(listOf(sortType).size());
}

const std::array<int, 3>& SkepPart::getTabPotionId() {
    static constexpr std::array potions = {2008, 2009, 2010};
    return potions;
}

std::vector<EquipDebrisRow> SkepPart::getEquipDebrisByType(int heroId, int slotType) const {
    std::vector<EquipDebrisRow> rows;
    for (const auto& item : listOf(SortType_Debrites)) {
        const auto* row = findRow<LeechdomRow>(item->itemId);
        // The fragment's row names the equipment it becomes. `piece` stays null if either row is
        // missing, and the test below checks that before it reads Type.
        const auto* piece = row ? findRow<EquipmentRow>(row->TargetItemId) : nullptr;
        if (item->type != GoodsType_EquipmentChip || !piece || piece->Type != slotType) continue;
        const int need = Recipe_Fragments(piece->Id);
        // A need of 0 would be met by any number of fragments, so such equipment is left out.
        if (need == 0) continue;
        rows.push_back({item->itemId, item->num, piece->Quality, Global_IsAssemble(heroId, piece->Id),
                        item->num >= need});
    }
    // Tuples compare from left to right, and true comes before false. With equal flags, quality 3
    // with 5 fragments precedes quality 2 with 50.
    std::ranges::stable_sort(rows, std::greater(), [](const EquipDebrisRow& row) {
        return std::tuple(row.assemble, row.combine, row.quality, row.num);
    });
    return rows;
}

void SkepPart::requestDebrisCombine(int itemId) {
    Net_Send(LgcOBuff_New(MsgId_Item_Combine).outputInt(itemId));
}

void SkepPart::requestUseItems(const std::vector<ItemCount>& items) {
    CLgcOBuff message = LgcOBuff_New(MsgId_Item_UseItem);
    // The number of items goes first, then an id and a count for each: two items make five values.
    message.outputInt(static_cast<int>(items.size()));
    for (const ItemCount& item : items) message.outputUInt(item.id).outputInt(item.count);
    Net_Send(message);
}

void SkepPart::requestItemSell(int itemId, int count) {
    Net_Ask(LgcOBuff_New(MsgId_Item_Sell).outputInt(itemId).outputInt(count));
}
void SkepPart::requestExpConvert() { Net_Send(LgcOBuff_New(MsgId_Lgc_ExpConvert)); }
