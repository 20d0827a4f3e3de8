// Calculates how the content of a scroll view moves: it follows the finger, glides on and slows down when the
// finger is lifted, and springs back from beyond an edge. Positions are exact functions of time, so the frame
// rate doesn't matter.
#pragma once
#include "engine/Types.h"
#include <array>
#include <vector>

// What a view tells its listener. Top, Bottom, Left, Right: the content has reached this edge. Bounce...: the
// content was pulled beyond this edge and has sprung back.
enum class ViewEvent {
    Scrolling,
    Top,
    Bottom,
    Left,
    Right,
    BounceTop,
    BounceBottom,
    BounceLeft,
    BounceRight
};
enum class Direction { Vertical, Horizontal, Both };

// The content's position and speed on one axis. It comes to rest only at positions from `low` to `high`.
// Lengths are in design units, speeds in design units a second.
struct ScrollAxis {
    double at = 0, speed = 0;
    double low = 0, high = 0;

    bool outside() const { return at < low || at > high; }
    double clamped(double position) const { return std::clamp(position, low, high); }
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

// Moves the content of a scroll view. Positions are those of the content's lower-left corner in the view.
class ScrollMover {
  public:
    Direction direction = Direction::Vertical;
    bool bounces = true;

    // Takes over new sizes. The content is at least as large as the view, and keeps its distance to the
    // view's top and left edges.
    void fit(Size newView, Size newContent);
    Vec2 position() const { return {x.at, y.at}; }
    Vec2 lowestPosition() const { return {x.low, y.low}; } // the highest is 0, 0
    bool resting() const { return state == Resting; }

    // Neither function moves the content beyond its edges.
    void jumpTo(Vec2 wanted); // takeEvents() doesn't report this move
    void scrollTo(Vec2 wanted, double seconds);
    bool advance(double seconds); // called once a frame; returns true if the content has come to rest
    // Returns what has happened since the last call: that the content has moved, then which edges it has
    // reached, then at which edges it has sprung back.
    std::vector<ViewEvent> takeEvents();

    // --- the finger on the view
    void hold(); // stops the content
    void drag(Vec2 distance);
    // Lets the content glide on. If the finger has neither dragged nor stopped it, returns false: it was a
    // tap.
    bool release();
    bool held() const { return state == Held; }
    bool dragged() const { return isDragged; }
    bool follows(Vec2 moved) const; // can the content move in the direction of this drag?
    bool isStoppedByTouch() const;  // see TouchTarget

  private:
    // Thrown: the finger has just been lifted; the content glides from the next frame on. Timed: scrollTo()
    // moves the content to a position in a given time.
    enum { Resting, Held, Thrown, Gliding, Timed } state = Resting;
    ScrollAxis x, y;
    Size view, content;
    // While a finger is on the view (state Held):
    FingerSpeed finger;
    bool isDragged = false, wasStopped = false; // wasStopped: the content was moving when touched
    // While scrollTo() moves the content (state Timed):
    Vec2 from{0, 0}, to{0, 0};        // where the movement starts and ends
    double elapsed = 0, duration = 0; // seconds since its start, and its whole length
    // For takeEvents(): the position at its last call, and whether the content was beyond the top, bottom,
    // left or right edge. Jumps and changes of size move this position, too, so that they aren't reported.
    Vec2 reportedPosition{0, 0};
    bool wasBeyond[4] = {};
};
