// How an item looks in its cell. The same item is dressed differently in different places: say where it stands.
//   { "type": "include", "name": "panel_prize", "file": "Common/ItemCell", "pos": [100, 80] }     in the layout
//   ItemCell_Set(find(root, "panel_prize"), {2001, 12});                                        in the code
// Common/ItemCell is 100 x 100, Common/ItemCellNamed has the name below it; "scale" 0.8 or 0.64 makes them smaller.
// Cells with nodes of other names are dressed as well: CellParts.h.
#pragma once
#include "engine/Node.h"
#include "ui/Global.h"

enum class ItemLook {
    Usual,    // stages, goods, gifts, mails, prizes
    Bag,      // bag, sale, composing, summons, guardians: souls have a frame of their own
    Quest,    // what quests pay: fragments lie in the frames of heroes
    Portrait, // first recharge, growth fund: everything does, and a soul shows its hero
    Box       // message boxes and the sign-in
};

std::optional<ItemInfo> ItemCell_GetInfo(int id, ItemLook look = ItemLook::Usual); // nothing: no such item

// A count of 0 is not written. What has no row is logged and shows an empty cell.
void ItemCell_Set(const NodePtr& cell, const ItemCount& item, ItemLook look = ItemLook::Usual);
void ItemCell_SetInfo(const NodePtr& cell, const ItemInfo& info); // for what is no item at all

// In the rank's colour, for where it stands away from its cell.
void ItemCell_WriteName(const NodePtr& label, int id, ItemLook look = ItemLook::Usual);
