// Where the buttons of the hub lead, and what the player needs to go there.
#pragma once
#include "engine/Widget.h"
#include <vector>

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root); // answers what the guide can point at
