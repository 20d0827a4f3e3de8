// The three chests of a chapter. Each opens when the player has won enough stars in the chapter.
#pragma once
#include "game/Stage.h"

enum class ChestState { Closed, Ready, Taken };
int StarChests_GetStars(Campaign campaign, int chapter); // won in the chapter; small stages have no stars
// `number`: the chests of a campaign are numbered through all its chapters, from 1.
ChestState StarChests_GetState(Campaign campaign, int number);

void StarChests_ShowContents(Campaign campaign, int number); // a preview of a chest that isn't open yet
void StarChests_Take(Campaign campaign, int number);         // requests the prize; its reply calls ShowPrize
void StarChests_ShowPrize(Campaign campaign, int number);
