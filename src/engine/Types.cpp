#include "engine/Types.h"
#include <cmath>
#include <glm/common.hpp>

Rect Rect::intersected(const Rect& other) const {
    double left = std::max(x, other.x), low = std::max(y, other.y);
    double right = std::min(x + width, other.x + other.width);
    double high = std::min(y + height, other.y + other.height);
    return {left, low, std::max(0.0, right - left), std::max(0.0, high - low)};
}

Rect Rect::united(const Rect& other) const {
    if (empty()) return other;
    if (other.empty()) return *this;
    double left = std::min(x, other.x), low = std::min(y, other.y);
    return {left, low, std::max(x + width, other.x + other.width) - left,
            std::max(y + height, other.y + other.height) - low};
}

Affine Affine::after(const Affine& first) const {
    return {a * first.a + c * first.b, b * first.a + d * first.b,        a * first.c + c * first.d,
            b * first.c + d * first.d, a * first.tx + c * first.ty + tx, b * first.tx + d * first.ty + ty};
}

Affine Affine::inverse() const {
    double area = a * d - b * c;
    if (area == 0 || !std::isfinite(1 / area)) return {0, 0, 0, 0, 0, 0};
    return {d / area, -b / area, -c / area, a / area, (c * ty - d * tx) / area, (b * tx - a * ty) / area};
}

Rect Affine::bounds(const Rect& r) const {
    Vec2 corners[] = {apply({r.x, r.y}), apply({r.x + r.width, r.y}), apply({r.x, r.y + r.height}),
                      apply({r.x + r.width, r.y + r.height})};
    Vec2 low = corners[0], high = corners[0];
    for (Vec2 corner : corners) {
        low = glm::min(low, corner);
        high = glm::max(high, corner);
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}
