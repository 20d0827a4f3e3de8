#include "engine/Action.h"
#include "engine/Director.h"
#include <gtest/gtest.h>

class SceneTest : public testing::Test {
  protected:
    void SetUp() override {
        Director::get().reset();
        Director::get().runScene(scene);
    }
    void TearDown() override { Director::get().reset(); }
    void step(double seconds) { Director::get().step(seconds); }
    ScenePtr scene = std::make_shared<Scene>();
};

TEST_F(SceneTest, WhatIsStartedOnADetachedNodeWaitsUntilItRuns) {
    auto node = std::make_shared<Node>();
    int calls = 0;
    node->run(act::moveTo(0.2, {10, 0}));
    node->delay(0, [&] { ++calls; });
    step(0.1);
    EXPECT_EQ(node->position(), Vec2(0, 0));
    EXPECT_EQ(calls, 0);
    scene->add(node);
    step(0.1);
    EXPECT_EQ(node->position(), Vec2(5, 0));
    EXPECT_EQ(calls, 1);
    step(0.1);
    EXPECT_EQ(node->position(), Vec2(10, 0));
    EXPECT_EQ(node->actionCount(), 0);
}
