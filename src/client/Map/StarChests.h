// The three chests with rewards on the map of each chapter. A chest opens when the player has won enough
// stars in the chapter.
#pragma once
#include "game/Stage.h"

enum class ChestState { Closed, Ready, Taken };
int StarChests_GetStars(Campaign campaign, int chapter); // stars won in the chapter; small stages have none
// `number` counts the chests through all chapters of the campaign: 1 to 3 are in the first chapter, 4 to 6 in
// the second, and so on.
ChestState StarChests_GetState(Campaign campaign, int number);

void StarChests_ShowContents(Campaign campaign, int number); // a preview of a chest that isn't open yet
// Requests the contents of an open chest. The reply calls StarChests_ShowPrize().
void StarChests_Take(Campaign campaign, int number);
void StarChests_ShowPrize(Campaign campaign, int number);
