// One piece of equipment: its attributes, and what the next level costs and adds.
#pragma once
#include <cstdint>

// Call before showing the box. `fromChooser`: opened from the list of equipment, so without buttons.
void EquipInfo_SetCurEquip(int heroGuid, std::int64_t guid, bool fromChooser);
void EquipInfo_ShowCerternEquip();
