// Who guards the next place of the territory, and the way into the fight.
#pragma once

void NodeMonster_SetCurIndex(int node); // before it is shown
