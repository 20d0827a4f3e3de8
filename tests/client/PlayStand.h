// A test fixture that plays like a player, with the real screens and a local server. It taps widgets by their
// names.
#pragma once
#include "client/Battle/BattleScene.h"
#include "client/Nimbus.h"
#include "client/Session/ChannelService.h"
#include "client/Session/ClientSession.h"
#include "client/Session/PlatformManager.h"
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

    bool tap(std::string_view name); // waits until the widget can be tapped; returns false after 600 frames
    template <class Condition>
    bool waitUntil(const Condition& reached) {
        for (int frame = 0; frame < 600; ++frame) {
            if (reached()) return true;
            game.step();
        }
        return false;
    }
    bool waitForPlay();
    void restart(); // restarts the client; the server keeps running
    void reachLoginScreen();

    // Logs in, at the start or after a logout, and waits for the home screen. The test may change the
    // returned account, but must then call sendChanges(): otherwise the client keeps its old data, and the
    // server may refuse its requests.
    Account& login(const std::string& user);
    void loseConnection(); // the client notices it at its next request
    void reconnect();
    // Sends a request that the server carries out, but loses the connection before the reply arrives. Then
    // reconnects.
    void loseReplyTo(const std::function<bool()>& ask);
    void sendChanges();
    void sendMessage(const CLgcOBuff& message);

    // The functions below look at the front screen.
    std::string frontScreen() const;
    // Waits also for the end of its opening animation. Expects the busy overlay to be gone by then.
    bool waitForScreen(const std::string& screen);
    NodePtr widgetInFront(std::string_view name) const;
    bool shown(std::string_view name) const;
    std::string text(std::string_view name) const;
    bool isTextShown(const std::string& text); // does any label in the scene show this text?
    void expectRefusal(const char* widget, const std::string& text);
    std::string question() const; // the text of the message box in front

    static int thingsOwned(const Account& account);             // counts items and equipment, but no money
    static int numberIn(const NodePtr& cell, const char* name); // 0 if the label is hidden
    // Returns how many things the cells with this name show together, such as 3 for "apple x 2, pear".
    static int thingsShown(const NodePtr& root, std::string_view cell);

    // Starts the battle from the line-up screen, and answers up to two questions with OK.
    void tapBattle();
    // Plays a battle to its end, or until end() returns true, and taps the skills and buttons that are ready.
    // Calls seen() in each frame; returns false after five minutes of game time.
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
    bool fightToTheEnd();

  protected:
    double openingSeconds = 0.5; // how long waitForScreen() waits for the opening animation

  private:
    void expectChangesSent(const std::function<void()>& request);
    void tapWhatIsReady();
    bool hasReachedLogin = false;
};
