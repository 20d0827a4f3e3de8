// What the client does when the player's data changes, when a screen opens or closes, and when the player
// enters, reconnects or leaves.
#pragma once
#include "client/Session/SessionMoment.h"
#include "core/Value.h"
#include "ui/ScreenMoment.h"

// Handles the events for which no module has registered a handler of its own, mostly by updating screens.
void EventEngine_OnEvent(int id, const Value& data);
// Called when a screen opens or closes. Tells the newcomer's guide, the bars that show the player's money,
// and the prompts over a battle.
void EventEngine_OnScreen(ScreenMoment moment, const std::string& screen);
void EventEngine_OnSession(SessionMoment moment);
