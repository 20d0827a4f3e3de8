#include "core/Callback.h"
#include "engine/ScrollMotion.h"
#include "engine/Views.h"
#include <cmath>
#include <utility>

// Moves the view's content in each frame, in AnimationPhase::RealTime. Node::cleanUp() doesn't drop
// animations of this phase, so the view keeps this one when it is removed from its parent.
struct ScrollView::Mover final : Animated {
    // Thrown: the finger has just been lifted; the content glides from the next frame on. Timed: scrollTo()
    // moves the content to a position in a given time.
    enum { Resting, Held, Thrown, Gliding, Timed } state = Resting;
    ScrollAxis x, y;
    double contentHeight = 0; // as passed to setInnerSize(); the inner area is higher if the view is
    // The content's position at the last report of ViewEvents: the next frame reports how it has moved since.
    // moveInner() and changes of size set this position, too, so that their jumps aren't reported.
    Vec2 reportedPosition{0, 0};
    // While a finger is on the view (state Held):
    FingerSpeed finger;
    bool dragging = false, hasStoppedView = false; // hasStoppedView: the view was moving when touched
    // While scrollTo() moves the content (state Timed):
    Vec2 from{0, 0}, to{0, 0};        // where the movement starts and ends
    double elapsed = 0, duration = 0; // seconds since its start, and its whole length
    // Was the content beyond the top, bottom, left or right edge in the last frame?
    bool wasBeyond[4] = {};

    bool advance(Node& node, double seconds) override {
        return static_cast<ScrollView&>(node).advance(seconds);
    }
};

struct ScrollView::Area final : Node {
    explicit Area(ScrollView& around) : view(around) { setAnchor({0, 0}); }
    void childChanged(Node& child) override {
        if (parent() == &view) view.contentChanged(child);
    }
    ScrollView& view;
};

ScrollView::ScrollView() : innerNode(std::make_shared<Area>(*this)), mover(std::make_shared<Mover>()) {
    Node::add(innerNode, 0);
    setTouch(true);
}

std::shared_ptr<ScrollView> ScrollView::create(Size size, Direction direction) {
    std::shared_ptr<ScrollView> view(new ScrollView);
    view->setDirection(direction);
    view->setSize(size);
    return view;
}

void ScrollView::setDirection(Direction direction) { scrollDirection = direction; }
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
    mover->contentHeight = wanted.height;
    const Size oldSize = innerNode->size();
    const Size newSize{std::max(wanted.width, size().width), std::max(wanted.height, size().height)};
    innerNode->setSize(newSize);
    Mover& m = *mover;
    const bool isInside = !m.x.outside() && !m.y.outside();
    m.x.low = size().width - newSize.width;
    m.y.low = size().height - newSize.height;
    const double heightChange = newSize.height - oldSize.height;
    m.y.at -= heightChange;
    m.reportedPosition.y -= heightChange;
    m.from.y -= heightChange;
    m.to = {std::clamp(m.to.x, m.x.low, m.x.high), std::clamp(m.to.y - heightChange, m.y.low, m.y.high)};
    if (resting()) return moveInner({m.x.at, m.y.at});
    if (!bounces || isInside) { // the content stays within the edges, also while it is held or glides
        m.x.at = std::clamp(m.x.at, m.x.low, m.x.high);
        m.y.at = std::clamp(m.y.at, m.y.low, m.y.high);
    }
    place();
}

void ScrollView::setSize(Size newSize) {
    const double heightChange = newSize.height - size().height;
    Panel::setSize(newSize);
    mover->y.at += heightChange;
    mover->reportedPosition.y += heightChange;
    const double contentHeight = mover->contentHeight;
    setInnerSize(innerNode->size());
    mover->contentHeight = contentHeight;
}

void ScrollView::squeezeChanged() {
    const double oldFactor =
        std::exchange(heightFactor, squeeze == Squeeze::Lines ? possibleHeightFactor() : 1);
    if (heightFactor == oldFactor) return;
    const double height = size().height * heightFactor / oldFactor,
                 addedHeight = std::max(height, mover->contentHeight) - innerSize().height;
    // The children keep their distance to the top.
    for (const NodePtr& child : innerNode->children()) child->setY(child->position().y + addedHeight);
    setSize({size().width, height});
    setInnerSize({innerSize().width, mover->contentHeight}); // shrinks the inner area with the view
    report(ViewEvent::Scrolling); // the visible part of the content has become larger or smaller
}

void ScrollView::place() {
    innerNode->setPosition(mover->x.at, mover->y.at);
    innerMoved();
}

void ScrollView::moveInner(Vec2 offset) {
    Mover& m = *mover;
    m.x.at = std::clamp(offset.x, m.x.low, m.x.high);
    m.y.at = std::clamp(offset.y, m.y.low, m.y.high);
    m.x.speed = m.y.speed = 0;
    if (m.state != Mover::Held) m.state = Mover::Resting;
    m.reportedPosition = {m.x.at, m.y.at};
    std::fill(std::begin(m.wasBeyond), std::end(m.wasBeyond), false);
    place();
}

void ScrollView::jumpToTop() { moveInner({mover->x.at, mover->y.low}); }
void ScrollView::jumpToBottom() { moveInner({mover->x.at, mover->y.high}); }
void ScrollView::jumpToLeft() { moveInner({mover->x.high, mover->y.at}); }
void ScrollView::jumpToRight() { moveInner({mover->x.low, mover->y.at}); }
void ScrollView::jumpToPercent(double percent) { moveInner(offsetAt(percent)); }

Vec2 ScrollView::offsetAt(double percent) const {
    const double share = std::clamp(percent, 0.0, 100.0) / 100;
    return {scrollDirection == Direction::Vertical ? mover->x.at : mover->x.low * share,
            scrollDirection == Direction::Horizontal ? mover->y.at : mover->y.low * (1 - share)};
}

void ScrollView::scrollToPercent(double percent, double seconds) { scrollTo(offsetAt(percent), seconds); }

void ScrollView::scrollTo(Vec2 offset, double seconds) {
    Mover& m = *mover;
    m.from = {m.x.at, m.y.at};
    m.to = {std::clamp(offset.x, m.x.low, m.x.high), std::clamp(offset.y, m.y.low, m.y.high)};
    m.elapsed = 0;
    m.duration = seconds;
    m.state = Mover::Timed;
}

// --- movement

bool ScrollView::resting() const { return mover->state == Mover::Resting; }

void ScrollView::entered() {
    Panel::entered();
    if (!animates(*mover)) animate(AnimationPhase::RealTime, mover);
}

bool ScrollView::advance(double seconds) {
    const NodePtr keepAlive = self();
    Mover& m = *mover;
    bool arrived = false;
    if (m.state == Mover::Held || m.state == Mover::Thrown) m.finger.endFrame(seconds);
    if (m.state == Mover::Thrown) {
        const Vec2 speed = m.dragging ? m.finger.speed() : Vec2{0, 0};
        if (scrollDirection != Direction::Vertical) m.x.speed = speed.x;
        if (scrollDirection != Direction::Horizontal) m.y.speed = speed.y;
        m.state = Mover::Gliding;
    } else if (m.state == Mover::Gliding) {
        m.x.glide(seconds, bounces);
        m.y.glide(seconds, bounces);
        arrived = !m.x.moving() && !m.y.moving();
    } else if (m.state == Mover::Timed) {
        m.elapsed += seconds;
        arrived = m.elapsed >= m.duration;
        const double remaining = arrived ? 0 : 1 - m.elapsed / m.duration;
        m.x.at = m.to.x + (m.from.x - m.to.x) * remaining * remaining * remaining;
        m.y.at = m.to.y + (m.from.y - m.to.y) * remaining * remaining * remaining;
    }
    if (arrived) m.state = Mover::Resting;
    place();
    reportMoves();
    if (arrived && resting() && running()) settled();
    return true;
}

// Called once a frame. Tells the listener that the view has scrolled, then which edges the content has
// reached, then at which edges it has sprung back.
void ScrollView::reportMoves() {
    Mover& m = *mover;
    const Vec2 oldOffset = m.reportedPosition, newOffset{m.x.at, m.y.at};
    std::vector<ViewEvent> events;
    if (newOffset != oldOffset) events.push_back(ViewEvent::Scrolling);
    // The second condition of each `if` is for content that fits into the view, and so is at both edges at
    // once: springing back from beyond one edge must not report the other.
    if (oldOffset.y > m.y.low && oldOffset.y <= m.y.high && newOffset.y <= m.y.low)
        events.push_back(ViewEvent::Top);
    if (oldOffset.y < m.y.high && oldOffset.y >= m.y.low && newOffset.y >= m.y.high)
        events.push_back(ViewEvent::Bottom);
    if (oldOffset.x < m.x.high && oldOffset.x >= m.x.low && newOffset.x >= m.x.high)
        events.push_back(ViewEvent::Left);
    if (oldOffset.x > m.x.low && oldOffset.x <= m.x.high && newOffset.x <= m.x.low)
        events.push_back(ViewEvent::Right);
    const bool isBeyond[4] = {newOffset.y<m.y.low, newOffset.y> m.y.high, newOffset.x > m.x.high,
                              newOffset.x < m.x.low};
    const ViewEvent bounceEvents[4] = {ViewEvent::BounceTop, ViewEvent::BounceBottom, ViewEvent::BounceLeft,
                                       ViewEvent::BounceRight};
    for (int i = 0; i < 4; ++i) {
        if (m.wasBeyond[i] && !isBeyond[i] && m.state != Mover::Held) events.push_back(bounceEvents[i]);
        m.wasBeyond[i] = isBeyond[i];
    }
    m.reportedPosition = newOffset;
    for (ViewEvent event : events) {
        report(event);
        if (!running()) return;
    }
}

void ScrollView::report(ViewEvent event) { guardedCopy(listener, *this, event); }

// --- fingers

bool ScrollView::takesDrag(Vec2 moved) const {
    if (!takesTouch()) return false;
    if (std::abs(moved.y) > std::abs(moved.x))
        return scrollDirection != Direction::Horizontal && (bounces || mover->y.low < 0);
    return scrollDirection != Direction::Vertical && (bounces || mover->x.low < 0);
}

bool ScrollView::isStoppedByTouch() const {
    // Design units a second. In a view that is slower than this, a touch reaches the widget under the finger.
    static constexpr double tappableSpeed = 80;
    const bool isFast = std::max(std::abs(mover->x.speed), std::abs(mover->y.speed)) > tappableSpeed;
    return mover->state == Mover::Gliding && isFast && takesTouch();
}

void ScrollView::touched(TouchPhase phase, const Touch& touch) {
    Mover& m = *mover;
    if (phase == TouchPhase::Began) {
        m.hasStoppedView = !resting();
        m.state = Mover::Held;
        m.x.speed = m.y.speed = 0;
        m.dragging = false;
        m.finger.clear();
    } else if (phase == TouchPhase::Moved) {
        drag(touch);
    } else if (m.state == Mover::Held) {
        drag(touch);
        m.state = Mover::Resting;
        if (m.dragging || m.hasStoppedView) {
            fingerLifted(fromWorld(touch.current) - fromWorld(touch.start));
            phase = TouchPhase::Cancelled; // scrolling, or stopping the view, is not a tap
        }
    }
    Panel::touched(phase, touch);
}

void ScrollView::drag(const Touch& touch) {
    Mover& m = *mover;
    Vec2 from = touch.previous;
    if (!m.dragging) {
        // The content follows the finger only from the drag threshold on. If it followed from where the
        // finger came down, it would jump by that distance.
        const Vec2 moved = touch.current - touch.start;
        const double length = std::max(std::abs(moved.x), std::abs(moved.y));
        if (length < DragThreshold || !takesDrag(moved)) return;
        m.dragging = true;
        from = touch.start + moved * (DragThreshold / length);
    }
    m.state = Mover::Held;
    Vec2 step = fromWorld(touch.current) - fromWorld(from);
    if (scrollDirection == Direction::Vertical) step.x = 0;
    if (scrollDirection == Direction::Horizontal) step.y = 0;
    m.x.pull(step.x, bounces, size().width);
    m.y.pull(step.y, bounces, size().height);
    m.finger.add(step);
    place();
}

void ScrollView::fingerLifted(Vec2) { mover->state = Mover::Thrown; }

// --- placing the content

Rect ScrollView::boxOf(const Node& node) { return node.toParentWithoutZoom().bounds(node.box()); }

void ScrollView::putAt(Node& node, Vec2 lowerLeft) {
    const Rect box = boxOf(node);
    node.setPosition(node.position() + lowerLeft - Vec2{box.x, box.y});
}

NodePtr ScrollView::cloneSelf() const {
    auto copy = create(size(), scrollDirection);
    copyViewTo(*copy);
    return copy;
}

void ScrollView::copyViewTo(ScrollView& copy) const {
    copyPanelTo(copy);
    copy.scrollDirection = scrollDirection;
    copy.bounces = bounces;
    copy.heightFactor = heightFactor;
    copy.setInnerSize(innerSize());
    copy.mover->contentHeight = mover->contentHeight;
    copy.moveInner(innerOffset());
}
