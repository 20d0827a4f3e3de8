// The equipment that a hero can wear in one slot; the second tab has fragments of such pieces.
#pragma once

void EquipSkep_SetEquipType(int slotType, int heroGuid, bool fragments); // call before showing the list
void EquipSkep_ShowCerternTypeEquipDebris(); // call after fragments were combined: updates the tab
void EquipSkep_Reread();                     // updates the open list; keeps the scroll position
