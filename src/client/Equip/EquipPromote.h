// Strengthens the pieces of one hero, side by side.
#pragma once
#include <cstdint>

void EquipPromote_SetCurEquip(int heroGuid, std::int64_t guid); // before it is shown
