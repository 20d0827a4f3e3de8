// All heroes: those whom the player has or can summon, and those whose souls he still collects.
#pragma once

void HeroList_Refresh(); // updates the list, if it is shown

// The owned heroes as the list shows them, for the screen that pages through them.
int HeroList_GetGainHeroCount();
int HeroList_GetGuidByIndex(int index); // `index` begins with 1; 0: there is no such hero
