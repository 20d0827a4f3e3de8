#include "engine/Action.h"
#include "engine/Harness.h"
#include "engine/Sprite.h"
#include <cmath>
#include <gtest/gtest.h>

class ActionTest : public testing::Test {
  protected:
    void SetUp() override { game.scene().add(node); }
    Harness game;
    NodePtr node = std::make_shared<Node>();
    std::string log;
    ActionPtr note(const char* text) {
        return act::call([this, text] { log += text; });
    }
};

TEST_F(ActionTest, ADelayOfZeroFiresInTheNextFrame) {
    node->delay(0, [&] {
        log += "a";
        node->delay(0, [&] { log += "b"; });
    });
    EXPECT_EQ(log, "");
    game.step();
    EXPECT_EQ(log, "a");
    game.step();
    EXPECT_EQ(log, "ab");

    // A delay of zero that starts in a touch callback also waits for the next frame, although a frame handles
    // touches before it runs actions.
    addTouchListener(*node, {.began = [&](const Touch&) {
        node->delay(0, [&] { log += "c"; });
        return false;
    }});
    game.touch(TouchPhase::Began, {});
    EXPECT_EQ(log, "ab");
    game.step();
    EXPECT_EQ(log, "abc");
}

TEST_F(ActionTest, RelativeMovesAddUpExactly) {
    node->setPosition(100.5, 200);
    const Vec2 shakes[] = {{3.3, -7.7}, {-6.1, 2.9}, {2.8, 4.8}};
    std::vector<ActionPtr> shake;
    for (Vec2 by : shakes) shake.push_back(act::moveBy(0.07, by));
    for (Vec2 by : shakes) shake.push_back(act::moveBy(0.05, -by));
    node->run(act::sequence(shake));
    node->run(act::ease(Ease::BackOut, act::moveBy(0.5, {40, 0})));
    node->run(act::repeat(3, act::moveBy(0.1, {0, 1})));
    game.run(1);
    EXPECT_EQ(node->position(), Vec2(140.5, 203));
}

TEST_F(ActionTest, AbsoluteMovesReachTheirTargetWhateverElseMovesTheNode) {
    node->run(act::moveTo(0.5, {10, 20}));
    node->run(act::moveBy(0.3, {77, 77}));
    game.run(0.25);
    node->setPosition(-500, 0);
    game.run(0.3);
    EXPECT_EQ(node->position(), Vec2(10, 20));
}

TEST_F(ActionTest, TimeLeftOverGoesToTheNextPart) {
    // The time scale turns the step of 0.1 s into 0.35 s. That is enough for the first three actions of 0.1 s
    // and half of the fourth. The notes take no time.
    node->run(act::sequence({act::moveBy(0.1, {1, 0}), note("a"), act::moveTo(0.1, {5, 0}), act::delay(0.1),
                             note("b"), act::moveTo(0.1, {15, 0}), note("c")}));
    Director::get().setTimeScale(3.5);
    game.step(0.1);
    EXPECT_EQ(log, "ab");
    EXPECT_NEAR(node->position().x, 10, 1e-9);
    Director::get().setTimeScale(1);
    game.step(0.05);
    EXPECT_EQ(log, "abc");
    EXPECT_EQ(node->position().x, 15);
}

TEST_F(ActionTest, AShortLoopRepeatsWithinAFrameButAnInstantOneRunsOnce) {
    node->run(act::forever(act::sequence({act::delay(0.04), note("a")})));
    node->run(act::forever(note("b")));
    node->run(act::repeat(2, note("c")));
    game.step(0.1);
    EXPECT_EQ(log, "aabc");
    for (int i = 0; i < 4; ++i) game.step(0.1);
    EXPECT_EQ(std::count(log.begin(), log.end(), 'a'), 12); // once every 0.04 s in 0.5 s
    EXPECT_EQ(std::count(log.begin(), log.end(), 'b'), 5);
    EXPECT_EQ(std::count(log.begin(), log.end(), 'c'), 2);
}

TEST_F(ActionTest, StopActionsWorksInsideACallbackAndCallsNothingMore) {
    node->delay(0.01, [&] { log += "x"; }); // never called: the actions are stopped after 0.001 s
    node->run(act::sequence({act::call([&] {
                                 log += "a";
                                 node->stopActions();
                             }),
                             note("b")}));
    node->run(note("c"));
    game.step(0.001);
    game.run(0.2);
    EXPECT_EQ(log, "a");
    EXPECT_EQ(node->actionCount(), 0);
}

TEST_F(ActionTest, PausingTheNodeInsideASequenceHoldsTheSequence) {
    node->run(act::sequence({act::call([&] { node->setPaused(true); }), note("a")}));
    game.run(0.2);
    EXPECT_EQ(log, "");
    node->setPaused(false);
    game.step();
    EXPECT_EQ(log, "a");
}

TEST_F(ActionTest, AnotherActionWithTheSameTagReplacesTheFirst) {
    for (int i = 0; i < 3; ++i) node->run(act::forever(act::rotateBy(1, 360)), 7);
    game.step(0.25);
    EXPECT_EQ(node->actionCount(), 1);
    EXPECT_DOUBLE_EQ(node->rotation(), 90);
}

TEST_F(ActionTest, ABlinkRestoresTheVisibility) {
    for (bool before : {true, false}) {
        node->setVisible(before);
        node->run(act::blink(0.4, 2));
        game.step(0.05);
        EXPECT_FALSE(node->visible());
        game.step(0.1);
        EXPECT_TRUE(node->visible());
        node->stopActions();
        EXPECT_EQ(node->visible(), before);
        node->run(act::sequence({act::blink(0.1, 3)}));
        game.run(0.2);
        EXPECT_EQ(node->visible(), before);
    }
}

TEST_F(ActionTest, MovesFollowTheirCurves) {
    struct Case {
        ActionPtr action;
        Vec2 half, end;
    };
    node->setPosition(0, 0);
    const Case cases[] = {
        {act::moveTo(0.2, {10, 20}), {5, 10}, {10, 20}},
        {act::curve(0.2, {0, 40}, {40, 40}, {40, 0}), {20, 30}, {40, 0}},
        {act::jumpTo(0.2, {0, 0}, 30, 1), {0, 30}, {0, 0}}, // a jump may end where it began
        {act::jumpTo(0.2, {20, 0}, 30, 2), {10, 0}, {20, 0}},
        {act::ease(Ease::CubicOut, act::moveTo(0.2, {8, 0})), {7, 0}, {8, 0}},
    };
    for (const Case& c : cases) {
        node->setPosition(0, 0);
        node->run(c.action);
        game.step(0.1);
        EXPECT_NEAR(node->position().x, c.half.x, 1e-9);
        EXPECT_NEAR(node->position().y, c.half.y, 1e-9);
        game.step(0.1);
        EXPECT_EQ(node->position(), c.end);
    }
}

TEST_F(ActionTest, EveryPropertyReachesItsEndValue) {
    node->setScale(-1, 1);
    node->run(act::scaleTo(0.1, -1, 3));
    node->run(act::fadeOut(0.1));
    node->run(act::rotateBy(0.1, 45));
    game.run(0.1);
    EXPECT_EQ(node->scaleX(), -1);
    EXPECT_EQ(node->scaleY(), 3);
    EXPECT_EQ(node->opacity(), 0);
    EXPECT_EQ(node->rotation(), 45);

    auto ring = Indicator::create("", Indicator::Kind::Clockwise);
    game.scene().add(ring);
    ring->setPercent(50);
    ring->run(act::percentTo(0.2, 100));
    game.step(0.1);
    EXPECT_DOUBLE_EQ(ring->percent(), 75);
}

TEST_F(ActionTest, LightUpEndsInTheNodesOwnColour) {
    for (const bool ends : {true, false}) {
        node->run(act::lightUp(0.2));
        game.step(0.05);
        EXPECT_LT(node->color().r, 128);
        ends ? game.run(0.2) : node->stopActions();
        EXPECT_EQ(node->color(), Color{}) << ends;
    }
}

TEST(Ease, CurvesHaveTheirEndsAndOvershoot) {
    for (int i = 0; i <= static_cast<int>(Ease::QuadOut); ++i) {
        EXPECT_NEAR(eased(static_cast<Ease>(i), 0), 0, 1e-12) << i;
        EXPECT_NEAR(eased(static_cast<Ease>(i), 1), 1, 1e-12) << i;
    }
    EXPECT_NEAR(eased(Ease::BackOut, 0.5), 1.0876975, 1e-9);
    EXPECT_NEAR(eased(Ease::BackIn, 0.5), -0.0876975, 1e-9);
    EXPECT_NEAR(eased(Ease::ElasticOut, 0.15), 1 + std::pow(2, -1.5), 1e-9);
}
