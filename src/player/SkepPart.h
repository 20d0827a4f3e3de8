// The player's bag: all items that he owns, except heroes and equipment.
#pragma once
#include "game/Goods.h"
#include "player/PlayerPart.h"
#include <array>
#include <memory>
#include <vector>

struct SkepItem {
    int itemId = 0, num = 0;
    int type = 0;              // GoodsType_...
    std::int64_t gainTime = 0; // when the player got the item, in seconds since 1970
};

enum { SortType_All = 1, SortType_Material, SortType_Debrites, SortType_CommonItem, SortType_Equip };

// Fragments from which a piece of equipment can be made, as a row in the list from which the player chooses
// what a hero wears.
struct EquipDebrisRow {
    int itemId = 0, num = 0;
    int quality = 0;  // of the piece made from the fragments
    int assemble = 0; // 1: the piece's set gives a bonus to the hero who is being equipped
    int combine = 0;  // 1: there are enough fragments for the piece
};

class SkepPart : public PlayerPart<EntityPartType_Skep> {
  public:
    void clearItemArray();
    void addToItemArray(const SkepItem& item);
    // Adds `change` to the number of this item in the bag. Adds the item itself if the bag lacks it.
    void updateItem(int itemId, int change);
    void sortItemList(int sortType); // newest first; SortType_CommonItem: highest id first

    SkepItem findItem(int itemId) const; // a copy; empty if the bag lacks the item
    int getItemCount(int itemId) const;
    int getDebrisCount(int itemId) const; // like getItemCount(), but 0 for items that aren't fragments
    // Returns an item by its position in the list of a SortType_*. The first item has the position 1. Null if
    // there is no item at this position.
    const SkepItem* getItemByIndex(int sortType, int place) const;
    int getCerternTypeItemTotalNum(int sortType) const;
    static const std::array<int, 3>& getTabPotionId(); // items that restore stamina
    // Returns the fragments of equipment for a slot type. Those for sets that give this hero a bonus come
    // first, then those of which there are enough to make the equipment, then those of the highest quality.
    std::vector<EquipDebrisRow> getEquipDebrisByType(int heroId, int slotType) const;

    void requestDebrisCombine(int itemId); // `itemId` is the item to make, not its fragment
    void requestUseItems(const std::vector<ItemCount>& items);
    void requestItemSell(int itemId, int count);
    void requestExpConvert();

  private:
    using List = std::vector<std::shared_ptr<SkepItem>>;
    const List& listOf(int sortType) const;
    // Lists of items by SortType_*: SortType_All has all items, each other list those of one kind.
    std::array<List, SortType_Equip> lists;
};
