// Sells the bag's current entry: so many of an item, or one piece of equipment.
#pragma once
#include "game/Entity/Equip.h"

struct SkepItem;
void ItemSell_SetCurItem(const SkepItem& item, const EquipRecord& piece, int sortType); // before it is shown
