// The list of souls: all heroes on one side, on the other the selected one with the stages for his souls.
#pragma once

void SoulList_Select(int guid); // call before showing the list
void SoulList_Refresh();        // call when the player returns from a stage
