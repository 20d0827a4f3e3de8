// What a hero could wear in one place: pieces, and on the second tab fragments of such pieces.
#pragma once

void EquipSkep_SetEquipType(int slotType, int heroGuid, bool fragments); // before it is shown
void EquipSkep_ShowCerternTypeEquipDebris();                             // after some were combined
void EquipSkep_Reread(); // while it is open; it stays where the player has scrolled to
