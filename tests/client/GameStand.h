// The real client against the real local server, over loopback and without a window.
#pragma once
#include "client/Common/Nimbus.h"
#include "client/Common/Settings.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "server/GameServer.h"
#include "TempPath.h"
#include <filesystem>

struct GameStand {
    GameServer server;
    Harness game;
    GameStand() {
        std::filesystem::remove_all(tempPath());
        Harness::findProjectFiles();
        Log.toConsole = false;
        setenv("no_proxy", "*", 1);
        Settings = {};
        Settings.writablePath = tempPath();
        connectTo(server);
        Nimbus_Start();
    }
    ~GameStand() {
        Nimbus_End();
        Settings = {};
        Log.toConsole = true;
    }
    static void connectTo(const GameServer& server) {
        Settings.UpdateServer.Port = server.updatePort;
        Settings.LogicServer[0].Port = server.logicPort;
        Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
    }
    // Frames until it is so; false when it never is.
    template <class Condition>
    bool until(const Condition& reached) {
        for (int frame = 0; frame < 300; ++frame) {
            if (reached()) return true;
            game.step();
        }
        return false;
    }
};
