// The bag: every item that the player owns but heroes and equipment.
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

// A fragment as one hero sees it.
struct EquipDebrisRow {
    int itemId = 0, num = 0;
    int quality = 0;  // of the piece that it makes
    int assemble = 0; // 1: that piece belongs to one of his sets
    int combine = 0;  // 1: there are enough of them
};

class SkepPart : public PlayerPart<EntityPartType_Skep> {
  public:
    void clearItemArray();
    void addToItemArray(const SkepItem& item);
    void updateItem(int itemId, int change); // one that the bag lacks is added
    void sortItemList(int sortType);         // the newest first; common items by their number

    SkepItem findItem(int itemId) const; // a copy; an empty record when there is none
    int getItemCount(int itemId) const;
    int getDebrisCount(int itemId) const;
    const SkepItem* getItemByIndex(int sortType, int place) const; // from 1
    int getCerternTypeItemTotalNum(int sortType) const;
    static const std::array<int, 3>& getTabPotionId();                                // of stamina
    std::vector<EquipDebrisRow> getEquipDebrisByType(int heroId, int slotType) const; // the best first

    void requestDebrisCombine(int itemId); // of what is made
    void requestUseItems(const std::vector<ItemCount>& items);
    void requestItemSell(int itemId, int count);
    void requestExpConvert();

  private:
    using List = std::vector<std::shared_ptr<SkepItem>>;
    const List& listOf(int sortType) const;
    // By SortType; each item is in the first one and perhaps in one more.
    std::array<List, SortType_Equip> lists;
};
