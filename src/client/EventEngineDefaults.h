// The client's reactions to changed player data, and to screens that open or close.
#pragma once
#include "core/Value.h"
#include "ui/ScreenMoment.h"

// Handles the events for which no module has registered a handler of its own, mostly by updating screens.
void EventEngine_OnEvent(int id, const Value& data);
// Tells the newcomer's guide, the bars that show the player's money and the prompts over a battle that a
// screen was opened or closed.
void EventEngine_OnScreen(ScreenMoment moment, const std::string& screen);
