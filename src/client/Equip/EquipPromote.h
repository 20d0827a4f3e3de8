// The screen for strengthening a hero's equipment: a list of his pieces, and the chosen one beside it.
#pragma once
#include <cstdint>

void EquipPromote_SetCurEquip(int heroGuid, std::int64_t guid); // call before showing the screen
