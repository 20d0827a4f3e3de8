// Ignores quick taps after new content has appeared on the screen, because they were meant for the old one.
// Used by the TouchDispatcher. All functions get the time as `now`, in seconds.
#pragma once
#include "engine/Types.h"
#include <optional>

class TapFilter {
  public:
    // Call one of these functions when new content appears. Touch.h tells how they differ.
    void ignoreQuickTaps();
    void ignoreQuickTapsOnPage();
    void ignoreQuickTapsThatCost();

    void beginFrame(double now); // call it before the touches of the frame are handled
    bool accepts(Vec2 point, double now) const;
    bool beginTouch(Vec2 point, double now); // returns false if the touch must be ignored
    // Call it whenever the finger that is down has moved or was lifted, also after an ignored touch. A
    // cancelled touch has the point {0, 0}.
    void trackFinger(Vec2 point, double now);

  private:
    bool isContentUndrawn = false; // new content has appeared, but no frame has shown it yet
    bool isInputOutdated = false;  // this frame's touches were made before the new content was drawn
    // Set by ignoreQuickTaps(): after the new content was drawn, taps are ignored for another moment, so that
    // the player can look at it.
    bool needsGlance = false;
    std::optional<double> contentShownAt; // empty after a touch that wasn't ignored
    double tapsIgnoredUntil = 0;          // applies only to taps in the same place as the last one
    double pressedAt = 0;                 // when the last touch began, ignored or not
    double lastAt = 0;                    // when trackFinger() was last called, and with which point
    Vec2 lastPoint{};
};
