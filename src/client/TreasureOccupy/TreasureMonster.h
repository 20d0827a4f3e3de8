// The guardians of a treasure island, and the way into the fight.
#pragma once

void TreasureMonster_SetCurIndex(int node); // call before showing the screen
