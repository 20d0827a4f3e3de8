// The three chests with rewards on the map of each chapter. A chest opens when the player has won enough
// stars in the chapter.
#pragma once
#include "game/Stage.h"

enum class ChestState { Closed, Ready, Taken };
// Returns how many stars the player has won in the chapter. Stages that can be won only once (isSmallStage)
// don't count.
int StarChests_GetStars(Campaign campaign, int chapter);
// `number` counts the chests through all chapters of the campaign: 1 to 3 are in the first chapter, 4 to 6 in
// the second, and so on.
ChestState StarChests_GetState(Campaign campaign, int number);

// Shows what is in a closed chest, and how many stars open it.
void StarChests_ShowContents(Campaign campaign, int number);
// Asks the server for the rewards of a chest that is Ready. The reply calls StarChests_ShowPrize().
void StarChests_Take(Campaign campaign, int number);
void StarChests_ShowPrize(Campaign campaign, int number);
