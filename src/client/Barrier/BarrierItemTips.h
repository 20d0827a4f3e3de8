// A tooltip that describes an item or a piece of equipment. It appears beside the finger.
// When filling a cell:
//   BarrierItemTips_OpensOn(cell, 2001);
// If the cell is in a list that scrolls, hide the tooltip when the list moves:
//   list->onEvent([](auto&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });
#pragma once
#include "engine/Widget.h"

void BarrierItemTips_OpensOn(const NodePtr& cell, int itemId); // a touch of the widget `cell` opens it
void BarrierItemTips_SetData(Vec2 finger, int itemId);         // call before showing the tooltip
