// The dialog that lists the equipment for one slot of a hero, such as his weapon. A second tab lists the
// fragments from which such pieces are made.
#pragma once

// Sets the hero and his slot for which the dialog lists equipment, and whether the dialog opens with the tab
// of fragments. Call this before showing the dialog.
void EquipSkep_SetEquipType(int slotType, int heroGuid, bool showsFragments);
void EquipSkep_ShowCerternTypeEquipDebris(); // updates the open tab after a piece was made from fragments
void EquipSkep_Reread();                     // updates the open tab; keeps the scroll position
