#include "client/Player/SkepPart.h"
#include "client/Net/Net.h"
#include <algorithm>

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
    const auto kept = std::make_shared<SkepItem>(item);
    lists[SortType_All].push_back(kept);
    if (const int own = sortTypeOf(item.type); own != SortType_All)
        lists[static_cast<std::size_t>(own)].push_back(kept);
}

void SkepPart::sortItemList(int sortType) {
    if (sortType < SortType_All || sortType >= SortType_Equip) return;
    std::ranges::stable_sort(
        lists[static_cast<std::size_t>(sortType)], std::greater(), [=](const auto& item) {
            return sortType == SortType_CommonItem ? std::int64_t{item->itemId} : item->gainTime;
        });
}

SkepItem SkepPart::findItem(int itemId) const {
    for (const auto& item : lists[SortType_All])
        if (item->itemId == itemId) return *item;
    return {};
}

int SkepPart::getItemCount(int itemId) const { return findItem(itemId).num; }

void SkepPart::requestUseItems(const std::vector<ItemCount>& items) {
    CLgcOBuff message = LgcOBuff_New(MsgId_Item_UseItem);
    message.outputInt(static_cast<int>(items.size()));
    for (const ItemCount& item : items) message.outputUInt(item.id).outputInt(item.count);
    Net_Send(message);
}
