// The dialog about one piece of equipment: its attributes, and what the next level costs and adds.
#pragma once
#include <cstdint>

// Sets the piece to show, and the hero who wears it or could wear it. Call it before showing the dialog.
// `fromChooser`: the player has opened it from the list in which he chooses equipment. It then has no buttons
// to change or strengthen the piece.
void EquipInfo_SetCurEquip(int heroGuid, std::int64_t guid, bool fromChooser);
void EquipInfo_ShowCerternEquip(); // updates the dialog, if it is loaded
