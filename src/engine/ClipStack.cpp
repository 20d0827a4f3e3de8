#include "engine/ClipStack.h"
#include <cmath>

bool isUpright(const Affine& m) { return std::abs(m.b) < 1e-9 && std::abs(m.c) < 1e-9; }

void ClipStack::reset(Size screenSize) {
    screen = {0, 0, screenSize.width, screenSize.height};
    clips.clear();
}

void ClipStack::push(const Rect& rect, const Affine& m, Vec2 fadeWidths) {
    Clip clip{m.bounds(rect), {}};
    if (!isUpright(m)) {
        Vec2 corners[] = {m.apply({rect.x, rect.y}), m.apply({rect.x + rect.width, rect.y}),
                          m.apply({rect.x + rect.width, rect.y + rect.height}),
                          m.apply({rect.x, rect.y + rect.height})};
        double side = m.a * m.d - m.b * m.c < 0 ? -1 : 1;
        for (int i = 0; i < 4; i++) {
            Vec2 a = corners[i], direction = (corners[(i + 1) % 4] - a) * side;
            clip.slanted.push_back({-direction.y, direction.x, direction.y * a.x - direction.x * a.y});
        }
    }
    const double fadeWidth = fadeWidths.x * m.a, fadeHeight = fadeWidths.y * m.d;
    if (fadeHeight > 0 && isUpright(m))
        clip.fade = Plane{0, 1 / fadeHeight, -clip.box.y / fadeHeight};
    else if (fadeWidth > 0 && isUpright(m))
        clip.fade = Plane{-1 / fadeWidth, 0, (clip.box.x + clip.box.width) / fadeWidth};
    else if (!clips.empty())
        clip.fade = clips.back().fade;
    if (!clips.empty()) {
        clip.box = clip.box.intersected(clips.back().box);
        for (const Plane& plane : clips.back().slanted) clip.slanted.push_back(plane);
    }
    clips.push_back(std::move(clip));
}

void ClipStack::pushSector(const Rect& rect, const Affine& m, double from, double to, bool clockwise) {
    const Vec2 centre = m.apply(rect.middle());
    const double flip = clockwise ? 1 : -1, side = flip * (m.a * m.d - m.b * m.c < 0 ? -1 : 1);
    // Returns the edge at the angle `turn`. An `after` of 1 hides what comes before this edge, -1 what comes
    // after it.
    const auto edge = [&](double turn, double after) {
        const double angle = turn * 2 * M_PI;
        const Vec2 direction =
            m.apply(rect.middle() + Vec2{flip * std::sin(angle), std::cos(angle)}) - centre;
        const double s = side * after;
        Plane plane{s * direction.y, -s * direction.x, 0};
        plane.distance = -(plane.x * centre.x + plane.y * centre.y);
        return plane;
    };
    Clip clip = clips.empty() ? Clip{{-1e9, -1e9, 2e9, 2e9}, {}} : clips.back();
    clip.slanted.push_back(edge(from, 1));
    clip.slanted.push_back(edge(to, -1));
    clips.push_back(std::move(clip));
}

void ClipStack::pop() {
    if (!clips.empty()) clips.pop_back();
}

bool ClipStack::isUnclipped(const Rect& box) const {
    if (clips.empty()) return true;
    const auto& [clipBox, slanted, fade] = clips.back();
    // Clips fade towards their right or lower edge, so the box is faintest in its lower right corner.
    const double right = box.x + box.width;
    return box.x >= clipBox.x && right <= clipBox.x + clipBox.width && box.y >= clipBox.y &&
           box.y + box.height <= clipBox.y + clipBox.height && slanted.empty() &&
           (!fade || fade->signedDistance({right, box.y, 0, 0}) >= 1);
}

ClipStack::Parts ClipStack::cut(std::span<const Point, 4> corners) {
    double left = 1e18, right = -1e18, low = 1e18, high = -1e18;
    for (const Point& p : corners) {
        left = std::min(left, p.x);
        right = std::max(right, p.x);
        low = std::min(low, p.y);
        high = std::max(high, p.y);
    }
    const auto overlaps = [&](const Rect& area) {
        return left < area.x + area.width && right > area.x && low < area.y + area.height && high > area.y;
    };
    const Rect box{left, low, right - left, high - low};
    if (!overlaps(screen)) return {};
    if (isUnclipped(box)) return {corners, {}};
    const Clip& clip = clips.back();
    if (!overlaps(clip.box)) return {};

    // Cuts the shape along each edge of the clip in turn.
    cutFrom.assign(corners.begin(), corners.end());
    const double clipRight = clip.box.x + clip.box.width, clipHigh = clip.box.y + clip.box.height;
    if (box.x < clip.box.x) cutAt({1, 0, -clip.box.x});
    if (box.x + box.width > clipRight) cutAt({-1, 0, clipRight});
    if (box.y < clip.box.y) cutAt({0, 1, -clip.box.y});
    if (box.y + box.height > clipHigh) cutAt({0, -1, clipHigh});
    for (const Plane& plane : clip.slanted) cutAt(plane);
    if (!clip.fade) return {cutFrom, {}};
    // Separates the part that fades out: only corners have an opacity of their own, so the fade must begin at
    // corners.
    const auto& [x, y, distance] = *clip.fade;
    if (!cutAt({x, y, distance - 1})) return {cutFrom, {}};
    std::swap(solid, cutFrom);
    std::swap(cutFrom, cutTo);
    cutAt({-x, -y, 1 - distance});
    return {solid, cutFrom};
}

double ClipStack::opacityAt(const Point& point) const {
    return std::max(0.0, clips.back().fade->signedDistance(point));
}

// Cuts the convex shape in cutFrom along a line. Returns false if all of it is visible; otherwise cutTo keeps
// the shape as it was before.
bool ClipStack::cutAt(const Plane& plane) {
    if (std::ranges::all_of(cutFrom, [&](const Point& p) { return plane.signedDistance(p) >= 0; }))
        return false;
    cutTo.clear();
    for (std::size_t i = 0; i < cutFrom.size(); i++) {
        const Point &a = cutFrom[i], &b = cutFrom[(i + 1) % cutFrom.size()];
        double da = plane.signedDistance(a), db = plane.signedDistance(b);
        if (da >= 0) cutTo.push_back(a);
        if ((da >= 0) == (db >= 0)) continue;
        double t = da / (da - db);
        cutTo.push_back(
            {a.x + (b.x - a.x) * t, a.y + (b.y - a.y) * t, a.u + (b.u - a.u) * t, a.v + (b.v - a.v) * t});
    }
    std::swap(cutFrom, cutTo);
    return true;
}
