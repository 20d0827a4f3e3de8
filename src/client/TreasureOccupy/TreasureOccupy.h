// The box where the player chooses for how long one of his armies occupies a treasure island.
#pragma once

// Sets the island's number, from 1, and selects the shortest duration. Call it before showing the box.
void TreasureOccupy_SetCurNodeIndex(int node);
void TreasureOccupy_Refresh(); // closes the box if the island's state has changed since it opened
