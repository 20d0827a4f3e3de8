// The screen for strengthening a hero's equipment: a list of the pieces that he wears, and the chosen piece
// beside it.
#pragma once
#include <cstdint>

// Sets the hero, and the piece of equipment that is chosen at first. Call it before showing the screen.
void EquipPromote_SetCurEquip(int heroGuid, std::int64_t guid);
