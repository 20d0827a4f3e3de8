#include "ui/Carousel.h"
#include "engine/Widgets.h"
#include "ScreenStand.h"
#include <gtest/gtest.h>

namespace {
// A row of seven cards through which the player swipes, as in the challenge hall. Their tags are 1 to 7.
struct Carousel : ::testing::Test, ScreenStand {
    // "(1": card 1 enters the middle, ")1": leaves it, "*1": comes to rest there, "!1": is opened
    std::string events;
    std::shared_ptr<Control::ScrollView> row;
    Carousel() {
        const auto note = [this](const char* what) {
            return [this, what](const WidgetPtr& card) { events += what + std::to_string(card->tag); };
        };
        row = Control::ScrollView::create(
            {.cellWidth = 346,
             .cellHeight = 406,
             .triggerLen = 460,
             .maxOffsetY = 40,
             .showSubUI = [this](int tag) { events += "!" + std::to_string(tag); },
             .selCallFunc = note("*"),
             .enterCallFunc = note("("),
             .leaveCallFunc = note(")")});
        row->setPosition(568, 520);
        game.scene().add(row);
        for (int tag = 1; tag <= 7; ++tag) {
            const auto card = Panel::create({346, 406});
            card->tag = tag;
            row->appendCell(card);
        }
        events.clear();
    }
    std::string takeEvents() { return std::exchange(events, ""); }
    std::string visible() const {
        std::string tags;
        for (const WidgetPtr& card : row->cells())
            if (card->visible()) tags += std::to_string(card->tag);
        return tags;
    }
    void rest() {
        game.run(2);
        EXPECT_LT(std::abs(row->getSelCell()->position().x), 1);
    }
};

TEST_F(Carousel, TheMiddleCardLiesOnTopBetweenTwoOnEachSide) {
    row->gotoCell(row->cells()[3]);
    rest();
    EXPECT_EQ(takeEvents(), ")1(2)2(3)3(4*4");
    EXPECT_EQ(visible(), "23456");
    const auto& cards = row->cells();
    for (int side : {-1, 1})
        for (int i = 1; i <= 2; ++i) {
            const WidgetPtr &card = cards[3 + side * i], &inner = cards[3 + side * (i - 1)];
            EXPECT_LT(card->z(), inner->z());
            EXPECT_LT(card->scaleX(), inner->scaleX());
            EXPECT_GT(card->position().y, inner->position().y);
            EXPECT_NEAR(card->position().x, side * (i == 1 ? 230 : 403), 1);
        }
    row->gotoCell(Panel::create()); // not one of the seven cards
    game.run(1);
    EXPECT_EQ(takeEvents(), "");
}

TEST_F(Carousel, AJumpIsImmediateAndEndsASlide) {
    row->gotoCell(row->cells()[3]);
    game.run(0.1);
    takeEvents();
    row->jumpToCell(row->cells()[5]);
    EXPECT_EQ(row->getSelCell()->tag, 6);
    EXPECT_NEAR(row->cells()[5]->position().x, 0, 1e-9);
    rest();
    EXPECT_EQ(row->getSelCell()->tag, 6);
}

TEST_F(Carousel, TapsOpenTheMiddleCardAndBringOthersThere) {
    EXPECT_TRUE(game.tap(*row->cells()[0]));
    EXPECT_EQ(takeEvents(), "!1");
    game.tap({568 + 300, 350}); // the second card, beside the first
    rest();
    EXPECT_EQ(takeEvents(), ")1(2*2");
    game.tap({568, 350});
    EXPECT_EQ(takeEvents(), "!2");
    game.drag({568, 350}, {561, 350}, 0.5); // a short, slow drag is no tap
    rest();
    EXPECT_EQ(takeEvents(), "*2");
    row->setDragEnabeled(false);
    game.drag({568, 350}, {300, 350});
    EXPECT_EQ(row->getSelCell()->tag, 2);
}

TEST_F(Carousel, ItSettlesOnTheNearestCardAfterADragAndAFling) {
    const struct {
        double by, seconds;
        int reached;
    } cases[] = {{-60, 1, 1}, {-120, 1, 2}, {60, 1, 2}, {120, 1, 1}, {200, 1, 1}, {-200, 0.1, 4}};
    for (const auto& it : cases) {
        game.touch(TouchPhase::Began, {568, 350});
        const int moves = static_cast<int>(it.seconds / Harness::Frame);
        for (int i = 1; i <= moves; ++i) game.touch(TouchPhase::Moved, {568 + it.by * i / moves, 350});
        if (it.seconds == 1) game.run(0.2);                // a pause, so the drag ends without a fling
        game.touch(TouchPhase::Moved, {568 + it.by, 350}); // same place, as if the finger pressed harder
        game.touch(TouchPhase::Ended, {568 + it.by, 350});
        rest();
        EXPECT_EQ(row->getSelCell()->tag, it.reached) << it.by;
        const std::string all = takeEvents();
        EXPECT_EQ(std::count(all.begin(), all.end(), '*'), 1) << all;
    }
}

TEST_F(Carousel, ATouchBesideTheCardsDoesNotEndASlide) {
    row->gotoCell(row->cells()[1]);
    game.run(0.15);
    game.tap({60, 350}); // beside the cards
    rest();
    EXPECT_EQ(takeEvents(), ")1(2*2");
}

TEST_F(Carousel, ItComesBackFromBeyondItsEnds) {
    for (const double to : {1100.0, 30.0}) {
        row->jumpToCell(to > 568 ? row->cells().front() : row->cells().back());
        for (int i = 0; i < 2; ++i) game.drag({568, 350}, {to, 350}, 0.1);
        game.run(0.1);
        // The row was dragged so far that no card is in the middle any more. A tap on this empty place must
        // not keep the row from sliding back.
        game.tap({568, 350});
        rest();
    }
}

TEST_F(Carousel, TouchesInItsBandDoNotReachWhatLiesBelow) {
    const auto below = Panel::create({1136, 640});
    below->setPosition(568, 320);
    below->setTouch(true);
    game.scene().add(below, -1);
    EXPECT_EQ(game.targetAt({20, 300}), row.get());
    EXPECT_EQ(game.targetAt({20, 600}), below.get());
}

TEST_F(Carousel, CardsCanBeTakenOut) {
    row->removeCell(0);
    row->removeCell(70);
    rest();
    EXPECT_EQ(row->getSelCell()->tag, 2);
    for (int i = 0; i < 6; ++i) row->removeCell(0);
    EXPECT_FALSE(row->getSelCell());
    game.run(1);
}
TEST_F(Carousel, TheLastCardCanBeTakenOutWhileTheRowMoves) {
    while (row->cells().size() > 1) row->removeCell(0);
    game.drag({568, 350}, {400, 350}, 0.1);
    game.step();
    row->removeCell(0);
    game.run(1);
    EXPECT_FALSE(row->getSelCell());
}

} // namespace
