#include "engine/Action.h"
#include <algorithm>
#include <cmath>
#include <numbers>

namespace {
// Tolerance in seconds: frames of 1/30 s may add up to slightly less than the duration, and the action would
// end one frame late.
constexpr double rounding = 1e-7;
} // namespace

double Action::step(Node& node, double seconds) {
    if (!begun) begin(node);
    begun = true;
    elapsed += seconds;
    const double length = duration();
    if (elapsed < length - rounding) {
        progress(node, eased(easing, elapsed / length));
        return -1;
    }
    progress(node, 1);
    return std::max(0.0, elapsed - length);
}

void Action::rewind() {
    elapsed = 0;
    begun = stopped = false;
}

double eased(Ease ease, double t) {
    constexpr double overshoot = 1.70158, period = 0.3, pi = std::numbers::pi;
    const double back = t - 1;
    switch (ease) {
    case Ease::Linear:
        return t;
    case Ease::BackIn:
        return t * t * ((overshoot + 1) * t - overshoot);
    case Ease::BackOut:
        return back * back * ((overshoot + 1) * back + overshoot) + 1;
    case Ease::ElasticOut:
        if (t <= 0 || t >= 1) return t;
        return std::pow(2, -10 * t) * std::sin((t - period / 4) * 2 * pi / period) + 1;
    case Ease::CubicOut:
        return back * back * back + 1;
    case Ease::SineInOut:
        return (1 - std::cos(pi * t)) / 2;
    case Ease::QuadIn:
        return t * t;
    case Ease::QuadOut:
        return t * (2 - t);
    }
    return t;
}
