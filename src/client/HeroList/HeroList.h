// All heroes: those whom the player has or can call, and those whose souls he still collects.
#pragma once

void HeroList_Refresh(); // fills it anew while it is shown

// The owned heroes as the list shows them, for the screen that pages through them.
int HeroList_GetGainHeroCount();
int HeroList_GetGuidByIndex(int index); // from 1; 0 when there is none
