#include "engine/Types.h"
#include <cmath>

Rect Rect::united(const Rect& other) const {
    if (empty()) return other;
    if (other.empty()) return *this;
    double left = std::min(x, other.x), low = std::min(y, other.y);
    return {left, low, std::max(x + width, other.x + other.width) - left,
            std::max(y + height, other.y + other.height) - low};
}

Affine Affine::inverse() const {
    double determinant = a * d - b * c;
    if (determinant == 0 || !std::isfinite(1 / determinant)) return {0, 0, 0, 0, 0, 0};
    return {d / determinant,
            -b / determinant,
            -c / determinant,
            a / determinant,
            (c * ty - d * tx) / determinant,
            (b * tx - a * ty) / determinant};
}
