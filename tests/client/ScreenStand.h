// Screens built in code, under the names of real ones. They record which of their functions the screen
// manager calls.
#pragma once
#include "client/Nimbus.h"
#include "client/ScreenList.h"
#include "engine/Harness.h"
#include "game/Scp/Scp.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include <map>
#include <string>
#include <utility>

// Starts the UI framework with an empty UI scene, as it is once the start scene has ended.
struct ScreenStand {
    Harness game;
    ScreenStand();
    ~ScreenStand();

    static inline std::string calls; // "+Home" load, "Home" show, "-Home" hide, "~Home" unload
    static inline std::map<std::string, std::function<void()>> onCall; // callbacks that run at such a call

    // The names of the screens on the UI scene, the front one last.
    static std::string visible();
    static std::string taken() { return std::exchange(calls, ""); }
    static void called(const std::string& call);
};
