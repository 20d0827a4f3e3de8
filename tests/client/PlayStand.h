// What a player does, with the real screens and the real server: widgets are tapped by their names.
#pragma once
#include "client/Battle/BattleScene.h"
#include "client/Net/ClientSession.h"
#include "client/Nimbus.h"
#include "client/Platform/ChannelService.h"
#include "client/Platform/PlatformManager.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "LocalGame.h"
#include "player/EntityClient.h"
#include "server/Shop.h"
#include "ui/Screen.h"
#include "ui/UIManager.h"
#include <gtest/gtest.h>

struct PlayStand : testing::Test {
    LocalGame server;
    Harness game;
    explicit PlayStand(bool leadsNewcomers = false) : server(leadsNewcomers) {
        Harness::findProjectFiles();
        Log.toConsole = false;
        Nimbus_Start();
    }
    ~PlayStand() override {
        Nimbus_End();
        Log.toConsole = true;
    }
    // As soon as it can be tapped; false when it never can.
    bool tap(std::string_view name) {
        return until([&] { return game.tap(name); });
    }
    template <class Condition>
    bool until(const Condition& reached) {
        for (int frame = 0; frame < 600; ++frame) {
            if (reached()) return true;
            game.step();
        }
        return false;
    }
    bool inPlay() {
        return until([] { return ClientSession_GetStateId() == ConnectStateType_Play; });
    }
    void restart() { // the client alone; the server goes on
        Nimbus_Start();
        started = false;
    }
    void reachLoginScreen() {
        ASSERT_TRUE(until([] { return UIManager_IsLoaded("Bulletin"); }));
        ASSERT_TRUE(tap("button_ok"));
        started = true;
    }

    // Into the hub, from the start or after a logout. The account may be changed as the test likes it: tell() then
    // tells the client, and what it isn't told brings refusals.
    Account& login(const std::string& user) {
        if (!started) reachLoginScreen();
        PlatformManager->account = ChannelService->account = user;
        EXPECT_TRUE(tap("button_enter_game") && inPlay());
        game.run(1);
        EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Home");
        Account& account = server.logic.account(user);
        account.of<FoundShop>().chance = 0; // a test that wants one names it
        return account;
    }
    void loseConnection() { // which the next request notices
        server.logic.net.stop();
        server.logic.net.listen(server.logicPort);
        game.step();
    }
    void comeBack() { ASSERT_TRUE(tap("button_conncet") && inPlay()); }
    // The server does what this asks for, but the connection breaks before the answer. Then it is back.
    void loseAnswerTo(const std::function<bool()>& ask) {
        const auto deliver = std::exchange(server.logic.deliver, [](int, const CLgcOBuff&) {});
        ASSERT_TRUE(ask());
        game.run(0.2);
        server.logic.deliver = deliver;
        loseConnection();
        getHero()->lgcRequestNowTime(0);
        comeBack();
    }
    void tell() {
        for (const Caller& player : server.logic.online()) player.tell();
        game.run(0.1);
    }
    void tell(const CLgcOBuff& message) {
        server.logic.net.send(server.logic.lastClient, message);
        game.run(0.1);
    }

    // On the screen in front.
    std::string front() const { return UIManager_GetCurrentShowLayer().value_or(""); }
    bool opens(const std::string& screen) { // and has come to rest
        const bool opened = until([&] { return front() == screen; });
        game.run(settles);
        return opened;
    }
    NodePtr at(std::string_view name) const {
        return find(UIManager_LoadLayer(UIManager_GetCurrentShowLayer().value_or("")), name);
    }
    bool shown(std::string_view name) const { return at(name)->visibleInTree(); }
    std::string text(std::string_view name) const {
        const NodePtr node = at(name);
        if (const auto number = std::dynamic_pointer_cast<PictureLabel>(node)) return number->text();
        const auto label = std::dynamic_pointer_cast<Label>(node);
        return label ? label->text() : "there is no text " + std::string(name);
    }
    bool floats(const std::string& text) { // over whatever is shown
        bool found = false;
        game.scene().visit([&](Node& node) {
            const auto* label = dynamic_cast<Label*>(&node);
            found |= label && label->text() == text;
        });
        return found;
    }

    void expectRefusal(const char* widget, const std::string& text) {
        EXPECT_TRUE(tap(widget)) << widget;
        game.run(0.6);
        EXPECT_TRUE(floats(text)) << widget << ": " << text << " in " << front();
        game.run(3);
    }
    std::string question() const { // of the box in front
        std::string text;
        if (const auto words = std::dynamic_pointer_cast<RichText>(at("text_info")))
            for (const RichText::Element& part : words->elements()) text += part.text;
        return text;
    }

    // From the line-up into the battle, whatever is still free there.
    void tapBattle() {
        EXPECT_TRUE(tap("btn_battle"));
        for (int question = 0; question < 2; ++question) {
            game.run(0.5);
            if (front() == "MsgBox") {
                EXPECT_TRUE(tap("button_ok"));
            }
        }
    }
    // A battle to its end, as a player does it: whatever is ready is tapped.
    template <class Seen>
    bool play(
        const Seen& seen, const std::function<bool()>& end = [] { return !BattleScene_isStart(); }) {
        for (int frame = 0; frame < 30 * 300; ++frame) {
            if (end()) return true;
            seen();
            if (frame % 10 == 0)
                for (const char* button : {"btn_next", "img_skill_bg1", "img_skill_bg2", "img_headico_frame1",
                                           "img_headico_frame2", "img_headico_frame3", "icon_chest_shine"})
                    if (BattleScene->phase == BattleSceneState::Fighting) game.tap(button);
            game.step();
        }
        return false;
    }
    bool fightsToTheEnd() {
        return play([] {});
    }

  protected:
    double settles = 0.5; // seconds until a screen that opens stands still

  private:
    bool started = false;
};
