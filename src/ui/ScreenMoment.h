// Tells the guide, the money bars and others that follow the screens when screens are shown and hidden.
#pragma once
#include "core/Callback.h"
#include <string>

enum class ScreenMoment {
    Shown, // the listener gets the screen's name, as with Hides and Unloaded
    Hides,
    Unloaded,
    AtRest,       // the front screen has finished its entrance
    Cleaned,      // a logout has unloaded all screens of the account
    ExitBoxShown, // the exit box covers everything
    ExitBoxGone
};
// Set at startup.
inline void (*ScreenMoment_Listener)(ScreenMoment moment, const std::string& screen) = nullptr;

inline void ScreenMoment_Tell(ScreenMoment moment, const std::string& screen = "") {
    guarded(ScreenMoment_Listener, moment, screen);
}
