#include "ui/Tip.h"
#include "engine/Director.h"
#include <algorithm>

// Above the finger; near the top of the screen to its right, and where there is no room to its left.
void Tip_PutBeside(Node& tip, Vec2 finger) {
    constexpr double distance = 50;
    const Vec2 at = tip.parent()->fromWorld(finger);
    const Rect box = tip.toParent().bounds(tip.box());
    const double width = box.width, height = box.height; // in a squeezed layer it keeps its shape
    Vec2 foot{0, 0};                                     // the middle of its lower edge
    if (at.y > 0 && at.y < DesignHeight - height - distance) {
        foot = {std::clamp(at.x, width / 2, std::max(width / 2, DesignWidth - width / 2)), at.y + distance};
    } else {
        const bool right = at.x < width;
        const double room = std::min(distance, at.x - width);
        foot = {right ? at.x + distance + width / 2 : at.x - room - width / 2, DesignHeight - height};
    }
    tip.setPosition(foot + Vec2{(tip.anchor().x - 0.5) * width, tip.anchor().y * height});
}

void Tip_OpensOn(const WidgetPtr& cell, std::function<void(Vec2 finger)> open) {
    if (!cell) return; // what a layout includes may be broken
    cell->setTouch(true);
    cell->onTouch([open = std::move(open)](Widget& widget, TouchPhase phase) {
        if (phase == TouchPhase::Began) open(widget.touchBeganAt());
    });
}
