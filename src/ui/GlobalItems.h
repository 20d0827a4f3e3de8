// What many screens need to know about items: their type, whether they belong to a set, how message boxes show
// them, and which of them stands for a reward.
#pragma once
#include "game/Goods.h"
#include "ui/ItemCell.h"
#include <optional>
#include <vector>

int Global_GetItemType(int id); // returns a GoodsType_...
// Returns true if this piece of equipment belongs to a set that gives the hero a bonus.
bool Global_IsAssemble(int heroId, int itemId);
// Returns the first item of each of these rewards (rows of cfg_giftreward); an empty list if one of the ids
// is unknown.
std::vector<ItemCount> getItemIdsByRewardIds(const std::vector<int>& rewardIds);
// Returns for each item how a message box shows it (for other screens see ItemCell.h): no value if the item's
// count is 0 or less, and an empty ItemInfo if its id is unknown.
std::vector<std::optional<ItemInfo>> Global_GetItemInfo(const std::vector<ItemCount>& items);
