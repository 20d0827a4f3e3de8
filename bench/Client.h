// Starts the client for a benchmark, and measures the memory of the process.
#pragma once
#include "client/EnterAs.h"
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "core/Log.h"
#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Texture.h"
#include "ui/StartScene.h"
#include "ui/UIManager.h"
#include <filesystem>
#include <fstream>
#include <string>
#include <unistd.h>

inline void findProjectFiles() {
    Log.toConsole = false;
    Harness::findProjectFiles();
    Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-bench";
    Settings.leadsNewcomers = false;
}

// Starts the client, logs in with this account, and shows the home screen.
inline void enterGame(const std::string& account) {
    findProjectFiles();
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    enterAs(createAccount(account));
    UIManager_Show("Home");
}

// Returns the private memory of the process. The files of the program and its libraries don't count, because
// the system maps a different part of them in each run.
inline double megabytes() {
    std::ifstream file("/proc/self/statm");
    double all = 0, resident = 0, shared = 0;
    file >> all >> resident >> shared;
    return (resident - shared) * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

// Returns the memory of the process with an empty window, in megabytes. Benchmarks subtract it.
inline double megabytesOfEmptyWindow(App& app) {
    for (int i = 0; i < 10; ++i) { // until the driver has allocated all its buffers
        app.drawFrame();
        readScreen(1, 1);
    }
    return megabytes();
}
