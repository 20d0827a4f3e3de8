// The box about a fragment of equipment: the piece that can be made from it, and the stages that drop it.
#pragma once

void GetEquip_SetCurEquipDebris(int fragment, bool stages); // call before showing the box
