// How the inner area of a scroll view moves: dragged by a finger, gliding on and slowing down, springing back
// from beyond an edge. Positions are exact functions of time, so the frame rate doesn't matter.
#pragma once
#include "engine/Types.h"
#include <array>

// One axis of the inner area's offset, which rests between low and high.
struct ScrollAxis {
    double at = 0, speed = 0; // design units, design units a second
    double low = 0, high = 0;

    bool outside() const { return at < low || at > high; }
    bool moving() const { return speed != 0 || outside(); }
    // Moves on after the finger was lifted. Without `bounces` the area stops at an edge.
    void glide(double seconds, bool bounces);
    // Follows the finger; beyond an edge the area follows less and less. `viewLength` is the view's length on
    // this axis.
    void pull(double distance, bool bounces, double viewLength);

  private:
    double spring(double seconds); // pulls back to the edge; returns the seconds left when it got there
    double roll(double seconds);   // rolls on inside; returns the seconds left when it reached an edge
};

// The finger's speed when it is lifted, from its movements in the last frames.
class FingerSpeed {
  public:
    void clear() { *this = {}; }
    void add(Vec2 movement) { current += movement; }
    void frame(double seconds); // ends a frame with all movements since the last one
    Vec2 speed() const;         // units a second

  private:
    struct Frame {
        Vec2 movement{0, 0};
        double seconds = 0;
    };
    std::array<Frame, 4> last;
    Vec2 current{0, 0};
    std::size_t next = 0;
};
