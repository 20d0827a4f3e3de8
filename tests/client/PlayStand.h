// What a player does, with the real screens and the real server: widgets are tapped by their names.
#pragma once
#include "client/Common/Nimbus.h"
#include "client/Common/UIManager.h"
#include "client/Net/ClientSession.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "LocalGame.h"
#include <gtest/gtest.h>

struct PlayStand : testing::Test {
    LocalGame server;
    Harness game;
    PlayStand() {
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
    void reachLoginScreen() {
        ASSERT_TRUE(until([] { return UIManager_IsLoaded("Bulletin"); }));
        ASSERT_TRUE(tap("button_ok"));
    }
};
