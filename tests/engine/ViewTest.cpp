#include "engine/Views.h"
#include "Stage.h"

using Events = std::vector<ViewEvent>;
using enum ViewEvent;

class ViewTest : public Stage {
  protected:
    // Adds a list of 200 x 300 at (100, 100). Its rows can be touched, and are 100 high.
    std::shared_ptr<ListView> list(int rows, Direction direction = Direction::Vertical) {
        auto made = put(ListView::create({}, direction), {100, 100}, {200, 300});
        for (int i = 0; i < rows; ++i) made->append(row(i));
        made->jumpToTop();
        listen(*made);
        return made;
    }
    static std::shared_ptr<Panel> row(int tag, Size size = {200, 100}) {
        auto made = Panel::create(size);
        made->setTouch(true);
        made->tag = tag;
        return made;
    }
    void listen(ScrollView& view) {
        view.onEvent([this](ScrollView&, ViewEvent event) {
            if (event != Scrolling || events.empty() || events.back() != Scrolling) events.push_back(event);
        });
    }
    static std::vector<int> order(const ListView& view) {
        std::vector<int> tags;
        for (int i = 0; i < view.count(); ++i) tags.push_back(view.item(i)->tag);
        return tags;
    }
    Events events; // consecutive Scrolling events are recorded once
};

TEST_F(ViewTest, ADragFromATouchableCellScrollsTheListAndCancelsTheCell) {
    auto view = list(6);
    auto icon = put(Image::create(), {10, 10}, {60, 60}, view->item(1).get());
    icon->setTouch(true);
    std::vector<TouchPhase> heard;
    icon->onTouch([&](Widget&, TouchPhase phase) { heard.push_back(phase); });
    const Vec2 on{130, 240};
    ASSERT_EQ(game.targetAt(on), icon.get());

    game.touch(TouchPhase::Began, on);
    game.touch(TouchPhase::Moved, on + Vec2{0, 8});
    EXPECT_EQ(view->innerOffset().y, -300) << "such a small movement doesn't scroll";
    EXPECT_TRUE(events.empty());
    game.touch(TouchPhase::Moved, on + Vec2{0, 60});
    EXPECT_EQ(view->innerOffset().y, -250) << "the list follows the finger, except for the first 10 units";
    EXPECT_EQ(events, Events{Scrolling});
    using enum TouchPhase;
    EXPECT_EQ(heard, (std::vector{Began, Moved, Cancelled}));
    game.touch(Moved, on + Vec2{0, 80});
    game.touch(Ended, on + Vec2{0, 80});
    EXPECT_EQ(heard.size(), 3u);
}

TEST_F(ViewTest, AJumpRightAfterAddingRowsLandsAtTheNewEndAndReportsNothing) {
    auto view = list(2);
    for (int i = 2; i < 8; ++i) view->append(row(i));
    view->jumpToPercent(100);
    EXPECT_EQ(view->innerOffset().y, 0);
    EXPECT_EQ(view->innerSize().height, 800);
    EXPECT_EQ(view->item(7)->worldRect(), (Rect{100, 100, 200, 100}));
    step(30);
    EXPECT_EQ(view->innerOffset().y, 0);
    EXPECT_TRUE(events.empty());
    view->jumpToTop();
    step(3);
    EXPECT_EQ(view->innerOffset().y, -500);
    EXPECT_TRUE(events.empty());
}

TEST_F(ViewTest, GrowingKeepsTheDistanceToTheTop) {
    auto view = list(8);
    view->jumpToPercent(40);
    const Rect before = view->item(3)->worldRect();
    view->append(row(8));
    EXPECT_EQ(view->item(3)->worldRect(), before);
    view->setSize({200, 340});
    EXPECT_EQ(view->item(3)->worldRect().y, before.y + 40) << "the view's own top moved up";
}

TEST_F(ViewTest, ATimedScrollReportsItsWayAndThenTheEdge) {
    auto view = list(8);
    view->scrollToPercent(100, 0.3);
    Director::get().setPaused(true); // lists scroll even while the game is paused
    step(3);
    EXPECT_GT(view->innerOffset().y, -150) << "fast at first";
    EXPECT_LT(view->innerOffset().y, 0);
    step(6);
    EXPECT_EQ(view->innerOffset().y, 0);
    EXPECT_EQ(events, (Events{Scrolling, Bottom}));
    view->scrollToPercent(0, 0);
    step(10);
    EXPECT_EQ(events, (Events{Scrolling, Bottom, Scrolling, Top}));
    view->scrollToPercent(100, 0.3);
    view->jumpToTop();
    step(10);
    EXPECT_EQ(view->innerOffset().y, -500) << "a jump ends the scrolling";
}

TEST_F(ViewTest, GlidesOnAndSpringsBackFromTheEnd) {
    auto view = list(20);
    game.drag({200, 150}, {200, 350}, 6 * Harness::Frame);
    const double offsetAtRelease = view->innerOffset().y;
    step(10);
    EXPECT_GT(view->innerOffset().y, offsetAtRelease + 100) << "the list glides on when the finger is lifted";
    step(100);
    EXPECT_EQ(events, Events{Scrolling}) << "the list has come to rest";
    const double rest = view->innerOffset().y;
    step(10);
    EXPECT_EQ(view->innerOffset().y, rest);

    events.clear();
    view->jumpToPercent(95);
    game.drag({200, 150}, {200, 390}, 3 * Harness::Frame);
    step(2);
    EXPECT_GT(view->innerOffset().y, 0) << "the list was pulled beyond its end";
    step(60);
    EXPECT_EQ(view->innerOffset().y, 0);
    EXPECT_EQ(events, (Events{Scrolling, Bottom, Scrolling, BounceBottom}));
}

TEST_F(ViewTest, AFingerStopsAGlidingListAndTapsNothing) {
    auto view = list(20);
    int taps = 0;
    for (int i = 0; i < view->count(); ++i) static_cast<Panel&>(*view->item(i)).onTap([&] { ++taps; });
    game.drag({200, 150}, {200, 350}, 4 * Harness::Frame);
    step(3);
    game.touch(TouchPhase::Began, {200, 250});
    const double caught = view->innerOffset().y;
    step(5);
    game.touch(TouchPhase::Ended, {200, 250});
    step(5);
    EXPECT_EQ(view->innerOffset().y, caught);
    EXPECT_EQ(taps, 0);
    game.tap({200, 250});
    EXPECT_EQ(taps, 1);
}

TEST_F(ViewTest, ContentThatFitsMovesOnlyWithBounce) {
    auto view = list(2);
    game.drag({200, 350}, {200, 250});
    step(60);
    EXPECT_EQ(events, (Events{Scrolling, BounceTop}));
    EXPECT_EQ(view->innerOffset().y, 0);
    events.clear();
    view->setBounce(false);
    int taps = 0;
    static_cast<Panel&>(*view->item(0)).onTap([&] { ++taps; });
    game.drag({200, 390}, {200, 310});
    EXPECT_TRUE(events.empty());
    EXPECT_EQ(taps, 1) << "without a drag the cell gets the tap";
}

// A drag scrolls the innermost view that can scroll in the direction of the drag.
TEST_F(ViewTest, NestedViewsShareDrags) {
    auto pages = put(PageView::create(), {0, 0}, {400, 400});
    auto outer = ListView::create({400, 400});
    auto strip = ListView::create({400, 100}, Direction::Horizontal);
    pages->append(outer);
    pages->append(row(1, {400, 400}));
    outer->append(strip);
    for (int i = 0; i < 8; ++i) {
        outer->append(row(i, {400, 100}));
        strip->append(row(i, {100, 100}));
    }
    outer->jumpToTop();
    const double top = outer->innerOffset().y;
    struct {
        Vec2 from, to;
        std::vector<bool> moved; // whether `strip`, `outer` and `pages` have scrolled
    } cases[] = {{{200, 350}, {130, 340}, {true, false, false}},
                 {{200, 350}, {190, 420}, {false, true, false}},
                 {{200, 150}, {130, 140}, {false, false, true}}};
    for (const auto& [from, to, moved] : cases) {
        game.touch(TouchPhase::Began, from);
        game.touch(TouchPhase::Moved, to);
        EXPECT_EQ((std::vector{strip->innerOffset().x != 0, outer->innerOffset().y != top,
                               pages->innerOffset().x != 0}),
                  moved)
            << from.y << " to " << to.y;
        game.touch(TouchPhase::Ended, from);
        step(60);
        strip->jumpToLeft();
        outer->jumpToTop();
    }
}

TEST_F(ViewTest, AListPlacesItsItemsAtOnce) {
    auto view = list(3);
    auto hidden = row(9);
    hidden->setVisible(false);
    view->insert(1, hidden);
    view->setGap(10);
    EXPECT_EQ(order(*view), (std::vector{0, 9, 1, 2}));
    EXPECT_EQ(view->innerSize().height, 320) << "a hidden item takes no space";
    EXPECT_EQ(view->item(2)->worldRect().y, 400 - 210);
    view->append(view->item(0));
    EXPECT_EQ(order(*view), (std::vector{9, 1, 2, 0})) << "an item that is added again moves";
    view->insert(0, view->item(3));

    // The list also moves its items when the test changes an item directly, without a call to the list.
    hidden->setVisible(true);
    EXPECT_EQ(view->innerSize().height, 430);
    hidden->setSize({200, 50});
    EXPECT_EQ(view->innerSize().height, 380);
    view->item(0)->remove();
    EXPECT_EQ(order(*view), (std::vector{9, 1, 2}));
    EXPECT_EQ(view->item(1)->worldRect().y, 400 - 160);
    game.scene().add(view->item(0));
    view->item(0)->remove();
    EXPECT_EQ(order(*view), (std::vector{2}));
    view->clear();
    EXPECT_EQ(view->count(), 0);
    EXPECT_EQ(view->innerSize(), view->size());

    view->setDirection(Direction::Horizontal);
    for (int i = 0; i < 4; ++i) view->append(row(i, {80, 100}));
    EXPECT_EQ(view->innerSize().width, 350);
    EXPECT_EQ(view->item(3)->worldRect(), (Rect{370, 200, 80, 100}));
}

TEST_F(ViewTest, ItemsThatKeepTheirShapeStayBesideEachOtherWhenTheWindowChanges) {
    const auto view = list(0, Direction::Horizontal);
    for (int i = 0; i < 3; ++i) {
        const auto item = row(i, {50, 50});
        item->squeeze = Node::Squeeze::Evenly;
        view->append(item);
    }
    for (const Vec2 factors : {Vec2{1, 0.5}, Vec2{1, 1}}) {
        game.scene().squeezeTo(factors);
        const Rect first = view->item(0)->worldRect(), second = view->item(1)->worldRect();
        EXPECT_EQ(second.x, first.x + first.width);
    }
}

class PageTest : public ViewTest {
  protected:
    void SetUp() override {
        ViewTest::SetUp();
        pages = PageView::create({400, 300});
        for (int i = 0; i < 3; ++i) pages->append(row(i, {400, 300}));
        pages->setTurnShare(20);
        pages->onTurn([this](int page) { turns.push_back(page); });
    }
    void show() { put(pages, {0, 0}, {400, 300}); }
    std::shared_ptr<PageView> pages;
    std::vector<int> turns;
};

TEST_F(PageTest, ScrollToPageSetsThePageAtOnceAndReportsTheTurnAtTheEnd) {
    show();
    step(3);
    EXPECT_TRUE(turns.empty());
    pages->scrollToPage(2);
    EXPECT_EQ(pages->page(), 2);
    step(4);
    EXPECT_TRUE(turns.empty()) << "still on its way";
    EXPECT_LT(pages->innerOffset().x, 0);
    step(20);
    EXPECT_EQ(turns, std::vector{2});
    EXPECT_EQ(pages->innerOffset().x, -800);
    pages->scrollToPage(2); // the page already shown
    step(20);
    EXPECT_EQ(turns, (std::vector{2, 2}));
    pages->scrollToPage(0);
    pages->scrollToPage(1);
    step(20);
    EXPECT_EQ(turns, (std::vector{2, 2, 1}));
}

TEST_F(PageTest, ADetachedPageViewJumpsAndReportsInItsFirstFrame) {
    pages->scrollToPage(1);
    EXPECT_EQ(pages->innerOffset().x, -400);
    step(5);
    EXPECT_TRUE(turns.empty());
    show();
    step();
    EXPECT_EQ(turns, std::vector{1});
    step(20);
    EXPECT_EQ(turns.size(), 1u);
}

TEST_F(PageTest, ADragBeyondTheTurnShareTurnsThePage) {
    show();
    struct {
        double way;
        int page;
    } cases[] = {{-70, 0}, {-90, 1}, {-390, 2}, {-390, 2}, {70, 2}, {90, 1}, {390, 0}, {390, 0}};
    std::vector<int> expected;
    for (auto [way, page] : cases) {
        game.drag({200, 100}, {200 + way, 100});
        EXPECT_EQ(pages->page(), page) << way;
        step(30);
        expected.push_back(page);
        EXPECT_EQ(turns, expected) << way;
        EXPECT_EQ(pages->innerOffset().x, -400.0 * page);
    }
    game.tap({200, 100});
    step(30);
    EXPECT_EQ(turns, expected) << "a tap turns no page";
}

class RowTest : public ViewTest {
  protected:
    void SetUp() override {
        ViewTest::SetUp();
        auto place = put(Panel::create(), {100, 100}, {200, 300});
        rows = RowList::create(*place);
        listen(*rows);
    }
    RowList::Rows rowsOfTwoKinds(int count) {
        return {.height = 100,
                .count = count,
                .make =
                    [this](int index) {
                        ++made;
                        auto fresh = row(-1);
                        fresh->name = index % 2 ? "odd" : "even";
                        return fresh;
                    },
                .fill =
                    [this](Node& node, int index) {
                        ++filled;
                        node.tag = index;
                        EXPECT_EQ(node.name, index % 2 ? "odd" : "even");
                    },
                .kind = [](int index) { return index % 2; }};
    }
    std::vector<int> shown() const {
        std::vector<int> tags;
        for (const NodePtr& node : rows->inner().children()) tags.push_back(node->tag);
        std::sort(tags.begin(), tags.end());
        return tags;
    }
    std::shared_ptr<RowList> rows;
    int made = 0, filled = 0;
};

TEST_F(RowTest, OnlyVisibleRowsExistAndTheirNodesAreReused) {
    rows->setRows(rowsOfTwoKinds(50));
    EXPECT_EQ(shown(), (std::vector{0, 1, 2}));
    EXPECT_EQ(filled, 3);
    rows->scrollToEnd();
    EXPECT_EQ(shown(), (std::vector{47, 48, 49}));
    rows->jumpToTop();
    for (int i = 0; i < 10; ++i) game.drag({200, 150}, {200, 380}, 4 * Harness::Frame);
    step(100);
    EXPECT_GT(shown().front(), 20);
    for (const NodePtr& node : rows->inner().children())
        EXPECT_NEAR(node->worldRect().y, 5000 + rows->innerOffset().y - 100 * node->tag, 1e-6);
    EXPECT_LE(made, 6);

    filled = 0;
    rows->refill();
    EXPECT_EQ(filled, static_cast<int>(shown().size()));
    rows->setCount(2);
    EXPECT_EQ(shown(), (std::vector{0, 1}));
    EXPECT_EQ(rows->innerSize().height, 300);
    rows->setRows(rowsOfTwoKinds(0));
    EXPECT_TRUE(shown().empty());
}

TEST_F(RowTest, ARowMayChangeTheList) {
    RowList::Rows wanted = rowsOfTwoKinds(5);
    wanted.fill = [this](Node& node, int index) {
        node.tag = index;
        if (index == 2) rows->setRows(rowsOfTwoKinds(2));
    };
    rows->setRows(wanted);
    EXPECT_EQ(shown(), (std::vector{0, 1}));
}

TEST_F(ViewTest, AListThatIsRefilledWhileItMovesStaysInside) {
    for (const bool held : {true, false}) {
        auto view = RowList::create(*put(Panel::create(), {100, 100}, {200, 300}));
        const RowList::Rows rows{100, 50, [](int) { return row(0); }, {}};
        view->setRows(rows);
        game.drag({200, 150}, {200, 390}, 0.1);
        if (held) game.touch(TouchPhase::Began, {200, 150});
        view->setCount(4);
        EXPECT_GE(view->innerOffset().y, -100);
        EXPECT_LE(view->innerOffset().y, 0);
        step(2);
        EXPECT_GE(view->innerOffset().y, -100 - 50) << "it may bounce, but no further";
        if (held) game.touch(TouchPhase::Ended, {200, 150});
        view->remove();
    }
}

TEST_F(ViewTest, ARowThatThrowsIsLeftOut) {
    auto view = RowList::create(*put(Panel::create(), {100, 100}, {200, 300}));
    view->setRows({100,
                   3,
                   [](int index) -> NodePtr {
                       if (index == 1) throw std::runtime_error("no such row");
                       return row(index);
                   },
                   {}});
    EXPECT_EQ(view->children().size(), 2u);
    view->setRows({100, 3, [](int index) { return row(index); }, {}});
    EXPECT_EQ(view->children().size(), 3u);
}

TEST_F(ViewTest, PagesKeepTheirPlacesWhateverPositionIsSet) {
    auto pages = put(PageView::create(), {0, 0}, {400, 300});
    std::vector<NodePtr> all;
    for (int i = 0; i < 3; ++i) {
        all.push_back(row(i, {400, 300}));
        pages->append(all.back());
        all.back()->setAnchor({0, 0});
        all.back()->setPosition(0, 0);
    }
    pages->scrollToPage(2);
    step(30);
    EXPECT_EQ(all[2]->worldRect().x, 0);
    EXPECT_EQ(all[1]->worldRect().x, -400);
}

TEST_F(ViewTest, ACancelledTouchDoesNotFlingTheView) {
    auto pages = put(PageView::create(), {0, 0}, {400, 300});
    for (int i = 0; i < 3; ++i) pages->append(row(i, {400, 300}));
    pages->scrollToPage(1);
    step(30);
    game.touch(TouchPhase::Began, {350, 100});
    game.touch(TouchPhase::Moved, {330, 100});
    game.touch(TouchPhase::Cancelled, {0, 0}); // the system gives no position
    step(30);
    EXPECT_EQ(pages->page(), 1);
}

TEST_F(ViewTest, AZoomingButtonDoesNotMoveTheOtherRows) {
    auto view = put(ListView::create({}, Direction::Vertical), {100, 100}, {200, 300});
    auto button = Button::create();
    button->setSize({200, 100});
    button->setZoomWhenPressed(true);
    view->append(button);
    auto other = row(1);
    view->append(other);
    const Vec2 place = other->position();
    button->onTap([&] { view->setGap(0); });
    game.touch(TouchPhase::Began, {200, 350});
    step(10);
    game.touch(TouchPhase::Ended, {200, 350});
    step(30);
    EXPECT_EQ(other->position(), place);
}
