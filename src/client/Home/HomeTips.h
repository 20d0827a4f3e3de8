// The red dots on the hub's buttons: something waits there for the player. The screen behind a button answers for its
// dot (`reminds` in ui/Screen.h); a dot whose screen has no answer is hidden.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"

// All of them in their order, once a frame however often it is asked.
void HomeTips_Refresh(const NodePtr& hub);
void HomeTips_Refresh(const NodePtr& hub, ScreenName screen); // that of one screen, at once
