// Reports when screens are shown, hidden and so on, to features that must react to any screen: the newcomer's
// guide, and the bars that show the player's money.
#pragma once
#include "core/Callback.h"
#include <string>

enum class ScreenMoment {
    // With the first three, ScreenMoment_Listener also gets the screen's name.
    Shown, // also reported by the battle, as "BattleScene", when one of its controls can be tapped
    Hides,
    Unloaded,
    // The controls of the screen in front are in their places: its opening animation has ended, an
    // animated list (AnimeGridView.h) was filled, or a carousel (Carousel.h) has stopped.
    ContentReady,
    Cleaned,      // a logout has unloaded all screens except those of the login
    ExitBoxShown, // the exit box covers everything
    ExitBoxGone
};
// The function that is called for each of these moments. The client sets it at startup.
inline void (*ScreenMoment_Listener)(ScreenMoment moment, const std::string& screen) = nullptr;

inline void ScreenMoment_Report(ScreenMoment moment, const std::string& screen = "") {
    guarded(ScreenMoment_Listener, moment, screen);
}
