// What an event does that no module has claimed: it refreshes the hub, offers a screen to the guide.
#pragma once
#include "core/Value.h"

void EventEngine_OnEvent(int id, const Value& data);
