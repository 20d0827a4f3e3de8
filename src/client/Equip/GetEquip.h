// A fragment of equipment: what it makes, and which stages drop it.
#pragma once

void GetEquip_SetCurEquipDebris(int fragment, bool stages); // before it is shown
