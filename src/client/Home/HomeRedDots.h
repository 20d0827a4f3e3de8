// The red dots on the home screen's buttons. A dot tells the player that something waits for him on the
// screen behind the button. That screen's function `hasRedDot` (ui/Screen.h) decides it; without `hasRedDot`
// the dot is hidden.
#pragma once
#include "engine/Node.h"
#include "ui/ScreenName.h"

// Updates all red dots. Several calls in the same frame cause only one update.
void HomeRedDots_Refresh(const NodePtr& home);
// Updates only the red dot on the button that leads to `screen`, immediately.
void HomeRedDots_Refresh(const NodePtr& home, ScreenName screen);
