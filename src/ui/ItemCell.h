// Fills the cell of an item with its icon, frame, count and name. Some screens show items in another style:
// they pass their ItemLook.
//   { "type": "include", "name": "panel_prize", "file": "Common/ItemCell", "pos": [100, 80] }   in the layout
//   ItemCell_Set(find(root, "panel_prize"), {2001, 12});                                      in the code
// Common/ItemCell is 100 x 100, Common/ItemCellNamed has the name below it; "scale" 0.8 or 0.64 makes them
// smaller. Other layouts work as well, if CellParts.h knows the names of their nodes.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include "game/Goods.h"
#include <optional>
#include <string>

// How an item is shown. imgDebris is a small sign on fragments (the player collects them to make an item) and
// on souls (he collects them to summon a hero). Frame, background and this sign are pictures in loaded sprite
// sheets, or empty.
struct ItemInfo {
    int num = 0;
    std::string imgFrame = {}, imgBg = {}, imgIcon = {}, imgDebris = {}, strName = {};
    ResType resType = ResType::File; // of the icon
    std::optional<Color> color = {}; // of the name
};

// The styles in which items are shown. Each comment names the screens that use the style, then how it differs
// from Usual. The frame is the picture around the icon; a hero's soul is the item with which the player
// summons him.
enum class ItemLook {
    Usual,    // for stages, shops, gifts, mails, prizes
    Bag,      // for bag, summons, guards of the territory: souls have frames of their own
    Quest,    // for rewards of quests: fragments of items are framed like heroes
    Portrait, // for first recharge, growth fund: all are framed like heroes; a soul shows its hero
    Box       // for message boxes and the sign-in: all items are framed like heroes
};

// Returns pictures, name and colour of an item; no value if the id is unknown.
std::optional<ItemInfo> ItemCell_GetInfo(int id, ItemLook look = ItemLook::Usual);

// Shows an item and its count in the cell. Doesn't write a count of 0. Empties the cell and logs an error if
// the id is unknown.
void ItemCell_Set(const NodePtr& cell, const ItemCount& item, ItemLook look = ItemLook::Usual);
// Fills the cell with these pictures and texts. Also works for things that have no item id.
void ItemCell_SetInfo(const NodePtr& cell, const ItemInfo& info);

// Writes the item's name in the colour of its quality, on a label outside the cell.
void ItemCell_WriteName(const NodePtr& label, int id, ItemLook look = ItemLook::Usual);
