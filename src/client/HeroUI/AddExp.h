// The box that levels up the hero shown in HeroUI, with experience from the pool of all heroes.
#pragma once
#include <string>
#include <vector>

bool AddExp_HasItems();                                      // true if the bag has experience books
void AddExp_ShowUI();                                        // updates the box, if it is open
void AddExp_ShowPool();                                      // updates only the pool's number
void AddExp_UpgradeTipsShow(std::vector<std::string> gains); // shows floating texts and updates the box
