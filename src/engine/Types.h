// Basic types. In the whole engine, lengths are in design units (the screen is 1136 x 640, with the origin at
// the lower left and y up), angles in degrees clockwise, and durations in seconds.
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
    Vec2 middle() const { return {x + width / 2, y + height / 2}; }
    bool empty() const { return width <= 0 || height <= 0; }
    Rect intersected(const Rect& other) const {
        const double left = std::max(x, other.x), low = std::max(y, other.y);
        const double right = std::min(x + width, other.x + other.width);
        const double high = std::min(y + height, other.y + other.height);
        return {left, low, std::max(0.0, right - left), std::max(0.0, high - low)};
    }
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
    Affine after(const Affine& first) const { // applies `first`, then this
        return {a * first.a + c * first.b,        b * first.a + d * first.b,
                a * first.c + c * first.d,        b * first.c + d * first.d,
                a * first.tx + c * first.ty + tx, b * first.tx + d * first.ty + ty};
    }
    Affine inverse() const;            // if there is none (a scale of 0), maps everything to the origin
    Rect bounds(const Rect& r) const { // bounding box of the mapped rectangle
        const Vec2 p = apply({r.x, r.y}), q = apply({r.x + r.width, r.y}), s = apply({r.x, r.y + r.height}),
                   t = apply({r.x + r.width, r.y + r.height});
        const double left = std::min(std::min(p.x, q.x), std::min(s.x, t.x)),
                     right = std::max(std::max(p.x, q.x), std::max(s.x, t.x)),
                     low = std::min(std::min(p.y, q.y), std::min(s.y, t.y)),
                     high = std::max(std::max(p.y, q.y), std::max(s.y, t.y));
        return {left, low, right - left, high - low};
    }
};
