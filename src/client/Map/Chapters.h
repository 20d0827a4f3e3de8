// How far the player has come in both campaigns.
#pragma once
#include "game/Stage.h"

int Chapters_GetPassed(Campaign campaign); // the last stage won, 0 before the first
int Chapters_GetNext(Campaign campaign);   // the stage to fight next; 0 when there is none any more
// The newest open one. An elite chapter opens behind the normal one after it.
int Chapters_GetNewest(Campaign campaign);
