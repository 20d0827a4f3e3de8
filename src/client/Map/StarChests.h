// The three chests of a chapter, which its stars open.
#pragma once
#include "game/Stage.h"

enum class ChestState { Closed, Ready, Taken };
int StarChests_GetStars(Campaign campaign, int chapter); // that count for them
ChestState StarChests_GetState(Campaign campaign, int number);

void StarChests_ShowContents(Campaign campaign, int number); // what it would bring
void StarChests_Take(Campaign campaign, int number);         // asks the server, whose answer shows the prize
void StarChests_ShowPrize(Campaign campaign, int number);
