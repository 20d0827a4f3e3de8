// Calculates how the content of a scroll view moves: it follows the finger, glides on and slows down when the
// finger is lifted, and springs back from beyond an edge. Positions are exact functions of time, so the frame
// rate doesn't matter.
#pragma once
#include "engine/Types.h"
#include <array>

// The content's position and speed on one axis. It comes to rest only at positions from `low` to `high`.
// Lengths are in design units, speeds in design units a second.
struct ScrollAxis {
    double at = 0, speed = 0;
    double low = 0, high = 0;

    bool outside() const { return at < low || at > high; }
    bool moving() const { return speed != 0 || outside(); }
    // Lets the content glide on for `seconds`. Call it in each frame after the finger was lifted. Without
    // `bounces` the content stops at an edge.
    void glide(double seconds, bool bounces);
    // Lets the content follow the finger, which has moved by `distance`. Beyond an edge it follows less and
    // less. `viewLength` is the view's width or height.
    void pull(double distance, bool bounces, double viewLength);

  private:
    // These two functions move the content for `seconds`, and return how many of them are left if it reaches
    // an edge earlier.
    double springBack(double seconds);  // pulls it back from beyond an edge
    double glideFreely(double seconds); // slows it down until it stops or reaches an edge
};

// Calculates how fast the finger was when it was lifted, from its movements in the last frames.
class FingerSpeed {
  public:
    void clear() { *this = {}; }
    void add(Vec2 movement) { current += movement; }
    // Stores how far the finger has moved in this frame. Call it at the end of each frame, with the frame's
    // length.
    void endFrame(double seconds);
    Vec2 speed() const; // design units a second

  private:
    struct Frame {
        Vec2 movement{0, 0};
        double seconds = 0;
    };
    std::array<Frame, 4> last;
    Vec2 current{0, 0};
    std::size_t next = 0;
};
