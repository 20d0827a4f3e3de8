#include "engine/TapFilter.h"
#include <algorithm>
#include <cmath>
#include <utility>

void TapFilter::ignoreQuickTapsOnPage() { isContentUndrawn = true; }

void TapFilter::ignoreQuickTaps() { isContentUndrawn = needsGlance = true; }

void TapFilter::ignoreQuickTapsThatCost() {
    constexpr double pause = 0.53; // seconds from the beginning of the last tap until another one may count
    ignoreQuickTaps();
    tapsIgnoredUntil = std::max(tapsIgnoredUntil, pressedAt + pause);
}

void TapFilter::beginFrame(double now) {
    // If the last frame changed the content, ignores the touches that have arrived since: the player made
    // them before he could see the new content.
    isInputOutdated = std::exchange(isContentUndrawn, false);
    if (!isInputOutdated) return;
    // The player sees the new content only from now on: ignores his taps for another moment, so that he can
    // look at it first. A long pause since his last tap doesn't change that, because he may only have waited
    // for a slow server.
    constexpr double glanceSeconds = 0.2;
    contentShownAt = now;
    if (std::exchange(needsGlance, false)) tapsIgnoredUntil = std::max(tapsIgnoredUntil, now + glanceSeconds);
}

bool TapFilter::accepts(Vec2 point, double now) const {
    // Quick taps are ignored only in the first second after new content: a player who keeps tapping longer
    // than that does it on purpose.
    constexpr double samePlaceDistance = 40, // design units; only taps closer to the last one are ignored
        shortPause = 0.35,                   // seconds; taps that follow the last one sooner are ignored
        longestIgnored = 1; // seconds after the new content appeared; later taps aren't ignored
    if (isContentUndrawn || isInputOutdated) return false;
    const bool isQuickTap = now - lastAt < shortPause || now < tapsIgnoredUntil;
    return !isQuickTap || !contentShownAt || now - *contentShownAt > longestIgnored ||
           std::hypot(point.x - lastPoint.x, point.y - lastPoint.y) >= samePlaceDistance;
}

bool TapFilter::beginTouch(Vec2 point, double now) {
    pressedAt = now;
    if (!accepts(point, now)) return false;
    contentShownAt.reset();
    return true;
}

void TapFilter::trackFinger(Vec2 point, double now) {
    lastPoint = point;
    lastAt = now;
}
