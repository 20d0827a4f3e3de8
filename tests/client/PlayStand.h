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
    explicit PlayStand(bool leadsNewcomers = false);
    ~PlayStand() override;

    bool tap(std::string_view name); // as soon as it can be tapped; false when it never can
    template <class Condition>
    bool until(const Condition& reached) {
        for (int frame = 0; frame < 600; ++frame) {
            if (reached()) return true;
            game.step();
        }
        return false;
    }
    bool inPlay();
    void restart(); // the client alone; the server goes on
    void reachLoginScreen();

    // Into the hub, from the start or after a logout. The account may be changed as the test likes it: tell() then
    // tells the client, and what it isn't told brings refusals.
    Account& login(const std::string& user);
    void loseConnection(); // which the next request notices
    void comeBack();
    // The server does what this asks for, but the connection breaks before the answer. Then it is back.
    void loseAnswerTo(const std::function<bool()>& ask);
    void tell();
    void tell(const CLgcOBuff& message);

    // On the screen in front.
    std::string front() const;
    bool opens(const std::string& screen); // and has come to rest
    NodePtr at(std::string_view name) const;
    bool shown(std::string_view name) const;
    std::string text(std::string_view name) const;
    bool floats(const std::string& text); // over whatever is shown
    void expectRefusal(const char* widget, const std::string& text);
    std::string question() const; // of the box in front

    void tapBattle(); // from the line-up into the battle, whatever is still free there
    // A battle to its end, as a player does it: whatever is ready is tapped.
    template <class Seen>
    bool play(
        const Seen& seen, const std::function<bool()>& end = [] { return !BattleScene_isStart(); }) {
        for (int frame = 0; frame < 30 * 300; ++frame) {
            if (end()) return true;
            seen();
            if (frame % 10 == 0) tapWhatIsReady();
            game.step();
        }
        return false;
    }
    bool fightsToTheEnd();

  protected:
    double settles = 0.5; // seconds until a screen that opens stands still

  private:
    void tapWhatIsReady();
    bool started = false;
};
