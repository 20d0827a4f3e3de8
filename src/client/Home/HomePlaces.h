// Where the buttons of the hub lead, and what the player needs to go there.
#pragma once
#include "engine/Widget.h"
#include <vector>

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root); // answers what the guide can point at

// The shop that is open to the player (ShopType_...). 0: none is, and the player was told from which level on.
int HomePlaces_ChooseShop();
