// Starts a local server for the client under test, and changes the Settings so that the client connects to
// it. New players begin on the home screen, without the tutorial, unless the test asks for it.
#pragma once
#include "client/Session/Settings.h"
#include "server/GameServer.h"
#include "TempPath.h"
#include <cstdlib>
#include <filesystem>

struct LocalGame : GameServer {
    explicit LocalGame(bool leadsNewcomers = false) {
        std::filesystem::remove_all(tempPath());
        setenv("no_proxy", "*", 1);
        Settings = SettingsState();
        Settings.writablePath = tempPath();
        Settings.leadsNewcomers = leadsNewcomers;
        Settings.UpdateServer.Port = updatePort;
        Settings.LogicServer[0].Port = logicPort;
        Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(httpPort) + "/token.php";
    }
    ~LocalGame() {
        std::filesystem::remove_all(tempPath());
        Settings = SettingsState();
    }
};
