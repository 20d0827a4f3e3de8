// Tells modules that something changed. An event without a list of handlers goes to EventEngine_OnEvent
// (client/EventEngineDefaults.h); from its first registration on it goes to its list only, even when that is
// empty again.
#pragma once
#include "core/Value.h"
#include <map>
#include <vector>

enum EventId : int {
    Event_PlayerInfoChanged = 1,
    Event_CardInfoChanged,
    Event_PlayerStaminaChanged,
    Event_PlayerPortraitIdChanged, // or the name
    Event_CardDead,                // the card
    Event_CardHit,                 // the card
    Event_FightEnd,                // the own side's cards, a shared CardMap
    Event_UpdateSignInfo,
    Event_UpdateActivityInfo,
    Event_EquipWear,       // {card guid}
    Event_EquipStrength,   // {card guid}
    Event_PlayerUpgrade,   // {player, old level, new level}
    Event_PlayerAllUpdate, // a player update was read to its end
    Event_MaxIndex
};
using EventHandler = void (*)(int id, const Value& data);

struct EventEngineState {
    std::map<int, std::vector<EventHandler>> handlers; // by event
};
extern EventEngineState EventEngine;

// Switches the event's default handling off, for good: to add to it, change EventEngine_OnEvent instead. A missing
// handler only makes the list.
void EventEngine_RegisterEventHandler(int id, EventHandler handler);
void EventEngine_UnRegisterEventHandler(EventHandler handler); // from all events
void EventEngine_UnRegisterSingleEventHandler(int id, EventHandler handler);
void EventEngine_FireEvent(int id, const Value& data = {}); // handled before it returns
inline EventHandler EventEngine_Default = nullptr;          // the start hands it in
