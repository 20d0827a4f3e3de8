// The box where the player levels up the hero shown on the hero screen (HeroUI). This costs experience from a
// pool that all heroes share.
#pragma once
#include <string>
#include <vector>

bool AddExp_HasItems(); // true if the bag has experience books
void AddExp_ShowUI();   // updates the level-up box, if it is open
void AddExp_ShowPool(); // updates only the number that shows the experience in the pool
// Shows what a hero has gained with his new level, as floating texts. Also updates the level-up box.
void AddExp_UpgradeTipsShow(std::vector<std::string> gains);
