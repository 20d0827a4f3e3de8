#include "ui/Tip.h"
#include "engine/Director.h"
#include <algorithm>

// Puts the tooltip above the finger. If there is not enough space up there, puts it to the left of the
// finger, or to the right if there is not enough space on the left.
void Tip_PutBeside(Node& tip, Vec2 finger) {
    constexpr double distance = 50;
    const Vec2 at = tip.parent()->fromWorld(finger);
    const Rect box = tip.toParent().bounds(tip.box());
    // The tooltip's size in its parent's units: tip.size() would be wrong if the tooltip is scaled.
    const double width = box.width, height = box.height;
    Vec2 foot{0, 0}; // the middle of the tip's lower edge
    if (at.y > 0 && at.y < DesignHeight - height - distance) {
        foot = {std::clamp(at.x, width / 2, std::max(width / 2, DesignWidth - width / 2)), at.y + distance};
    } else {
        const bool right = at.x < width;
        const double gap = std::min(distance, at.x - width);
        foot = {right ? at.x + distance + width / 2 : at.x - gap - width / 2, DesignHeight - height};
    }
    tip.setPosition(foot + Vec2{(tip.anchor().x - 0.5) * width, tip.anchor().y * height});
}

void Tip_OpenOnTouch(const WidgetPtr& cell, std::function<void(Vec2 finger)> open) {
    if (!cell) return; // null if an included layout file is broken
    cell->setTouch(true);
    cell->onTouch([open = std::move(open)](Widget& widget, TouchPhase phase) {
        if (phase == TouchPhase::Began) open(widget.touchStart());
    });
}
