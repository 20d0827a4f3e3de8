// Lets the player choose for how long an army occupies a treasure island.
#pragma once

// Call before showing the screen. Preselects the shortest duration.
void TreasureOccupy_SetCurNodeIndex(int node);
void TreasureOccupy_Refresh(); // closes the screen if the island's state has changed
