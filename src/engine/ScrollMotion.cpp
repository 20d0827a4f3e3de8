#include "engine/ScrollMotion.h"
#include <cmath>

static constexpr double Friction = 2.8;    // share of the speed lost in a second, as an exponent
static constexpr double Spring = 13;       // how hard an edge pulls back
static constexpr double Lag = 0.55;        // of what is pulled over an edge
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
    const double back = pull * x < 0 ? -x / pull : seconds; // when it crosses the edge
    const double passed = std::min(back, seconds), left = std::exp(-Spring * passed);
    at = edge + (x + pull * passed) * left;
    speed = (speed - Spring * pull * passed) * left;
    if (passed < seconds || (std::abs(at - edge) < 0.5 && std::abs(speed) < SlowestGlide)) {
        at = edge;
        if (passed == seconds) speed = 0;
    }
    return seconds - passed;
}

// Loses speed evenly: x(t) = x + speed / Friction (1 - e^(-Friction t)).
double ScrollAxis::roll(double seconds) {
    const double edge = speed < 0 ? low : high;
    const double share = (edge - at) * Friction / speed; // of all the way it would go
    const double until = share < 1 ? -std::log1p(-share) / Friction : seconds;
    if (until < seconds) {
        at = edge;
        speed *= 1 - share;
        return seconds - until;
    }
    const double left = std::exp(-Friction * seconds);
    at += speed / Friction * (1 - left);
    speed *= left;
    if (std::abs(speed) >= SlowestGlide) return 0;
    speed = 0;
    if (std::abs(at - low) < 1) at = low; // so close that it counts as arrived
    if (std::abs(at - high) < 1) at = high;
    return 0;
}

void ScrollAxis::pull(double distance, bool bounces, double room) {
    speed = 0;
    if (!bounces || room <= 0) {
        at = std::clamp(at + distance, low, high);
        return;
    }
    // Where the finger would have it, were there no lag.
    auto lagged = [room](double beyond) { return beyond * Lag * room / (room + Lag * beyond); };
    auto straight = [room](double shown) { return shown * room / (Lag * std::max(room - shown, 1.0)); };
    double finger = at < low ? low - straight(low - at) : at > high ? high + straight(at - high) : at;
    finger += distance;
    at = finger < low ? low - lagged(low - finger) : finger > high ? high + lagged(finger - high) : finger;
}

void FingerSpeed::frame(double seconds) {
    last[next] = {now, seconds};
    next = (next + 1) % last.size();
    now = {0, 0};
}

Vec2 FingerSpeed::speed() const {
    auto before = [this](std::size_t frames) { return last[(next + last.size() - frames) % last.size()]; };
    // A finger is often lifted in a frame of its own, without a way.
    const std::size_t first = before(1).way == Vec2{0, 0} ? 2 : 1;
    Vec2 way{0, 0};
    double seconds = 0;
    for (std::size_t i = first; i <= last.size() && seconds < 0.09; ++i) {
        way += before(i).way;
        seconds += before(i).seconds;
    }
    if (seconds <= 0) return {0, 0};
    const Vec2 found = way / seconds;
    const double length = std::hypot(found.x, found.y);
    return length > FastestThrow ? found * (FastestThrow / length) : found;
}
