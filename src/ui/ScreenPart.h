// Shows a bar or panel that belongs to another screen, but is a screen of its own for the screen manager.
#pragma once
#include "ui/UINames.h"

// Shows the bar or panel together with the current screen. If it is open already, only calls its show
// function again.
void ScreenPart_Show(ScreenName name);
