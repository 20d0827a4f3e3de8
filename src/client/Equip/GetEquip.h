// The dialog about a fragment of equipment: the piece that can be made from it, and the stages that drop it.
#pragma once

// Sets the fragment that the dialog describes, and whether the dialog opens with the tab of stages. Call this
// before showing the dialog.
void GetEquip_SetCurEquipDebris(int fragment, bool showsStages);
