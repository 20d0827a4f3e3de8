// Runs the client together with a local server, for fuzz tests that need both.
#pragma once
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "engine/Harness.h"
#include "server/GameServer.h"
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

// Connects client and server through the global Settings: the constructor writes the ports of the
// running server into them before it starts the client. `server` is declared first, so it exists
// before `game` and outlives it.
struct ClientStand {
    GameServer server;
    Harness game;
    ClientStand() {
        Harness::findProjectFiles();
        // The process id keeps fuzzers that run in parallel apart.
        Settings.writablePath =
            std::filesystem::temp_directory_path() / ("nimbus-fuzz-client." + std::to_string(getpid()));
        Settings.UpdateServer.Port = server.updatePort;
        Settings.LogicServer[0].Port = server.logicPort;
        Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
        setenv("no_proxy", "*", 1);
        Nimbus_Start();
    }
    ~ClientStand() {
        Nimbus_End();
        // Needs the path, so it comes before the reset of Settings.
        std::filesystem::remove_all(Settings.writablePath);
        Settings = {};
    }
    void run(int frames, double seconds = Harness::Frame) { // `seconds`: duration of each frame
        for (int i = 0; i < frames; ++i) game.step(seconds);
    }
};
