// The box that raises the hero on show with the experience that all heroes share.
#pragma once
#include <string>
#include <vector>

bool AddExp_HasItems();                                      // experience that lies in the bag
void AddExp_ShowUI();                                        // nothing while it isn't there
void AddExp_ShowPool();                                      // what lies in it, and nothing else
void AddExp_UpgradeTipsShow(std::vector<std::string> gains); // floats them, and draws it anew
