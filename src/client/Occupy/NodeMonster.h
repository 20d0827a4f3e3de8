// The guardians of the territory's next place, and the way into the fight.
#pragma once

void NodeMonster_SetCurIndex(int node); // call before showing the screen
