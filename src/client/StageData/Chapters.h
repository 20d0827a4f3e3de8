// Tells how far the player has come in the two campaigns, normal and elite.
#pragma once
#include "game/Stage.h"

int Chapters_GetPassed(Campaign campaign); // the furthest stage that the player has won; 0: none yet
int Chapters_GetNext(Campaign campaign);   // the stage to fight next; 0: all stages are won
// Returns the newest open chapter. An elite chapter opens together with the next normal one: elite chapter 2
// with normal chapter 3.
int Chapters_GetNewest(Campaign campaign);
