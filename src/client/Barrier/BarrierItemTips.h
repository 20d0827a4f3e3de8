// What an item or a piece of equipment is, beside the finger that lies on it.
//   BarrierItemTips_OpensOn(cell, 2001);                          when the cell is filled
//   list->onEvent([](auto&, ViewEvent) { UIManager_Hide("BarrierItemTips"); });   where it can be scrolled away
#pragma once
#include "engine/Widget.h"

void BarrierItemTips_OpensOn(const NodePtr& cell, int itemId); // a widget, as those of Common/ItemCell
void BarrierItemTips_SetData(Vec2 finger, int itemId);         // before it is shown
