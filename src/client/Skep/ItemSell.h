// Sells the bag's selected entry: a chosen number of an item, or one piece of equipment.
#pragma once
#include "game/Entity/Equip.h"

struct SkepItem;
// Call before showing the screen.
void ItemSell_SetCurItem(const SkepItem& item, const EquipRecord& piece, int sortType);
