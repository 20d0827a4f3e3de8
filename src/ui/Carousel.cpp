#include "ui/Carousel.h"
#include "core/Callback.h"
#include "core/Scheduler.h"
#include "ui/ScreenMoment.h"
#include <algorithm>
#include <cmath>

namespace Control {
constexpr double tickSeconds = 0.01;

void ScheduleObject::run(std::function<bool()> tick, double interval) {
    onFrame([tick = std::move(tick), interval, due = 0.0](double seconds) mutable {
        for (due += seconds; due >= interval; due -= interval)
            if (!tick()) return;
    });
}

static std::int64_t wholeSeconds() { return quillo_tick() / 1'000'000; }

void SlideInertia::setMark(Vec2 at) {
    stop();
    mark = at;
    time = wholeSeconds();
}

bool SlideInertia::run(Vec2 at, std::function<void(Vec2 by)> step, std::function<void()> end) {
    const auto heldSeconds = static_cast<double>(std::max<std::int64_t>(wholeSeconds() - time, 1));
    Vec2 speed = (at - mark) / heldSeconds;
    if (speed == Vec2{0, 0}) return false;
    ScheduleObject::run(
        [this, speed, step = std::move(step), end = std::move(end)]() mutable {
            step(speed);
            speed = speed * 0.8;
            if (std::abs(speed.x) >= 1 || std::abs(speed.y) >= 1) return true;
            stop();
            end();
            return false;
        },
        tickSeconds);
    return true;
}

std::shared_ptr<ScrollView> ScrollView::create(ScrollViewSettings settings) {
    auto view = std::make_shared<ScrollView>();
    view->nodePosX = (settings.triggerLen - settings.cellWidth) / 2;
    view->settings = std::move(settings);
    view->add(view->bound);
    view->add(view->slide);
    view->listen();
    return view;
}

// --- cards

void ScrollView::appendCell(const WidgetPtr& card) {
    cellScale = card->scaleX();
    card->setAnchor({0.5, 1});
    card->setTouch(true);
    card->onTouch([this](Widget& touched, TouchPhase phase) {
        if (phase == TouchPhase::Began) isTouch = true;
        if (phase == TouchPhase::Ended && isTouch) tapped(touched);
    });
    add(card);
    elements.push_back(card);
    moveCells(0);
}

WidgetPtr ScrollView::getCellByTag(int wanted) const {
    const auto found = std::ranges::find(elements, wanted, [](const WidgetPtr& card) { return card->tag; });
    return found == elements.end() ? nullptr : *found;
}

WidgetPtr ScrollView::getCellByIndex(int index) const {
    return index >= 0 && index < getCellCount() ? elements[index] : nullptr;
}

void ScrollView::removeCell(int index) {
    const WidgetPtr card = getCellByIndex(index);
    if (!card) return;
    elements.erase(elements.begin() + index);
    card->remove();
    if (curCell == card) curCell = nullptr;
    if (selCell == card) selCell = nullptr;
    moveCells(0);
    bound->stop(); // the cards may still be moving
    slide->stop();
    adjustCell();
}

void ScrollView::gotoCell(const WidgetPtr& card) {
    if (std::find(elements.begin(), elements.end(), card) == elements.end()) return;
    curCell = card;
    adjustCell();
}

void ScrollView::jumpToCell(const WidgetPtr& card) {
    const auto place = std::ranges::find(elements, card);
    if (place == elements.end()) return;
    curCell = nullptr;
    bound->stop();
    slide->stop();
    const double step = settings.cellWidth / 2, first = (settings.triggerLen - settings.cellWidth) / 2;
    moveCells(first - step * static_cast<double>(place - elements.begin()) - nodePosX);
}

void ScrollView::tapped(Widget& card) {
    if (&card == selCell.get())
        guarded(settings.showSubUI, card.tag);
    else
        gotoCell(std::static_pointer_cast<Widget>(card.self()));
}

// --- where the cards lie

// Returns the position of a card. The cards beside the middle one are triggerLen / 2 away from it, all
// further ones cellWidth / 2 from the card before.
Vec2 ScrollView::placeOf(int index) const {
    const double step = settings.cellWidth / 2, neighbourX = settings.triggerLen / 2;
    // How many cards away from the middle this card is; a fraction while the cards move.
    const double steps = (nodePosX + index * step - (neighbourX - step)) / step;
    const double firstStep = std::clamp(steps, -1.0, 1.0);
    return {firstStep * neighbourX + (steps - firstStep) * step,
            (std::abs(steps) - 1.5) * settings.maxOffsetY};
}

void ScrollView::moveCells(double dx) {
    nodePosX += dx;
    const int count = static_cast<int>(elements.size());
    int middle = 0;
    for (int i = 1; i < count; ++i)
        if (std::abs(placeOf(i).x) < std::abs(placeOf(middle).x)) middle = i;
    const double neighbourX = settings.triggerLen / 2, width = settings.cellWidth;
    for (int i = 0; i < count; ++i) {
        const Vec2 place = placeOf(i);
        const double distance = std::abs(place.x), pastNeighbour = (distance + width / 2) / neighbourX - 1;
        constexpr int front = 300;
        elements[i]->setPosition(place);
        elements[i]->setZ(front - std::abs(i - middle));
        elements[i]->setScale(
            std::max(cellScale - std::max(pastNeighbour, 0.0) * (settings.scaleXY - cellScale), 0.1));
    }
    const WidgetPtr left = selCell, entered = count > 0 ? elements[middle] : nullptr;
    selCell = entered;
    if (const WidgetPtr target = curCell ? curCell : selCell)
        for (const WidgetPtr& card : elements) card->setVisible(std::abs(card->tag - target->tag) <= 2);
    if (left == entered) return;
    if (left) guarded(settings.leaveCallFunc, left);
    if (entered) guarded(settings.enterCallFunc, entered);
}

// --- how the cards move without a finger

void ScrollView::adjustCell() {
    slide->stop();
    if (!elements.empty() && settle()) bound->run([this] { return settle(); }, tickSeconds);
}

bool ScrollView::settle() {
    const WidgetPtr target = curCell ? curCell : selCell;
    const double dx = -target->position().x / 10;
    const bool arrived = std::abs(dx) < 0.1;
    moveCells(dx);
    if (!arrived) return true;
    curCell = nullptr;
    bound->stop();
    guarded(settings.selCallFunc, target);
    ScreenMoment_Report(ScreenMoment::ContentReady);
    return false;
}

// --- touches

// Adds two touch listeners. The one in front of the cards moves them when the player drags, but lets the
// touches through to the cards. The one behind the cards swallows all other touches, so that they don't reach
// the widgets below the carousel.
void ScrollView::listen() {
    constexpr int inFront = 310;
    const auto frontNode = std::make_shared<Node>();
    add(frontNode, inFront);
    TouchListener drag;
    drag.began = [this](const Touch& touch) {
        if (!isDrag || !inBand(touch.current)) return false;
        curCell = nullptr;
        bound->stop();
        slide->setMark(touch.current);
        return true;
    };
    drag.moved = [this](const Touch& touch) {
        constexpr double dragThreshold = 5;
        // Ignores events in which only the finger's pressure has changed. Otherwise the finger would seem to
        // rest, and the cards would not glide on when it leaves the screen.
        if (touch.current == touch.previous) return;
        if (std::abs(touch.current.x - touch.start.x) > dragThreshold) isTouch = false;
        slide->setMark(touch.previous);
        moveCells(touch.delta().x);
    };
    drag.ended = drag.cancelled = [this](const Touch& touch) {
        const bool flung = slide->run(
            touch.current, [this](Vec2 by) { moveCells(by.x); }, [this] { adjustCell(); });
        const bool rests = !selCell || std::abs(selCell->position().x) <= 1;
        if (!flung && !rests) adjustCell(); // no card is in the middle: moves the nearest one there
    };
    drag.swallow = false;
    addTouchListener(*frontNode, std::move(drag));
    TouchListener blocker;
    blocker.covers = [this](Vec2 point) { return inBand(point); };
    blocker.began = [](const Touch&) { return true; };
    addTouchListener(*this, std::move(blocker));
}

bool ScrollView::inBand(Vec2 point) const {
    const double top = worldPosition().y;
    return point.y <= top && point.y >= top - settings.cellHeight;
}
} // namespace Control
