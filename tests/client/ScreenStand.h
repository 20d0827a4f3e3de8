// Replaces all screens of the game by empty ones with a single button. These log which of their functions the
// screen manager calls, so that tests can check the order.
#pragma once
#include "client/Nimbus.h"
#include "client/ScreenList.h"
#include "engine/Harness.h"
#include "game/Scp/Scp.h"
#include "ui/Screen.h"
#include <map>
#include <string>
#include <utility>

// Starts the screen manager without any open screen, as it is when the logo and the update are over.
struct ScreenStand {
    Harness game;
    ScreenStand();
    ~ScreenStand();

    // The log of calls: "+Home" if the screen Home was loaded, "Home" if it was shown, "-Home" if it was
    // hidden, "~Home" if it was unloaded.
    static inline std::string calls;
    // Functions that the test wants to run during a call. The key is the call as it is logged, such as
    // "-Home".
    static inline std::map<std::string, std::function<void()>> onCall;

    // Returns the names of the open screens, the front one last.
    static std::string visible();
    static std::string takeCalls() { return std::exchange(calls, ""); }
    static void logCall(const std::string& call);
};
