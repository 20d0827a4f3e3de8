// A local server for the client under test, with the Settings that lead to it. New players begin in the hub, and nobody
// speaks to them, unless the test asks for it.
#pragma once
#include "client/Settings.h"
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
