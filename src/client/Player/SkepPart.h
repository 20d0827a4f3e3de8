// The bag: every item that the player owns but heroes and equipment.
#pragma once
#include "client/Player/PlayerPart.h"
#include "game/Goods.h"
#include <array>

struct SkepItem {
    int itemId = 0, num = 0;
    int type = 0;              // GoodsType_...
    std::int64_t gainTime = 0; // seconds
};

enum { SortType_All = 1, SortType_Material, SortType_Debrites, SortType_CommonItem, SortType_Equip };

class SkepPart : public PlayerPart<EntityPartType_Skep> {
  public:
    void clearItemArray();
    void addToItemArray(const SkepItem& item);
    void sortItemList(int sortType); // the newest first; common items by their number
    int getItemCount(int itemId) const;
    SkepItem findItem(int itemId) const; // an empty one when there is none
    static constexpr std::array<int, 3> getTabPotionId() { return {2008, 2009, 2010}; } // that give stamina

    void requestUseItems(const std::vector<ItemCount>& items);

  private:
    using List = std::vector<std::shared_ptr<SkepItem>>;
    std::array<List, SortType_Equip>
        lists; // by SortType; each item is in the first one and perhaps in one more
};
