#include "core/Callback.h"
#include "engine/Views.h"
#include <cmath>
#include <utility>

// Calls advance() in each frame, in AnimationPhase::RealTime. Node::cleanUp() doesn't drop animations of this
// phase, so a view keeps this one when it is removed from its parent. All views share one object.
struct ScrollView::FrameCall final : Animated {
    bool advance(Node& node, double seconds) override {
        static_cast<ScrollView&>(node).advance(seconds);
        return true;
    }
};

struct ScrollView::Area final : Node {
    explicit Area(ScrollView& around) : view(around) { setAnchor({0, 0}); }
    void childChanged(Node& child) override {
        if (parent() == &view) view.contentChanged(child);
    }
    ScrollView& view;
};

ScrollView::ScrollView() : innerNode(std::make_shared<Area>(*this)) {
    Node::add(innerNode, 0);
    setTouch(true);
}

std::shared_ptr<ScrollView> ScrollView::create(Size size, Direction direction) {
    std::shared_ptr<ScrollView> view(new ScrollView);
    view->setDirection(direction);
    view->setSize(size);
    return view;
}

void ScrollView::setDirection(Direction direction) { mover.direction = direction; }
void ScrollView::add(const NodePtr& child, int z) { innerNode->add(child, z); }
void ScrollView::removeAllChildren(bool cleanUp) { innerNode->removeAllChildren(cleanUp); }

// --- sizes and places

Size ScrollView::innerSize() const { return innerNode->size(); }
Vec2 ScrollView::innerOffset() const { return innerNode->position(); }

Vec2 ScrollView::fadeWidths() const {
    constexpr double widest = 22;
    return {0, std::clamp(-innerOffset().y, 0.0, widest)};
}

void ScrollView::setInnerSize(Size wanted) {
    contentHeight = wanted.height;
    fitInner(wanted);
}

void ScrollView::setSize(Size newSize) {
    Panel::setSize(newSize);
    fitInner(innerSize());
}

// Gives the inner area this size, but makes it at least as large as the view.
void ScrollView::fitInner(Size wanted) {
    innerNode->setSize({std::max(wanted.width, size().width), std::max(wanted.height, size().height)});
    mover.fit(size(), innerSize());
    place();
}

void ScrollView::squeezeChanged() {
    const double oldFactor =
        std::exchange(heightFactor, squeeze == Squeeze::Lines ? possibleHeightFactor() : 1);
    if (heightFactor == oldFactor) return;
    const double height = size().height * heightFactor / oldFactor,
                 addedHeight = std::max(height, contentHeight) - innerSize().height;
    // The children keep their distance to the top.
    for (const NodePtr& child : innerNode->children()) child->setY(child->position().y + addedHeight);
    setSize({size().width, height});
    fitInner({innerSize().width, contentHeight}); // shrinks the inner area with the view
    report(ViewEvent::Scrolling); // the visible part of the content has become larger or smaller
}

void ScrollView::place() {
    innerNode->setPosition(mover.position());
    innerMoved();
}

void ScrollView::moveInner(Vec2 offset) {
    mover.jumpTo(offset);
    place();
}

void ScrollView::jumpToTop() { moveInner({innerOffset().x, mover.lowestPosition().y}); }
void ScrollView::jumpToBottom() { moveInner({innerOffset().x, 0}); }
void ScrollView::jumpToLeft() { moveInner({0, innerOffset().y}); }
void ScrollView::jumpToRight() { moveInner({mover.lowestPosition().x, innerOffset().y}); }
void ScrollView::jumpToPercent(double percent) { moveInner(offsetAt(percent)); }

Vec2 ScrollView::offsetAt(double percent) const {
    const double share = std::clamp(percent, 0.0, 100.0) / 100;
    const Vec2 lowest = mover.lowestPosition();
    return {direction() == Direction::Vertical ? innerOffset().x : lowest.x * share,
            direction() == Direction::Horizontal ? innerOffset().y : lowest.y * (1 - share)};
}

void ScrollView::scrollToPercent(double percent, double seconds) { scrollTo(offsetAt(percent), seconds); }
void ScrollView::scrollTo(Vec2 offset, double seconds) { mover.scrollTo(offset, seconds); }

// --- movement

void ScrollView::entered() {
    Panel::entered();
    static const auto frameCall = std::make_shared<FrameCall>();
    if (!animates(*frameCall)) animate(AnimationPhase::RealTime, frameCall);
}

void ScrollView::advance(double seconds) {
    const NodePtr keepAlive = self();
    const bool arrived = mover.advance(seconds);
    place();
    for (const ViewEvent event : mover.takeEvents()) {
        report(event);
        if (!running()) return;
    }
    if (arrived && resting() && running()) settled();
}

void ScrollView::report(ViewEvent event) { guardedCopy(listener, *this, event); }

// --- fingers

bool ScrollView::takesDrag(Vec2 moved) const { return takesTouch() && mover.follows(moved); }
bool ScrollView::isStoppedByTouch() const { return takesTouch() && mover.isStoppedByTouch(); }

void ScrollView::touched(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::Began) {
        mover.hold();
    } else if (phase == TouchPhase::Moved) {
        drag(touch);
    } else if (mover.held()) {
        drag(touch);
        if (mover.release()) {
            fingerLifted(fromWorld(touch.current) - fromWorld(touch.start));
            phase = TouchPhase::Cancelled; // scrolling, or stopping the view, is not a tap
        }
    }
    Panel::touched(phase, touch);
}

void ScrollView::drag(const Touch& touch) {
    Vec2 from = touch.previous;
    if (!mover.dragged()) {
        // The content follows the finger only from the drag threshold on. If it followed from where the
        // finger came down, it would jump by that distance.
        const Vec2 moved = touch.current - touch.start;
        const double length = std::max(std::abs(moved.x), std::abs(moved.y));
        if (length < DragThreshold || !takesDrag(moved)) return;
        from = touch.start + moved * (DragThreshold / length);
    }
    mover.drag(fromWorld(touch.current) - fromWorld(from));
    place();
}

// --- placing the content

Rect ScrollView::boxOf(const Node& node) { return node.toParentWithoutZoom().bounds(node.box()); }

void ScrollView::putAt(Node& node, Vec2 lowerLeft) {
    const Rect box = boxOf(node);
    node.setPosition(node.position() + lowerLeft - Vec2{box.x, box.y});
}

NodePtr ScrollView::cloneSelf() const {
    auto copy = create(size(), direction());
    copyViewTo(*copy);
    return copy;
}

void ScrollView::copyViewTo(ScrollView& copy) const {
    copyPanelTo(copy);
    copy.mover.direction = mover.direction;
    copy.mover.bounces = mover.bounces;
    copy.heightFactor = heightFactor;
    copy.contentHeight = contentHeight;
    copy.fitInner(innerSize());
    copy.moveInner(innerOffset());
}
