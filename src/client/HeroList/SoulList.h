// Whose souls drop where: all heroes on one side, on the other the one who was chosen with his stages.
#pragma once

void SoulList_Select(int guid); // before it is shown
void SoulList_Refresh();        // the player comes back from a stage
