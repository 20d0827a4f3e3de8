// Who guards a treasure island, and the way into the fight.
#pragma once

void TreasureMonster_SetCurIndex(int node); // before it is shown
