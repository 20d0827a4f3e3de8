// Lengths are design units (1136 x 640, origin at the lower left, y up), angles degrees clockwise, durations
// seconds.
#pragma once
#include <algorithm>
#include <cstdint>
#include <glm/vec2.hpp>

using Vec2 = glm::dvec2;

struct Size {
    double width = 0, height = 0;
    bool operator==(const Size&) const = default;
};

struct Rect {
    double x = 0, y = 0, width = 0, height = 0; // x, y is the lower-left corner
    bool contains(Vec2 point) const {
        return point.x >= x && point.y >= y && point.x <= x + width && point.y <= y + height;
    }
    bool empty() const { return width <= 0 || height <= 0; }
    Rect intersected(const Rect& other) const;
    Rect united(const Rect& other) const;
    bool operator==(const Rect&) const = default;
};

struct Color {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;
    bool operator==(const Color&) const = default;
};

// Maps a node's own space into another: (x, y) -> (a x + c y + tx, b x + d y + ty).
struct Affine {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
    Vec2 apply(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    Affine after(const Affine& first) const; // this applied to what first gives
    Affine inverse() const;                  // of a flat one (scale 0): maps everything to the origin
    Rect bounds(const Rect& rect) const;     // the upright box around the mapped rectangle
};
