// The box where the player sells what he has selected in his bag: a number of equal items, or one piece of
// equipment.
#pragma once
#include "game/Entity/Equip.h"

struct SkepItem;
// Sets what to sell: the piece of equipment if `sortType` is SortType_Equip, else the item. Call it before
// showing the box.
void ItemSell_SetCurItem(const SkepItem& item, const EquipRecord& piece, int sortType);
