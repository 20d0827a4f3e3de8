// How far the player has come in both campaigns.
#pragma once
#include "game/Stage.h"

int Chapters_GetPassed(Campaign campaign); // the last stage that the player has won; 0: none yet
int Chapters_GetNext(Campaign campaign);   // the stage to fight next; 0: all stages are won
// The newest open chapter. An elite chapter opens when the normal chapter after it does.
int Chapters_GetNewest(Campaign campaign);
