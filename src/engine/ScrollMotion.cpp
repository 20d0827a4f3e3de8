#include "engine/ScrollMotion.h"
#include <cmath>

static constexpr double Friction = 2.8;    // after a second e^-2.8 of the speed is left
static constexpr double Spring = 13;       // how hard an edge pulls back
static constexpr double Lag = 0.55;        // beyond an edge the content follows the finger by this share
static constexpr double SlowestGlide = 20; // units a second
static constexpr double FastestThrow = 5000;

void ScrollAxis::glide(double seconds, bool bounces) {
    while (seconds > 0 && moving()) {
        const bool pastEdge = outside() || (at == low && speed < 0) || (at == high && speed > 0);
        if (pastEdge && !bounces) {
            at = std::clamp(at, low, high);
            speed = 0;
        } else {
            seconds = pastEdge ? spring(seconds) : roll(seconds);
        }
    }
}

// A critically damped spring at the edge: x(t) = (x + pull t) e^(-Spring t).
double ScrollAxis::spring(double seconds) {
    const double edge = at < low || (at == low && speed < 0) ? low : high;
    const double x = at - edge, pull = speed + Spring * x;
    const double secondsToEdge = pull * x < 0 ? -x / pull : seconds;
    const double passed = std::min(secondsToEdge, seconds), decay = std::exp(-Spring * passed);
    at = edge + (x + pull * passed) * decay;
    speed = (speed - Spring * pull * passed) * decay;
    if (passed < seconds || (std::abs(at - edge) < 0.5 && std::abs(speed) < SlowestGlide)) {
        at = edge;
        if (passed == seconds) speed = 0;
    }
    return seconds - passed;
}

// Slows down exponentially: x(t) = x + speed / Friction (1 - e^(-Friction t)).
double ScrollAxis::roll(double seconds) {
    const double edge = speed < 0 ? low : high;
    const double share = (edge - at) * Friction / speed; // of the distance that it would roll without an edge
    const double secondsToEdge = share < 1 ? -std::log1p(-share) / Friction : seconds;
    if (secondsToEdge < seconds) {
        at = edge;
        speed *= 1 - share;
        return seconds - secondsToEdge;
    }
    const double decay = std::exp(-Friction * seconds);
    at += speed / Friction * (1 - decay);
    speed *= decay;
    if (std::abs(speed) >= SlowestGlide) return 0;
    speed = 0;
    if (std::abs(at - low) < 1) at = low; // close enough to rest exactly at the edge
    if (std::abs(at - high) < 1) at = high;
    return 0;
}

void ScrollAxis::pull(double distance, bool bounces, double viewLength) {
    speed = 0;
    if (!bounces || viewLength <= 0) {
        at = std::clamp(at + distance, low, high);
        return;
    }
    // Converts the finger's distance beyond an edge into the content's shorter one, and back.
    auto toShown = [viewLength](double beyond) {
        return beyond * Lag * viewLength / (viewLength + Lag * beyond);
    };
    auto toFinger = [viewLength](double shown) {
        return shown * viewLength / (Lag * std::max(viewLength - shown, 1.0));
    };
    double finger = at < low ? low - toFinger(low - at) : at > high ? high + toFinger(at - high) : at;
    finger += distance;
    at = finger < low ? low - toShown(low - finger) : finger > high ? high + toShown(finger - high) : finger;
}

void FingerSpeed::frame(double seconds) {
    last[next] = {current, seconds};
    next = (next + 1) % last.size();
    current = {0, 0};
}

Vec2 FingerSpeed::speed() const {
    auto frameBefore = [this](std::size_t frames) {
        return last[(next + last.size() - frames) % last.size()];
    };
    // The last frame is left out if the finger was only lifted in it, without a movement.
    const std::size_t first = frameBefore(1).movement == Vec2{0, 0} ? 2 : 1;
    Vec2 movement{0, 0};
    double seconds = 0;
    for (std::size_t i = first; i <= last.size() && seconds < 0.09; ++i) {
        movement += frameBefore(i).movement;
        seconds += frameBefore(i).seconds;
    }
    if (seconds <= 0) return {0, 0};
    const Vec2 found = movement / seconds;
    const double length = std::hypot(found.x, found.y);
    return length > FastestThrow ? found * (FastestThrow / length) : found;
}
