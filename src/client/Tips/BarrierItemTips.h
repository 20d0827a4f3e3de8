// A tooltip that describes an item or a piece of equipment. It appears beside the finger.
// When filling a cell:
//   BarrierItemTips_OpenOnTouch(cell, 2001);
// If the cell is in a list that scrolls, hide the tooltip when the list moves:
//   list->onEvent([](auto&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });
#pragma once
#include "engine/Widget.h"

// Makes the tooltip open when the player touches the widget `cell`.
void BarrierItemTips_OpenOnTouch(const NodePtr& cell, int itemId);
// Sets the item that the tooltip describes, and the position of the finger. Call it before showing the
// tooltip.
void BarrierItemTips_SetData(Vec2 finger, int itemId);
