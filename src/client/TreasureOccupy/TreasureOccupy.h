// For how long an army goes to a treasure island.
#pragma once

void TreasureOccupy_SetCurNodeIndex(int node); // before it is shown; begins with the shortest time
void TreasureOccupy_Refresh();                 // closes when its island has been taken
