// The default handling of events, such as refreshing the home screen, and what the guide, the money bars
// and the battle's prompts do when screens open and close.
#pragma once
#include "core/Value.h"
#include "ui/ScreenMoment.h"

void EventEngine_OnEvent(int id, const Value& data);
void EventEngine_OnScreen(ScreenMoment moment, const std::string& screen);
