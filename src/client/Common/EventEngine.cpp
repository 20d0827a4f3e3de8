/*
 * Delivers numbered events to the handlers registered for them. An id without a list of handlers
 * goes to EventEngine_OnEvent, which refreshes the screens and records concerned. Registered
 * handlers take the place of that default, so one that wants it as well must call
 * EventEngine_OnEvent itself.
 */
#include "client/Common/EventEngine.h"
#include "client/Activity/ActivityNavigation.h"
#include "client/Battle/BattleScene.h"
#include "client/Common/UIManager.h"
#include "client/Home/Home.h"
#include "client/Home/LevelUp.h"
#include "client/Home/MoneyShare.h"
#include "client/Home/RoleInfo.h"
#include "client/Net/EntityClient.h"
#include "client/Platform/Analytics.h"
#include "client/Player/CardPart.h"
#include "client/Player/GrowthPart.h"
#include "client/Player/Player.h"
#include "core/Callback.h"
#include <algorithm>

EventEngineState EventEngine;

static bool isEvent(int id) { return id >= Event_PlayerInfoChanged && id < Event_MaxIndex; }

void EventEngine_RegisterEventHandler(int id, EventHandler handler) {
    if (!isEvent(id)) return;
    auto& list = EventEngine.handlers[id];
    // A handler registered twice for the same id is kept once, so it runs once per event.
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
    if (found == EventEngine.handlers.end()) return EventEngine_OnEvent(id, data);
    // Goes through a copy, because a handler may register or unregister others while it runs. One
    // that is removed meanwhile is still called for this event.
    for (EventHandler handler : std::vector(found->second)) guarded(handler, id, data);
}

void EventEngine_OnEvent(int id, const Value& data) {
    switch (id) {
    case Event_PlayerInfoChanged:
        UIManager_LoadLayer("Home");
        Home_InitData();
        return MoneyShare_PlayerInfoChanged();
    case Event_PlayerStaminaChanged:
        return RoleInfo_InitData(RoleInfo_StaminaGrew);
    case Event_PlayerPortraitIdChanged:
        Home_InitData();
        return RoleInfo_InitData();
    case Event_UpdateActivityInfo:
        ActivityNavigation_Refresh();
        return Home_RefreshTip("ActivityNavigation");
    case Event_EquipWear:
    case Event_EquipStrength:
        // The first element of the data is the guid by which the card is found. Without a player,
        // data or such a card, nothing is recalculated.
        if (const auto player = getHero(); player && !data.list().empty())
            if (const CardPtr card =
                    player->getCardPart()->findCardForGuid(static_cast<int>(data.list()[0].toInt())))
                card->calc();
        return;
    case Event_PlayerUpgrade:
        // Fired as an event of its own, so that handlers registered for it hear of it too.
        if (const auto player = getHero(); player && player->getGrowthPart()->hasGetGrowth())
            EventEngine_FireEvent(Event_UpdateActivityInfo);
        // The level is the last of exactly three elements; data of another length is not reported.
        if (data.list().size() == 3) Analytics_SetLevel(static_cast<int>(data.list()[2].toInt()));
        return LevelUp_NeedShow(true);
    case Event_PlayerAllUpdate:
        if (LevelUp->needShowLevelUpAfterBattle && !BattleScene_isStart() &&
            UIManager_GetCurrentShowLayer() != "Lineup")
            UIManager_Show("LevelUp"); // else the victory screen does
    }
}
