#include "core/Callback.h"
#include "engine/Views.h"
#include <cmath>

static constexpr double TurnSeconds = 0.3;

std::shared_ptr<PageView> PageView::create(Size size) {
    auto view = std::make_shared<PageView>();
    view->setDirection(Direction::Horizontal);
    view->setSize(size);
    return view;
}

void PageView::setSize(Size size) {
    ScrollView::setSize(size);
    relayout();
}

void PageView::append(const NodePtr& page) {
    if (!page) return;
    std::erase(pages, page);
    pages.push_back(page);
    inner().add(page);
    relayout();
}

void PageView::removeAllChildren(bool cleanUp) {
    pages.clear();
    current = 0;
    ScrollView::removeAllChildren(cleanUp);
    relayout();
}

void PageView::contentChanged(Node& child) {
    auto found = std::find(pages.begin(), pages.end(), child.self());
    if (found == pages.end() || child.parent() == &inner()) return;
    pages.erase(found);
    current = std::clamp(current, 0, std::max(0, count() - 1));
    relayout();
}

void PageView::relayout() {
    setInnerSize({size().width * count(), size().height});
    innerMoved();
    if (resting()) moveInner({-size().width * current, 0});
}

void PageView::innerMoved() {
    for (int i = 0; i < count(); ++i) putAt(*pages[i], {size().width * i, 0});
}

void PageView::setTurnShare(double percentOfWidth) { turnShare = percentOfWidth; }

void PageView::scrollToPage(int index) {
    if (pages.empty()) return;
    current = std::clamp(index, 0, count() - 1);
    const Vec2 target{-size().width * current, 0};
    if (!running()) moveInner(target);
    scrollTo(target, innerOffset() == target ? 0 : TurnSeconds);
}

void PageView::fingerLifted(Vec2 moved) {
    const bool turns = std::abs(moved.x) * 100 > turnShare * size().width;
    scrollToPage(!turns ? current : moved.x < 0 ? current + 1 : current - 1);
}

void PageView::settled() {
    if (pages.empty()) return;
    guardedCopy(turned, current);
}

NodePtr PageView::cloneSelf() const {
    auto copy = create(size());
    copyViewTo(*copy);
    copy->turnShare = turnShare;
    return copy;
}
