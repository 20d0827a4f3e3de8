#include "ui/EventEngine.h"
#include "core/Callback.h"
#include <algorithm>

EventEngineState EventEngine;

static bool isEvent(int id) { return id >= Event_PlayerInfoChanged && id < Event_MaxIndex; }

void EventEngine_RegisterEventHandler(int id, EventHandler handler) {
    if (!isEvent(id)) return;
    auto& list = EventEngine.handlers[id];
    if (handler && std::find(list.begin(), list.end(), handler) == list.end()) list.push_back(handler);
}

void EventEngine_UnRegisterSingleEventHandler(int id, EventHandler handler) {
    const auto list = EventEngine.handlers.find(id);
    if (list != EventEngine.handlers.end()) std::erase(list->second, handler);
}

void EventEngine_UnRegisterEventHandler(EventHandler handler) {
    for (auto& [id, list] : EventEngine.handlers) std::erase(list, handler);
}

void EventEngine_FireEvent(int id, const Value& data) {
    if (!isEvent(id)) return;
    const auto found = EventEngine.handlers.find(id);
    if (found == EventEngine.handlers.end()) return void(guarded(EventEngine_Default, id, data));
    for (EventHandler handler : std::vector(found->second)) guarded(handler, id, data);
}
