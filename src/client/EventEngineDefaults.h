// What an event does that no module has claimed, such as refreshing the hub, and what the guide, the money bars and the
// battle's prompts do as screens come and go.
#pragma once
#include "core/Value.h"
#include "ui/ScreenMoment.h"

void EventEngine_OnEvent(int id, const Value& data);
void EventEngine_OnScreen(ScreenMoment moment, const std::string& screen);
