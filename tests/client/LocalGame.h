// A local server for the client under test, with the Settings that lead to it.
#pragma once
#include "client/Common/Settings.h"
#include "server/GameServer.h"
#include "TempPath.h"
#include <cstdlib>
#include <filesystem>

struct LocalGame : GameServer {
    LocalGame() {
        std::filesystem::remove_all(tempPath());
        setenv("no_proxy", "*", 1);
        Settings = {};
        Settings.writablePath = tempPath();
        Settings.UpdateServer.Port = updatePort;
        Settings.LogicServer[0].Port = logicPort;
        Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(httpPort) + "/token.php";
    }
    ~LocalGame() {
        std::filesystem::remove_all(tempPath());
        Settings = {};
    }
};
