#include "core/Callback.h"
#include "engine/Views.h"

namespace {
// The upright box that a node takes up in its parent.
Rect boxOf(const Node& node) { return node.toParent().bounds({0, 0, node.size().width, node.size().height}); }

void placeAt(Node& node, Vec2 lowerLeft) {
    const Rect box = boxOf(node);
    node.setPosition(node.position() + lowerLeft - Vec2{box.x, box.y});
}
} // namespace

// --- ListView

std::shared_ptr<ListView> ListView::create(Size size, Direction direction) {
    auto list = std::make_shared<ListView>();
    list->setDirection(direction);
    list->setSize(size);
    return list;
}

void ListView::append(const NodePtr& item) { insert(count(), item); }

void ListView::insert(int index, const NodePtr& item) {
    if (!item) return;
    items.insert(items.begin() + std::clamp(index, 0, count()), item);
    inner().add(item);
    relayout();
}

void ListView::removeItem(int index) {
    const NodePtr gone = item(index);
    if (!gone) return;
    items.erase(items.begin() + index);
    gone->remove();
    relayout();
}

void ListView::removeAllChildren(bool cleanUp) {
    items.clear();
    ScrollView::removeAllChildren(cleanUp);
    relayout();
}

NodePtr ListView::item(int index) const {
    return index >= 0 && index < count() ? items[static_cast<std::size_t>(index)] : nullptr;
}

void ListView::setGap(double between) {
    gap = between;
    relayout();
}

void ListView::relayout() {
    const bool across = direction() == Direction::Horizontal;
    double length = items.empty() ? 0 : gap * (count() - 1);
    for (const NodePtr& item : items) length += across ? boxOf(*item).width : boxOf(*item).height;
    setInnerSize(across ? Size{length, size().height} : Size{size().width, length});

    double at = across ? 0 : innerSize().height;
    for (const NodePtr& item : items) {
        const Rect box = boxOf(*item);
        if (!across) at -= box.height;
        placeAt(*item, across ? Vec2{at, (innerSize().height - box.height) / 2}
                              : Vec2{(innerSize().width - box.width) / 2, at});
        at += across ? box.width + gap : -gap;
    }
}

NodePtr ListView::cloneSelf() const {
    auto copy = create(size(), direction());
    copyViewTo(*copy);
    copy->gap = gap;
    return copy;
}

// --- PageView

std::shared_ptr<PageView> PageView::create(Size size) {
    auto view = std::make_shared<PageView>();
    view->setDirection(Direction::Horizontal);
    view->setSize(size);
    return view;
}

void PageView::append(const NodePtr& page) {
    if (!page) return;
    pages.push_back(page);
    setInnerSize({size().width * count(), size().height});
    inner().add(page);
    placeAt(*page, {size().width * (count() - 1), 0});
}

void PageView::removeAllChildren(bool cleanUp) {
    pages.clear();
    current = 0;
    ScrollView::removeAllChildren(cleanUp);
    setInnerSize({});
}

void PageView::setTurnShare(double percentOfWidth) { turnShare = percentOfWidth; }

void PageView::scrollToPage(int index) {
    current = std::clamp(index, 0, std::max(0, count() - 1));
    moveInner({-size().width * current, 0}, false);
    const auto called = turned;
    guarded(called, current);
}

void PageView::touched(TouchPhase phase, const Touch& touch) {
    ScrollView::touched(phase, touch);
    if (phase == TouchPhase::Began || phase == TouchPhase::Moved) return;
    const double moved = touch.now.x - touch.start.x;
    const bool turns = std::abs(moved) * 100 > turnShare * size().width;
    scrollToPage(turns ? current + (moved < 0 ? 1 : -1) : current);
}

NodePtr PageView::cloneSelf() const {
    auto copy = create(size());
    copyViewTo(*copy);
    copy->turnShare = turnShare;
    return copy;
}
