// One piece of equipment: what it is worth, and what the next level brings.
#pragma once
#include <cstdint>

void EquipInfo_SetCurEquip(int heroGuid, std::int64_t guid, bool fromChooser); // before it is shown
void EquipInfo_ShowCerternEquip();
