#include "core/Callback.h"
#include "engine/Views.h"
#include <cmath>
#include <glm/common.hpp>

struct ScrollView::Drag {
    bool on = false;
};

ScrollView::ScrollView() : area(std::make_shared<Node>()), drag(std::make_shared<Drag>()) {
    area->setAnchor({0, 0});
    Node::add(area, 0);
    setTouch(true);
}

std::shared_ptr<ScrollView> ScrollView::create(Size size, Direction direction) {
    std::shared_ptr<ScrollView> view(new ScrollView);
    view->setDirection(direction);
    view->setSize(size);
    return view;
}

void ScrollView::setDirection(Direction direction) { way = direction; }

void ScrollView::add(const NodePtr& child, int z) { area->add(child, z); }
void ScrollView::removeAllChildren(bool cleanUp) { area->removeAllChildren(cleanUp); }

Size ScrollView::innerSize() const { return area->size(); }
Vec2 ScrollView::innerOffset() const { return area->position(); }

void ScrollView::setInnerSize(Size wanted) {
    const Size old = area->size();
    const Size now{std::max(wanted.width, size().width), std::max(wanted.height, size().height)};
    area->setSize(now);
    moveInner(area->position() + Vec2{0, old.height - now.height}, false);
}

void ScrollView::setSize(Size now) {
    const Size old = size();
    Panel::setSize(now);
    area->setPosition(area->position() + Vec2{0, now.height - old.height});
    setInnerSize(area->size());
}

void ScrollView::moveInner(Vec2 offset, bool reports) {
    const Vec2 least{size().width - innerSize().width, size().height - innerSize().height};
    const Vec2 before = area->position();
    area->setPosition(glm::clamp(offset, least, Vec2{0, 0}));
    if (reports && area->position() != before) report(ViewEvent::Scrolling);
}

void ScrollView::report(ViewEvent event) {
    const NodePtr held = self();
    const auto called = listener;
    guarded(called, *this, event);
}

void ScrollView::jumpToTop() { moveInner({innerOffset().x, size().height - innerSize().height}, false); }
void ScrollView::jumpToBottom() { moveInner({innerOffset().x, 0}, false); }
void ScrollView::jumpToLeft() { moveInner({0, innerOffset().y}, false); }
void ScrollView::jumpToRight() { moveInner({size().width - innerSize().width, innerOffset().y}, false); }

void ScrollView::jumpToPercent(double percent) {
    const double share = std::clamp(percent, 0.0, 100.0) / 100;
    Vec2 offset = innerOffset();
    if (way != Direction::Horizontal) offset.y = (size().height - innerSize().height) * (1 - share);
    if (way != Direction::Vertical) offset.x = (size().width - innerSize().width) * share;
    moveInner(offset, false);
}

void ScrollView::scrollToPercent(double percent, double) { jumpToPercent(percent); }
void ScrollView::scrollTo(Vec2 offset, double) { moveInner(offset, false); }

bool ScrollView::takesDrag(Vec2 moved) const {
    const bool upright = std::abs(moved.y) > std::abs(moved.x);
    if (!touch() || !enabled()) return false;
    if (upright) return way != Direction::Horizontal && (bounces || innerSize().height > size().height);
    return way != Direction::Vertical && (bounces || innerSize().width > size().width);
}

void ScrollView::touched(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::Moved) {
        Vec2 step = touch.delta();
        if (way == Direction::Vertical) step.x = 0;
        if (way == Direction::Horizontal) step.y = 0;
        moveInner(innerOffset() + step, true);
    }
    Panel::touched(phase, touch);
}

NodePtr ScrollView::cloneSelf() const {
    auto copy = create(size(), way);
    copyViewTo(*copy);
    return copy;
}

void ScrollView::copyViewTo(ScrollView& copy) const {
    copyPanelTo(copy);
    copy.way = way;
    copy.bounces = bounces;
    copy.setInnerSize(innerSize());
}
