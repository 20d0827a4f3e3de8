// The red dots on the home screen's buttons, for things that wait for the player. The screen behind a button
// decides about its dot with `hasRedDot` (ui/Screen.h); without `hasRedDot` the dot is hidden.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"

// Updates all dots, once per frame however often it is called.
void HomeTips_Refresh(const NodePtr& home);
void HomeTips_Refresh(const NodePtr& home, ScreenName screen); // only the dot of one screen, immediately
