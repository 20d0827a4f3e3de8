// Tests two things that several screens use: rows of hero figures, which stand on numbered nodes of a layout,
// and countdowns.
#include "engine/Layout.h"
#include "ScreenStand.h"
#include "ui/Countdown.h"
#include "ui/HeroFigures.h"
#include <gtest/gtest.h>

namespace {
struct Pieces : ::testing::Test, ScreenStand {
    std::shared_ptr<Label> label = Label::create("-");
    Pieces() { game.scene().add(label); }
    // Returns the label's text at the beginning of each second.
    std::string seen(int seconds) {
        std::string texts;
        for (int i = 0; i < seconds; ++i) {
            texts += label->text() + " ";
            game.run(1);
        }
        return texts;
    }
    static std::string number(std::int64_t seconds) { return std::to_string(seconds); }
};

TEST_F(Pieces, AFigureThatKeepsItsPlaceIsNotCreatedAgain) {
    const auto root = std::make_shared<Node>();
    for (const char* name : {"Node7", "Node8", "Node9"}) {
        const auto place = std::make_shared<Node>();
        place->name = name;
        root->add(place);
    }
    HeroFigures stands;
    stands.bind(root, "Node", 3, 7);
    stands.show({1, 2, 999999, 3}); // no hero has the third id, and the fourth hero has no place
    const FigurePtr first = stands.figure(0), second = stands.figure(1);
    ASSERT_TRUE(first && second);
    EXPECT_FALSE(stands.figure(2) || stands.figure(3));
    stands.setPaused(true);
    stands.show({1, 3});
    EXPECT_EQ(stands.figure(0), first);
    EXPECT_FALSE(first->paused());
    EXPECT_NE(stands.figure(1), second);
    EXPECT_FALSE(second->parent());
    stands.clear();
    EXPECT_FALSE(stands.figure(0) || first->parent());
}

TEST_F(Pieces, ACountdownShowsItsFirstNumberForTwoSeconds) {
    int ended = 0;
    const auto count = [&] { ++ended; };
    Countdown_Start(label, 3, {.text = number, .done = count});
    game.run(0.1);
    EXPECT_EQ(seen(5), "3 3 2 1 1 ");
    EXPECT_EQ(ended, 1);
    Countdown_Start(label, 2, {.text = number, .done = count, .atOnce = false, .endsAtZero = true});
    game.run(0.1);
    EXPECT_EQ(seen(5), "1 2 1 0 0 ");
    EXPECT_EQ(ended, 2);
    Countdown_Start(label, 3700);
    EXPECT_EQ(label->text(), "01:01:40");
}

TEST_F(Pieces, ACountdownEndsWithItsLabelAndWhenAnotherOneStarts) {
    const int before = game.counts().timers;
    int ended = 0;
    Countdown_Start(label, 1, {.done = [&] { ++ended; }});
    Countdown_Start(label, 1, {.done = [&] {
                        ++ended;
                        Countdown_Start(label, 5, {.text = number});
                    }});
    EXPECT_EQ(game.counts().timers, before + 1);
    game.run(2.1);
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(label->text(), "5"); // the countdown that the callback started
    label->remove();
    label = nullptr;
    game.run(0.1);
    EXPECT_EQ(game.counts().timers, before);
}

TEST_F(Pieces, ACountdownGoesOnWhileTheDeviceSleeps) {
    bool ended = false;
    Countdown_Start(label, 100, {.text = number, .done = [&] { ended = true; }});
    game.run(1.1);
    game.setWallClock(1'700'000'051);
    game.run(1);
    EXPECT_EQ(label->text(), "50");
    game.setWallClock(1'700'000'200);
    game.run(1);
    EXPECT_TRUE(ended);
}

// After a long frame the countdown's timer is behind real time, so it fires in each frame until it has caught
// up.
TEST_F(Pieces, ACountdownNeverGoesBackWhileItsTimerCatchesUp) {
    Countdown_Start(label, 100, {.text = number});
    game.run(1.1);
    game.step(20);
    int last = 100;
    for (int frame = 0; frame < 30 * 3; ++frame) {
        game.step();
        const int shown = std::stoi(label->text());
        ASSERT_LE(shown, last);
        last = shown;
    }
    EXPECT_NEAR(last, 77, 1);
}

TEST_F(Pieces, TheServersTimeGoesOnAndIsNeverAhead) {
    EXPECT_FALSE(Countdown_GetServerTime());
    // Tries ten offsets, 0.1 s apart, between the server's clock and this device's.
    constexpr double step = 0.1;
    for (int later = 0; later < 10; ++later) {
        int steps = 0;
        const auto server = [&] { return 1'700'000'000 + (steps + later) / 10; };
        Countdown_SetServerTime(server());
        for (; steps < 900; ++steps, game.step(step)) {
            ASSERT_LE(*Countdown_GetServerTime(), server());
            ASSERT_GE(*Countdown_GetServerTime(), server() - 2);
        }
        game.step(0.03);
    }
    resetStates(Lifetime::Account);
    EXPECT_FALSE(Countdown_GetServerTime());
}

// A RunState (a global variable that resets itself) gets its initial values at its first use, not when the
// program starts. So they can come from settings that are read after the start, such as the account's name.
TEST(StateTest, ARecordIsCreatedAtItsFirstUse) {
    static int setting = 1;
    struct Record {
        int value = setting;
    };
    static RunState<Record> state;
    setting = 2;
    EXPECT_EQ(state->value, 2);
}
} // namespace
