// The home screen's buttons and the places (Places.h) to which they lead.
#pragma once
#include "engine/Widget.h"
#include <vector>

// Makes each button of the home screen open the screen that belongs to it. Returns the controls at which the
// newcomer's guide (a tutorial) can point.
std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root);
