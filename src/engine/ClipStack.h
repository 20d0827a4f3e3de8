// The clips that are set while nodes draw: tells what is visible, and cuts shapes along the clips. Boxes and
// points are in pixels.
#pragma once
#include "engine/Types.h"
#include <optional>
#include <span>
#include <vector>

class ClipStack {
  public:
    struct Point { // a corner of a shape, and its place in the texture
        double x, y, u, v;
    };
    // The fully visible part of a shape, and the part that fades out. A part with less than three corners is
    // empty.
    struct Parts {
        std::span<const Point> solid, faded;
    };

    void reset(Size screenSize); // removes all clips
    // Clips to a rectangle, within the clips that are already set. `toPixels` maps it to the screen;
    // `fadeWidths`: see Painter::pushClip().
    void push(const Rect& rect, const Affine& toPixels, Vec2 fadeWidths = {});
    // Clips to a sector around the middle of the rectangle, up to half a turn wide. `from` and `to` are the
    // angles of its edges: 0 at twelve o'clock, 1 after a full turn.
    void pushSector(const Rect& rect, const Affine& toPixels, double from, double to, bool clockwise);
    void pop();

    // The box around what is visible.
    Rect bounds() const { return clips.empty() ? screen : screen.intersected(clips.back().box); }
    bool isVisible(const Rect& box) const {
        const Rect shown = bounds();
        return box.x < shown.x + shown.width && shown.x < box.x + box.width &&
               box.y < shown.y + shown.height && shown.y < box.y + box.height;
    }
    bool isUnclipped(const Rect& box) const; // does no clip hide or fade a part of the box?
    // Returns what is visible of a rectangle, which may be rotated. The result is valid until the next call.
    Parts cut(std::span<const Point, 4> corners);
    double opacityAt(const Point& point) const; // for the corners of Parts::faded

  private:
    struct Plane { // a line across the screen; only what lies on its positive side is visible
        double x, y, distance;
        double signedDistance(const Point& p) const { return x * p.x + y * p.y + distance; }
    };
    struct Clip {
        Rect box;
        std::vector<Plane> slanted;  // slanted edges, also those of the clips around this one
        std::optional<Plane> fade{}; // soft edge; signedDistance() is the opacity, from 0 at the edge to 1
    };
    bool cutAt(const Plane& plane);

    Rect screen;
    std::vector<Clip> clips;
    std::vector<Point> cutFrom, cutTo, solid; // used by cut(); members, to keep their memory
};

bool isUpright(const Affine& matrix); // does it neither rotate nor slant?
