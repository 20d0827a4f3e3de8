// A test fixture: the client shows its login screen, and a local server is running to which it can log in.
#pragma once
#include "client/Session/PlatformManager.h"
#include "client/Session/ThirdPartSDK.h"
#include "LocalGame.h"
#include "ScreenStand.h"
#include "ui/StartScene.h"
#include <gtest/gtest.h>

struct SessionStand : testing::Test {
    ScreenStand stand;
    LocalGame server;
    SessionStand() {
        Nimbus_Start();
        NimbusInit();
        StartScene_End();
        UIManager_Show("Login");
        stand.takeCalls();
    }
    // Runs some frames. Returns which functions of the screens were called meanwhile: "+Home Home" if Home
    // was loaded and shown (see ScreenStand::calls).
    std::string run(int frames = 15) {
        for (int i = 0; i < frames; ++i) stand.game.step();
        return stand.takeCalls();
    }
    std::string login(const std::string& account = "1001") {
        PlatformManager->account = account;
        ThirdPartSDK_Login();
        return run();
    }
    void send(const CLgcOBuff& message) { server.logic.net.send(server.logic.lastClient, message); }
    static constexpr const char* EntersHome = "+Loading Loading -Loading +Home -Login Home";
};
