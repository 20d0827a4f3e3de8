#include "engine/ScrollMotion.h"
#include <cmath>
#include <utility>

static constexpr double Friction = 2.8;      // after a second e^-2.8 of the speed is left
static constexpr double SpringStrength = 13; // how fast the content springs back to an edge
// Beyond an edge, the content moves less than the finger: at most this share of the finger's distance.
static constexpr double LargestFollowShare = 0.55;
static constexpr double MinGlideSpeed = 20;   // design units a second; slower content stops
static constexpr double MaxFlingSpeed = 5000; // design units a second

void ScrollAxis::glide(double seconds, bool bounces) {
    while (seconds > 0 && moving()) {
        const bool pastEdge = outside() || (at == low && speed < 0) || (at == high && speed > 0);
        if (pastEdge && !bounces) {
            at = clamped(at);
            speed = 0;
        } else {
            seconds = pastEdge ? springBack(seconds) : glideFreely(seconds);
        }
    }
}

// Moves the content like a critically damped spring: after t seconds its distance from the edge is
// (distance + rate * t) * e^(-SpringStrength * t). Returns how many `seconds` are left at the edge, or 0.
double ScrollAxis::springBack(double seconds) {
    const double edge = at < low || (at == low && speed < 0) ? low : high;
    const double distance = at - edge, rate = speed + SpringStrength * distance;
    const double secondsToEdge = rate * distance < 0 ? -distance / rate : seconds;
    const double elapsed = std::min(secondsToEdge, seconds), decay = std::exp(-SpringStrength * elapsed);
    at = edge + (distance + rate * elapsed) * decay;
    speed = (speed - SpringStrength * rate * elapsed) * decay;
    if (elapsed < seconds || (std::abs(at - edge) < 0.5 && std::abs(speed) < MinGlideSpeed)) {
        at = edge;
        if (elapsed == seconds) speed = 0;
    }
    return seconds - elapsed;
}

// Moves the content while friction slows it down. In t seconds it moves by
// (speed / Friction) * (1 - e^(-Friction * t)).
double ScrollAxis::glideFreely(double seconds) {
    const double edge = speed < 0 ? low : high;
    // The distance to the edge, as a share of the distance that the content would glide if there were no
    // edge.
    const double share = (edge - at) * Friction / speed;
    const double secondsToEdge = share < 1 ? -std::log1p(-share) / Friction : seconds;
    if (secondsToEdge < seconds) {
        at = edge;
        speed *= 1 - share;
        return seconds - secondsToEdge;
    }
    const double decay = std::exp(-Friction * seconds);
    at += speed / Friction * (1 - decay);
    speed *= decay;
    if (std::abs(speed) >= MinGlideSpeed) return 0;
    speed = 0;
    if (std::abs(at - low) < 1) at = low; // close enough to rest exactly at the edge
    if (std::abs(at - high) < 1) at = high;
    return 0;
}

void ScrollAxis::pull(double distance, bool bounces, double viewLength) {
    speed = 0;
    if (!bounces || viewLength <= 0) {
        at = clamped(at + distance);
        return;
    }
    // Beyond an edge the content moves less than the finger. toShown() converts the finger's distance from
    // the edge into that of the content, toFinger() converts it back.
    auto toShown = [viewLength](double beyond) {
        return beyond * LargestFollowShare * viewLength / (viewLength + LargestFollowShare * beyond);
    };
    auto toFinger = [viewLength](double shown) {
        return shown * viewLength / (LargestFollowShare * std::max(viewLength - shown, 1.0));
    };
    double finger = at < low ? low - toFinger(low - at) : at > high ? high + toFinger(at - high) : at;
    finger += distance;
    at = finger < low ? low - toShown(low - finger) : finger > high ? high + toShown(finger - high) : finger;
}

void FingerSpeed::endFrame(double seconds) {
    last[next] = {current, seconds};
    next = (next + 1) % last.size();
    current = {0, 0};
}

Vec2 FingerSpeed::speed() const {
    auto frameBefore = [this](std::size_t frames) {
        return last[(next + last.size() - frames) % last.size()];
    };
    // If the finger didn't move in the last frame, it was only lifted then: ignores that frame.
    const std::size_t first = frameBefore(1).movement == Vec2{0, 0} ? 2 : 1;
    Vec2 movement{0, 0};
    double seconds = 0;
    for (std::size_t i = first; i <= last.size() && seconds < 0.09; ++i) {
        movement += frameBefore(i).movement;
        seconds += frameBefore(i).seconds;
    }
    if (seconds <= 0) return {0, 0};
    const Vec2 averageSpeed = movement / seconds;
    const double length = std::hypot(averageSpeed.x, averageSpeed.y);
    return length > MaxFlingSpeed ? averageSpeed * (MaxFlingSpeed / length) : averageSpeed;
}

void ScrollMover::fit(Size newView, Size newContent) {
    const double viewGrowth = newView.height - view.height,
                 contentGrowth = newContent.height - content.height;
    view = newView;
    content = newContent;
    y.at += viewGrowth;
    reportedPosition.y += viewGrowth;
    const bool isInside = !x.outside() && !y.outside();
    x.low = view.width - content.width;
    y.low = view.height - content.height;
    y.at -= contentGrowth;
    reportedPosition.y -= contentGrowth;
    from.y -= contentGrowth;
    to = {x.clamped(to.x), y.clamped(to.y - contentGrowth)};
    if (resting()) return jumpTo(position());
    if (!bounces || isInside) { // the content stays within the edges, also while it is held or glides
        x.at = x.clamped(x.at);
        y.at = y.clamped(y.at);
    }
}

void ScrollMover::jumpTo(Vec2 wanted) {
    x.at = x.clamped(wanted.x);
    y.at = y.clamped(wanted.y);
    if (state != Held) state = Resting;
    reportedPosition = position();
    std::fill(std::begin(wasBeyond), std::end(wasBeyond), false);
}

void ScrollMover::scrollTo(Vec2 wanted, double seconds) {
    from = position();
    to = {x.clamped(wanted.x), y.clamped(wanted.y)};
    elapsed = 0;
    duration = seconds;
    state = Timed;
}

bool ScrollMover::advance(double seconds) {
    bool arrived = false;
    if (state == Held || state == Thrown) finger.endFrame(seconds);
    if (state == Thrown) {
        const Vec2 speed = finger.speed();
        x.speed = speed.x;
        y.speed = speed.y;
        state = Gliding;
    } else if (state == Gliding) {
        x.glide(seconds, bounces);
        y.glide(seconds, bounces);
        arrived = !x.moving() && !y.moving();
    } else if (state == Timed) {
        elapsed += seconds;
        arrived = elapsed >= duration;
        const double remaining = arrived ? 0 : 1 - elapsed / duration;
        x.at = to.x + (from.x - to.x) * remaining * remaining * remaining;
        y.at = to.y + (from.y - to.y) * remaining * remaining * remaining;
    }
    if (arrived) state = Resting;
    return arrived;
}

std::vector<ViewEvent> ScrollMover::takeEvents() {
    using enum ViewEvent;
    std::vector<ViewEvent> events;
    const Vec2 old = std::exchange(reportedPosition, position());
    if (old != position()) events.push_back(Scrolling);
    // The second condition of each `if` is for content that fits into the view, and so is at both edges at
    // once: springing back from beyond one edge must not report the other.
    if (old.y > y.low && old.y <= y.high && y.at <= y.low) events.push_back(Top);
    if (old.y < y.high && old.y >= y.low && y.at >= y.high) events.push_back(Bottom);
    if (old.x < x.high && old.x >= x.low && x.at >= x.high) events.push_back(Left);
    if (old.x > x.low && old.x <= x.high && x.at <= x.low) events.push_back(Right);
    const bool isBeyond[4] = {y.low > y.at, y.at > y.high, x.at > x.high, x.low > x.at};
    const ViewEvent bounceEvents[4] = {BounceTop, BounceBottom, BounceLeft, BounceRight};
    for (int i = 0; i < 4; ++i) {
        if (wasBeyond[i] && !isBeyond[i] && state != Held) events.push_back(bounceEvents[i]);
        wasBeyond[i] = isBeyond[i];
    }
    return events;
}

void ScrollMover::hold() {
    wasStopped = !resting();
    state = Held;
    isDragged = false;
    finger.clear();
}

void ScrollMover::drag(Vec2 distance) {
    state = Held;
    isDragged = true;
    if (direction == Direction::Vertical) distance.x = 0;
    if (direction == Direction::Horizontal) distance.y = 0;
    x.pull(distance.x, bounces, view.width);
    y.pull(distance.y, bounces, view.height);
    finger.add(distance);
}

bool ScrollMover::release() {
    state = isDragged || wasStopped ? Thrown : Resting;
    return state == Thrown;
}

bool ScrollMover::follows(Vec2 moved) const {
    if (std::abs(moved.y) > std::abs(moved.x))
        return direction != Direction::Horizontal && (bounces || y.low < 0);
    return direction != Direction::Vertical && (bounces || x.low < 0);
}

bool ScrollMover::isStoppedByTouch() const {
    // Design units a second. In a view that is slower than this, a touch reaches the widget under the finger.
    constexpr double tappableSpeed = 80;
    return state == Gliding && std::max(std::abs(x.speed), std::abs(y.speed)) > tappableSpeed;
}
