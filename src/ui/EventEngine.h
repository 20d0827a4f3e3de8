// Events, by which a module tells others that something has changed. An event for which no handler was ever
// registered is handled by EventEngine_OnEvent() (client/EventEngineHandlers.h). After the first registration
// only registered handlers get the event, even if all of them were removed again.
#pragma once
#include "core/Value.h"
#include <map>
#include <vector>

// An event without a comment has no data.
enum EventId : int {
    Event_PlayerInfoChanged = 1,
    Event_CardInfoChanged,
    Event_PlayerStaminaChanged,
    Event_PlayerPortraitIdChanged, // no data; also fired when the player's name has changed
    Event_CardDead,                // data: the card
    Event_CardHit,                 // data: the card
    Event_FightEnd,                // data: a shared_ptr to the CardMap of the player's side
    Event_UpdateSignInfo,
    Event_UpdateActivityInfo,
    Event_EquipWear,       // data: {card guid}
    Event_EquipStrength,   // data: {card guid}
    Event_PlayerUpgrade,   // data: {player, old level, new level}
    Event_PlayerAllUpdate, // no data; fired after all attributes of a player update were stored
    Event_MaxIndex
};
using EventHandler = void (*)(int id, const Value& data);

struct EventEngineState {
    std::map<int, std::vector<EventHandler>> handlers; // by event
};
extern EventEngineState EventEngine;

// Registers a handler for an event. It replaces the default handler, EventEngine_OnEvent(), which then never
// gets this event again, even after the new handler was removed. To add something to the default handling,
// edit EventEngine_OnEvent() instead. A null handler only switches off the default handling.
void EventEngine_RegisterEventHandler(int id, EventHandler handler);
void EventEngine_UnRegisterEventHandler(EventHandler handler); // removes it from all events
void EventEngine_UnRegisterSingleEventHandler(int id, EventHandler handler);
void EventEngine_FireEvent(int id, const Value& data = {}); // calls the handlers before it returns
// Handles events for which no handler was ever registered. The client sets it to EventEngine_OnEvent() at
// startup.
inline EventHandler EventEngine_Default = nullptr;
