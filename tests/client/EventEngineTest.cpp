#include "ui/EventEngine.h"
#include "game/Battle/BuffPart.h"
#include "ScreenStand.h"
#include <gtest/gtest.h>

namespace {
void first(int id, const Value& data) { ScreenStand::logCall("first" + std::to_string(id) + data.toText()); }
void second(int id, const Value&) {
    ScreenStand::logCall("second" + std::to_string(id));
    if (id == Event_CardHit) EventEngine_FireEvent(Event_CardDead, 7);
}
void third(int id, const Value&) { ScreenStand::logCall("third" + std::to_string(id)); }
} // namespace

TEST(EventEngine, HandlersAreCalledInOrderAndAtOnce) {
    ScreenStand stand;
    for (EventHandler handler : {first, second, first, third})
        EventEngine_RegisterEventHandler(Event_CardHit, handler);
    EventEngine_RegisterEventHandler(Event_CardDead, first);
    EventEngine_FireEvent(Event_CardHit, "x");
    EXPECT_EQ(stand.takeCalls(), "first6x second6 first57 third6");
    EventEngine_UnRegisterSingleEventHandler(Event_CardHit, second);
    EventEngine_UnRegisterEventHandler(first);
    EventEngine_FireEvent(Event_CardHit);
    EventEngine_FireEvent(Event_CardDead);
    for (int id : {0, int{Event_MaxIndex}, -1}) {
        EventEngine_RegisterEventHandler(id, third);
        EventEngine_FireEvent(id);
    }
    EXPECT_EQ(stand.takeCalls(), "third6");
}

TEST(EventEngine, ALevelUpIsShownOnceTheLineupIsClosed) {
    ScreenStand stand;
    UIManager_Show("Home");
    UIManager_Show("Lineup");
    EventEngine_FireEvent(Event_PlayerUpgrade);
    EventEngine_FireEvent(Event_PlayerAllUpdate);
    EXPECT_EQ(stand.visible(), "Home Lineup");
    UIManager_Hide("Lineup");
    EventEngine_FireEvent(Event_PlayerAllUpdate);
    EXPECT_EQ(stand.visible(), "Home LevelUp");
}

TEST(EventEngine, RegisteringAHandlerReplacesTheDefaultHandler) {
    ScreenStand stand;
    UIManager_Show("Home");
    EventEngine_RegisterEventHandler(Event_PlayerUpgrade, nullptr);
    EventEngine_FireEvent(Event_PlayerUpgrade);
    EventEngine_FireEvent(Event_PlayerAllUpdate);
    EXPECT_EQ(stand.visible(), "Home");
}

TEST(EventEngine, LeavingAFightEndsItsBuffs) {
    ScreenStand stand;
    Harness::findProjectFiles();
    NimbusInit();
    const auto card = std::make_shared<Card>();
    card->initForMonster(1);
    ASSERT_TRUE(card->buffPart()->add(10000, card, nullptr));
    EventEngine_FireEvent(Event_FightEnd, std::make_shared<CardMap>(CardMap{{10, card}}));
    EXPECT_EQ(card->buffPart()->count(), 0u);
}
