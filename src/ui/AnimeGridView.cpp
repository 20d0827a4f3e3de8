#include "ui/AnimeGridView.h"
#include "core/Callback.h"
#include "engine/Layout.h"
#include "ui/AnimationManager.h"
#include "ui/ScreenMoment.h"

void AnimeGridView::create(AnimeGridOptions given) {
    if (!given.uiScrollView || !given.touchPanel || !loadLayout(given.csbName)) return;
    bind(given.uiScrollView, given.touchPanel, given.onScrollCallback);
    options = std::move(given);
}

// Adds a cell: a tap panel and a layout, with their lower left corners in the same place.
void AnimeGridView::addCell(Vec2 at) {
    const auto panel = std::static_pointer_cast<Widget>(cloneTree(*pattern));
    panel->setVisible(true);
    panel->setPosition(at);
    const Layout layout = loadLayout(options.csbName);
    const auto anchored = [](const Node& node) {
        return node.anchor() * Vec2{node.size().width, node.size().height};
    };
    layout.root->setPosition(at - anchored(*panel) + anchored(*layout.root));
    layout.root->tag = cellCount();
    scrollView->add(panel);
    scrollView->add(layout.root, 1);
    panel->setPressZoomNode(layout.root);
    tabDataSrc.push_back({panel, layout.root, layout.player});
}

void AnimeGridView::fillCell(int index) {
    const AnimeCell cell = tabDataSrc[index];
    guarded(options.setDataCallback, cell, index);
}

void AnimeGridView::removeCells() {
    for (const AnimeCell& cell : tabDataSrc) {
        cell.touchPanel->remove();
        cell.csbNode->remove();
    }
    tabDataSrc.clear();
}

static void after(double seconds, Node& node, std::function<void()> act) {
    if (seconds > 0)
        AnimationManager.runToItsEnd(node, act::delay(seconds), std::move(act));
    else
        act(); // in the same frame, so that a reloaded list doesn't flicker
}

// Plays a range of the cell's frames. If a full-screen page covers the list meanwhile, shows the last frame.
static void play(const AnimeCell& cell, int from, int to) {
    const LayoutPlayerPtr animation = cell.animation;
    const int last = std::min(to, animation->lastFrame());
    AnimationManager.callWhenDetached(
        *cell.csbNode, [animation] { return animation->playing(); }, [=] { animation->showFrame(last); });
    animation->play(from, to);
}

void AnimeGridView::firstLinesMade() {
    if (options.isOrder)
        runOpenOrderAnime();
    else
        runOpenReverseAnime();
    if (cellCount() > 0) ScreenMoment_Report(ScreenMoment::ContentReady); // a closing screen empties its list
}

void AnimeGridView::open(bool fromFirst) {
    const int count = cellCount();
    for (int i = 0; i < count; ++i) {
        const AnimeCell& cell = tabDataSrc[fromFirst ? i : count - 1 - i];
        Node& node = *cell.csbNode;
        node.setVisible(false);
        after(turnOf(i) * options.delay, node,
              [&node, cell, speed = options.speed, end = options.openEndFrame,
               event = options.OnAnimationEvent] {
                  cell.animation->setSpeed(speed);
                  cell.animation->onEvent(event);
                  play(cell, 0, end);
                  node.setVisible(true);
              });
    }
}

void AnimeGridView::runCloseOrderAnime(int from, int to, std::function<void()> done, double lineDelay,
                                       double doneDelay) {
    if (cellsPerLine == 0) {
        if (done) done();
        return;
    }
    for (int i = 0; i < cellCount(); ++i) {
        const AnimeCell& cell = tabDataSrc[i];
        after(turnOf(i) * lineDelay, *cell.csbNode, [cell, from, to] { play(cell, from, to); });
    }
    if (done)
        AnimationManager.runToItsEnd(*scrollView, act::delay(turnOf(cellCount()) * doneDelay),
                                     std::move(done));
}

void AnimeGridView::runAnime(int index, bool loop, std::function<void(const std::string&)> event) {
    if (index < 0 || index >= cellCount()) return;
    const LayoutPlayerPtr animation = tabDataSrc[index].animation;
    animation->onEvent(std::move(event));
    animation->play(0, loop);
}

void AnimeGridView::runAllAnime(bool loop) {
    for (const AnimeCell& cell : tabDataSrc) cell.animation->play(0, loop);
}
