// The hub's buttons and the places (Places.h) to which they lead.
#pragma once
#include "engine/Widget.h"
#include <vector>

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root); // answers what the guide can point at
