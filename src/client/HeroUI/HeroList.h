// The list of all heroes: first those whom the player has or can summon, then those for whom he still needs
// souls, the items that summon a hero. CardPart::sortkindCardList() sorts it.
#pragma once

void HeroList_Refresh(); // updates the list, if it is shown

// The number and the guids of the owned heroes, in the order of the list. On the screen of a single hero, the
// player pages through them.
int HeroList_GetGainHeroCount();
int HeroList_GetGuidByIndex(int index); // `index` counts from 1; returns 0 if there is no such hero
