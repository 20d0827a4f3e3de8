// The six places of a hero's equipment with their two buttons: { "type": "include", "file": "HeroUI/EquipSlots" } in a
// screen about one hero.
#pragma once
#include "engine/Node.h"
#include <string>
#include <vector>

void EquipSlots_Bind(const NodePtr& root); // once, when the screen is built
void EquipSlots_Show(const NodePtr& root, int heroGuid);
void EquipSlots_Refresh();             // those that were shown last, while they live
void EquipSlots_Refresh(int heroGuid); // if they are his
