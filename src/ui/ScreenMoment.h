// What goes with the screens, such as the guide and the money bars, hears how they come and go.
#pragma once
#include "core/Callback.h"
#include <string>

enum class ScreenMoment {
    Shown, // with the screen's name, as Hides and Unloaded
    Hides,
    Unloaded,
    AtRest,      // the front one, after its entrance
    Cleaned,     // all of the account's are gone, at a logout
    ExitBoxLies, // over everything
    ExitBoxGone
};
inline void (*ScreenMoment_Listener)(ScreenMoment moment,
                                     const std::string& screen) = nullptr; // the start hands it in

inline void ScreenMoment_Tell(ScreenMoment moment, const std::string& screen = "") {
    guarded(ScreenMoment_Listener, moment, screen);
}
