// A hero's six equipment slots, and two buttons that fill all slots and strengthen all worn equipment. A
// layout includes them with
// { "type": "include", "file": "HeroUI/EquipSlots" }.
#pragma once
#include "engine/Node.h"
#include <string>
#include <vector>

void EquipSlots_Bind(const NodePtr& root); // makes the slots and buttons react to taps; call it once
void EquipSlots_Show(const NodePtr& root, int heroGuid);
void EquipSlots_Refresh();             // updates the slots shown last, if they still exist
void EquipSlots_Refresh(int heroGuid); // does so only if these slots belong to this hero
