#include "core/Text.h"
#include "engine/Layout.h"
#include "ScreenStand.h"
#include "ui/AnimeGridView.h"
#include <gtest/gtest.h>

namespace {
// A scroll view of 400 x 200, with a template cell of 100 x 100 in its upper left corner.
struct Grids : ::testing::Test, ScreenStand {
    std::shared_ptr<ScrollView> view = ScrollView::create({400, 200});
    WidgetPtr pattern = Panel::create({100, 100});
    GridView grid;
    int fills = 0;
    Grids() {
        pattern->setPosition(50, 150);
        view->setAnchor({0, 0});
        view->add(pattern);
        game.scene().add(view);
    }
    void create() {
        grid.create(view, pattern, [this](const WidgetPtr& cell, int index) {
            cell->tag = index;
            ++fills;
        });
    }
    // Returns the places of the cells as "line:columns", counted in cells from the upper left corner: "0:01
    // 1:0" means two cells in the first line and one in the second.
    std::string places(const std::vector<WidgetPtr>& cells) const {
        std::string found;
        double line = -1;
        for (const WidgetPtr& cell : cells) {
            const double y = (view->innerSize().height - cell->position().y - 50) / 100;
            if (y != line) found += (found.empty() ? "" : " ") + numberText(y) + ":";
            line = y;
            found += numberText((cell->position().x - 50) / 100);
        }
        return found;
    }
    void scroll(double by = 60) {
        game.drag({200, 60}, {200, 60 + by}, 0.1);
        game.run(1);
    }
};

// In a view that scrolls sideways, cells fill a column from top to bottom, then the next column to the right.
// Cells out of sight are created when the player scrolls.
TEST_F(Grids, InAHorizontalViewLinesRunDown) {
    view->setDirection(Direction::Horizontal);
    create();
    grid.setGap({50, 0});
    grid.reloadList(2, 9);
    EXPECT_EQ(view->innerSize(), (Size{750, 200}));
    ASSERT_EQ(grid.cells().size(), 6U);
    EXPECT_EQ(grid.cells()[1]->position(), (Vec2{50, 50}));
    EXPECT_EQ(grid.cells()[2]->position(), (Vec2{200, 150}));
    game.drag({300, 60}, {240, 60}, 0.1);
    game.run(1);
    ASSERT_EQ(grid.cells().size(), 9U);
    EXPECT_EQ(grid.cells()[8]->position(), (Vec2{650, 150}));
}

TEST_F(Grids, OnlyTheLinesNearTheViewExist) {
    const struct {
        int perLine, count;
        double pad;
        const char *first, *scrolled;
        double height;
    } cases[] = {
        {4, 0, 0, "", "", 200},
        {0, 9, 0, "", "", 200},
        {4, 0, 150, "", "", 300},
        {4, 7, 0, "0:0123 1:012", "0:0123 1:012", 200},
        // If only an incomplete last line is out of sight, it is created together with the visible ones.
        {4, 10, 0, "0:0123 1:0123 2:01", "0:0123 1:0123 2:01", 300},
        {4, 14, 0, "0:0123 1:0123", "0:0123 1:0123 2:0123 3:01", 400},
        {1, 40, 10, "0:0 1:0", "0:0 1:0 2:0 3:0", 4020},
    };
    create();
    for (const auto& it : cases) {
        SCOPED_TRACE(formatText("%d of %d", it.perLine, it.count));
        fills = 0;
        grid.reloadList(it.perLine, it.count, it.pad);
        EXPECT_EQ(places(grid.cells()), it.first);
        EXPECT_EQ(view->innerSize().height, it.height);
        EXPECT_EQ(view->innerOffset().y, 200 - it.height);
        game.touch(TouchPhase::Began, {200, 60});
        game.touch(TouchPhase::Moved, {200, 80});
        EXPECT_EQ(places(grid.cells()), it.scrolled);
        game.touch(TouchPhase::Ended, {200, 80});
        EXPECT_EQ(fills, static_cast<int>(grid.cells().size()));
    }
}

TEST_F(Grids, AFastSwipeLeavesNoHole) {
    create();
    grid.reloadList(4, 400);
    for (int i = 0; i < 6; ++i) {
        game.drag({200, 5}, {200, 195}, 0.04);
        game.step();
        const double lowest = grid.cells().back()->position().y - 50;
        EXPECT_LE(lowest, 0.5 - view->innerOffset().y) << "swipe " << i;
    }
}

TEST_F(Grids, AViewThatGrowsWithItsWindowIsFilled) {
    view->squeeze = Node::Squeeze::Lines;
    create();
    grid.reloadList(4, 12);
    EXPECT_EQ(places(grid.cells()), "0:0123 1:0123");
    // On a screen half as wide, the cells are half as large. The view has space for four lines in place of
    // two, so it shows all three lines of the list.
    game.scene().squeezeTo({0.5, 1});
    EXPECT_EQ(view->size().height, 400);
    EXPECT_EQ(places(grid.cells()), "0:0123 1:0123 2:0123");
    game.scene().squeezeTo({1, 1});
    EXPECT_EQ(view->size().height, 200);
    EXPECT_EQ(view->innerSize().height, 300) << "the list must not be longer than its lines";
    EXPECT_EQ(places(grid.cells()), "0:0123 1:0123 2:0123");
}

TEST_F(Grids, AnExtraCellHasALineOfItsOwn) {
    const auto line = Panel::create({400, 100});
    grid.create(view, pattern, [&](const WidgetPtr&, int index) {
        if (index == 2) grid.setDefCell(line);
    });
    for (int again = 0; again < 2; ++again) {
        grid.reloadList(2, 7, 50);
        scroll();
        EXPECT_EQ(places(grid.cells()), "0:01 1:0 3:01 4:01");
        EXPECT_EQ(places({line}), "2:0");
    }
    grid.reloadList(2, 1);
    EXPECT_FALSE(line->parent());
}

TEST_F(Grids, ACellThatCannotBeFilledDoesNotStopTheOthers) {
    grid.create(view, pattern, [](const WidgetPtr&, int index) {
        if (index == 1) throw std::runtime_error("no such hero");
    });
    grid.reloadList(4, 14);
    scroll();
    EXPECT_EQ(grid.cells().size(), 14U);
    grid.reloadData();
}

struct AnimeGrids : Grids {
    AnimeGridView list;
    AnimeGridOptions options{.uiScrollView = view, .touchPanel = pattern, .csbName = "Effect/ui_float"};
    int ended = 0;
    // Returns the indices of the cells whose opening animation has begun.
    std::string opened() const {
        std::string found;
        for (const AnimeCell& cell : list.cells())
            if (cell.csbNode->visible()) found += std::to_string(cell.csbNode->tag);
        return found;
    }
};

TEST_F(AnimeGrids, CellsOpenLineAfterLine) {
    const struct {
        bool isOrder, isSingle;
        const char *atOnce, *later, *atLast;
    } cases[] = {
        {true, false, "0123", "0123", "01234567"},
        {false, false, "4567", "4567", "01234567"},
        {true, true, "0", "012", "01234567"},
        {false, true, "7", "567", "01234567"},
    };
    options.delay = 0.1;
    for (const auto& it : cases) {
        options.isOrder = it.isOrder;
        options.isSingle = it.isSingle;
        list.create(options);
        list.reloadList(4, 8);
        EXPECT_EQ(opened(), it.atOnce);
        game.run(it.isSingle ? 0.25 : 0.08);
        EXPECT_EQ(opened(), it.later);
        game.run(1);
        EXPECT_EQ(opened(), it.atLast);
    }
}

TEST_F(AnimeGrids, CellsCloseAndPlay) {
    std::string events;
    options.OnAnimationEvent = [&](const std::string& event) { events += event; };
    list.create(options);
    list.runCloseOrderAnime(30, 45, [&] { ++ended; }); // ends at once, because the list is still empty
    EXPECT_EQ(ended, 1);
    view->setSize({400, 300});
    list.reloadList(4, 10);
    game.run(2);
    EXPECT_EQ(events.size(), 10 * std::string("end").size());
    list.runCloseOrderAnime(30, 45, [&] { ++ended; });
    game.run(0.17);
    EXPECT_EQ(ended, 1);
    game.run(0.1);
    EXPECT_EQ(ended, 2);
    list.runAnime(10, false);
    list.runAnime(3, true, [&](const std::string&) { ++ended; });
    game.run(4);
    EXPECT_EQ(ended, 4); // it was 2; since then the looping animation has reached its end twice
    list.removeAllChild();
    EXPECT_EQ(view->children().size(), 1U); // only the template cell is left
}

TEST_F(AnimeGrids, ACellLiesOnItsPanelWhateverTheirAnchors) {
    pattern->setAnchor({0, 1});
    pattern->setPosition(0, 200);
    list.create(options);
    list.reloadList(4, 2);
    const AnimeCell cell = list.cells()[1];
    EXPECT_EQ(cell.touchPanel->worldRect().x, cell.csbNode->worldRect().x);
    EXPECT_EQ(cell.touchPanel->worldRect().y, cell.csbNode->worldRect().y);
}

TEST_F(AnimeGrids, AGridWithoutACellLayoutStaysEmpty) {
    options.csbName = "";
    list.create(options);
    list.reloadList(4, 8);
    scroll();
    EXPECT_TRUE(list.cells().empty());
}
TEST_F(AnimeGrids, CellsAnimatedUnderAnotherScreenAreVisibleAfterwards) {
    UIManager_Show("Shop");
    UIManager_LoadLayer("Shop")->add(view);
    options.delay = 1;
    list.create(options);
    for (const bool closes : {false, true}) {
        if (closes)
            list.runCloseOrderAnime(30, 45, [&] { ++ended; });
        else
            list.reloadList(4, 8);
        game.step();
        UIManager_Show("SummonUI");
        game.step();
        UIManager_Hide("SummonUI");
        game.run(3);
        EXPECT_EQ(opened(), "01234567");
        for (const AnimeCell& cell : list.cells()) EXPECT_FALSE(cell.animation->playing());
        EXPECT_EQ(ended, closes ? 1 : 0);
    }
}

} // namespace
