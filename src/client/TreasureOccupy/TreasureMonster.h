// The box that shows the monsters on a treasure island, which the player must defeat before he can occupy the
// island. A button leads to the fight.
#pragma once

void TreasureMonster_SetCurIndex(int node); // the island's number, from 1; call it before showing the box
