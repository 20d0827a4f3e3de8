// How the inner area of a view moves: held by a finger, gliding on and slowing down, springing back over an
// edge, or scrolled by code in a given time. All of it is computed exactly, so the frame rate changes
// nothing.
#pragma once
#include "engine/Types.h"
#include <array>

// One axis of the inner offset, which rests between low and high.
struct ScrollAxis {
    double at = 0, speed = 0; // units, units a second
    double low = 0, high = 0;

    bool outside() const { return at < low || at > high; }
    bool moving() const { return speed != 0 || outside(); }
    // Moves on by itself. Without bounce it stops dead at an edge.
    void glide(double seconds, bool bounces);
    // Follows a finger; beyond an edge it lags behind, the more the further it is. `room` is the view's
    // length.
    void pull(double distance, bool bounces, double room);

  private:
    double spring(double seconds); // answers the time left when it came back inside with speed
    double roll(double seconds);   // answers the time left when it reached an edge
};

// The finger's speed at the moment it is lifted, from the way of the last frames.
class FingerSpeed {
  public:
    void clear() { *this = {}; }
    void add(Vec2 way) { now += way; }
    void frame(double seconds); // the frame ends that the ways since the last call belong to
    Vec2 speed() const;         // units a second

  private:
    struct Frame {
        Vec2 way{0, 0};
        double seconds = 0;
    };
    std::array<Frame, 4> last;
    Vec2 now{0, 0};
    std::size_t next = 0;
};
