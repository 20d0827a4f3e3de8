// The dialog that lists the equipment for one slot of a hero, such as his weapon. A second tab lists the
// fragments from which such pieces are made.
#pragma once

// Sets the slot and the hero. `fragments`: opens the tab with them. Call this before showing the dialog.
void EquipSkep_SetEquipType(int slotType, int heroGuid, bool fragments);
void EquipSkep_ShowCerternTypeEquipDebris(); // updates the list after fragments were combined
void EquipSkep_Reread();                     // updates the open list; keeps the scroll position
