// The home screen's buttons and the places (Places.h) to which they lead.
#pragma once
#include "engine/Widget.h"
#include <vector>

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root); // returns the controls for the guide
