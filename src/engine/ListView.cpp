/*
 * Keeps its items in an ordered list of its own and lines them up in a row or column on the inner
 * node of the scroll view. Changes to the items, the gap, the size or the direction all end in
 * relayout(), which first fits the inner node to the visible items and then places them.
 */
#include "engine/Views.h"

std::shared_ptr<ListView> ListView::create(Size size, Direction direction) {
    auto list = std::make_shared<ListView>();
    list->setDirection(direction);
    list->setSize(size);
    return list;
}

void ListView::setDirection(Direction direction) {
    ScrollView::setDirection(direction);
    relayout();
}

void ListView::setSize(Size size) {
    ScrollView::setSize(size);
    relayout();
}

void ListView::insert(int index, const NodePtr& item) {
    if (!item) return;
    // An item that is already listed is moved, and the index counts without it: insert(2, A) turns
    // A, B, C into B, C, A.
    std::erase(items, item);
    items.insert(items.begin() + std::clamp(index, 0, count()), item);
    inner().add(item);
    relayout();
}

void ListView::removeAllChildren(bool cleanUp) {
    items.clear();
    ScrollView::removeAllChildren(cleanUp);
    relayout();
}

void ListView::contentChanged(Node& child) {
    auto found = std::find(items.begin(), items.end(), child.self());
    if (found == items.end()) return;
    // An item that now hangs elsewhere leaves the list; for the others, a new size or visibility
    // may shift what follows.
    if (child.parent() != &inner()) items.erase(found);
    relayout();
}

NodePtr ListView::item(int index) const { return index >= 0 && index < count() ? items[index] : nullptr; }

void ListView::setGap(double between) {
    gap = between;
    relayout();
}

// Places the visible items one after another. Hidden items take up no space: most are templates, of which the
// visible items are copies.
void ListView::relayout() {
    const bool isHorizontal = direction() == Direction::Horizontal;
    double length = 0;
    for (const NodePtr& item : items)
        if (item->visible())
            length += (length > 0 ? gap : 0) + (isHorizontal ? boxOf(*item).width : boxOf(*item).height);
    setInnerSize(isHorizontal ? Size{length, size().height} : Size{size().width, length});

    // A column is filled from the top down, as y grows upwards: with heights of 30 and 20 and a
    // gap of 10, the items stand at 30 and 0.
    double at = isHorizontal ? 0 : innerSize().height;
    for (const NodePtr& item : items) {
        if (!item->visible()) continue;
        const Rect box = boxOf(*item);
        if (!isHorizontal) at -= box.height;
        putAt(*item, isHorizontal ? Vec2{at, (innerSize().height - box.height) / 2}
                                  : Vec2{(innerSize().width - box.width) / 2, at});
        at += isHorizontal ? box.width + gap : -gap;
    }
}

Vec2 ListView::fadeWidths() const {
    constexpr double longestFade = 36;
    // The width still hidden on the right: 500 inside, moved by -180 in a view of 300, leaves a
    // fade of 20, and none at the end.
    const double hiddenWidth = innerSize().width + innerOffset().x - size().width;
    return direction() == Direction::Horizontal ? Vec2{std::clamp(hiddenWidth, 0.0, longestFade), 0}
                                                : ScrollView::fadeWidths();
}

NodePtr ListView::cloneSelf() const {
    auto copy = create(size(), direction());
    copyViewTo(*copy);
    copy->gap = gap;
    return copy;
}
