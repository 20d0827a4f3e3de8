// The home screen's buttons and the places (Places.h) to which they lead.
#pragma once
#include "engine/Widget.h"
#include <vector>

// Makes each button of the home screen open its place. Returns the controls that the newcomer's guide can
// point at.
std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root);
