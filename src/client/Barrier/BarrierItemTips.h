// A tooltip beside the touch that describes an item or a piece of equipment.
//   BarrierItemTips_OpensOn(cell, 2001);   when the cell is filled
//   list->onEvent([](auto&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });   in a list that scrolls
#pragma once
#include "engine/Widget.h"

void BarrierItemTips_OpensOn(const NodePtr& cell, int itemId); // `cell` must be a widget
void BarrierItemTips_SetData(Vec2 finger, int itemId);         // call before showing the tip
