// Fills the cell of an item. An item looks different on different screens: pass the ItemLook of the screen.
//   { "type": "include", "name": "panel_prize", "file": "Common/ItemCell", "pos": [100, 80] }     in the layout
//   ItemCell_Set(find(root, "panel_prize"), {2001, 12});                                        in the code
// Common/ItemCell is 100 x 100, Common/ItemCellNamed has the name below it; "scale" 0.8 or 0.64 makes them
// smaller. Cells whose nodes have other names work as well: CellParts.h.
#pragma once
#include "engine/Node.h"
#include "ui/Global.h"

// The screens that use each look, and what is special about it.
enum class ItemLook {
    Usual,    // stages, shops, gifts, mails, prizes
    Bag,      // bag, sale, composing, summons, guardians: souls have a frame of their own
    Quest,    // rewards of quests: fragments have the frames of heroes
    Portrait, // first recharge, growth fund: all items have the frames of heroes, and a soul shows its hero
    Box       // message boxes and the sign-in
};

std::optional<ItemInfo> ItemCell_GetInfo(int id, ItemLook look = ItemLook::Usual); // nothing if id is unknown

// A count of 0 is not written. An unknown id is logged and gives an empty cell.
void ItemCell_Set(const NodePtr& cell, const ItemCount& item, ItemLook look = ItemLook::Usual);
void ItemCell_SetInfo(const NodePtr& cell, const ItemInfo& info); // for things that are not items

// Writes the item's name in the colour of its quality, on a label outside the cell.
void ItemCell_WriteName(const NodePtr& label, int id, ItemLook look = ItemLook::Usual);
