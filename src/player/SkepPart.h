// The bag: all items that the player owns, except heroes and equipment.
#pragma once
#include "game/Goods.h"
#include "player/PlayerPart.h"
#include <array>
#include <memory>
#include <vector>

struct SkepItem {
    int itemId = 0, num = 0;
    int type = 0;              // GoodsType_...
    std::int64_t gainTime = 0; // seconds
};

enum { SortType_All = 1, SortType_Material, SortType_Debrites, SortType_CommonItem, SortType_Equip };

// An equipment fragment in the list from which a hero is equipped.
struct EquipDebrisRow {
    int itemId = 0, num = 0;
    int quality = 0;  // of the piece made from the fragments
    int assemble = 0; // 1: the piece is part of one of the hero's sets
    int combine = 0;  // 1: there are enough fragments for the piece
};

class SkepPart : public PlayerPart<EntityPartType_Skep> {
  public:
    void clearItemArray();
    void addToItemArray(const SkepItem& item);
    void updateItem(int itemId, int change); // adds the item if the bag lacks it
    void sortItemList(int sortType);         // newest first; common items by id, highest first

    SkepItem findItem(int itemId) const; // a copy; empty if the bag lacks the item
    int getItemCount(int itemId) const;
    int getDebrisCount(int itemId) const;
    const SkepItem* getItemByIndex(int sortType, int place) const; // `place` from 1
    int getCerternTypeItemTotalNum(int sortType) const;
    static const std::array<int, 3>& getTabPotionId(); // items that restore stamina
    std::vector<EquipDebrisRow> getEquipDebrisByType(int heroId, int slotType) const; // best first

    void requestDebrisCombine(int itemId); // id of the item to make, not of its fragment
    void requestUseItems(const std::vector<ItemCount>& items);
    void requestItemSell(int itemId, int count);
    void requestExpConvert();

  private:
    using List = std::vector<std::shared_ptr<SkepItem>>;
    const List& listOf(int sortType) const;
    // By SortType_*. Each item is in SortType_All, and in the list for its type if there is one.
    std::array<List, SortType_Equip> lists;
};
