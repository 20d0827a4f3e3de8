// A hero's six equipment slots, and two buttons that fill all slots and strengthen all worn equipment.
// A layout includes them with { "type": "include", "file": "HeroUI/EquipSlots" }.
#pragma once
#include "engine/Node.h"
#include <string>
#include <vector>

void EquipSlots_Bind(const NodePtr& root); // lets the player tap the slots; call once, when the screen loads
void EquipSlots_Show(const NodePtr& root, int heroGuid);
void EquipSlots_Refresh();             // updates the slots shown last, if they still exist
void EquipSlots_Refresh(int heroGuid); // updates them only if they show this hero
