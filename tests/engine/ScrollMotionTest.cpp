#include "engine/ScrollMotion.h"
#include <gtest/gtest.h>

static ScrollAxis thrown(double at, double speed, int frames, double seconds, bool bounces = true) {
    ScrollAxis axis{at, speed, -1000, 0};
    for (int i = 0; i < frames; ++i) axis.glide(seconds / frames, bounces);
    return axis;
}

TEST(ScrollMotion, GlidesTheSameWayAtEveryFrameRate) {
    struct {
        double at, speed, seconds;
    } cases[] = {{-500, 600, 0.5}, {-500, 3000, 0.4}, {-900, -2000, 0.3}, {40, -4000, 0.5}};
    for (auto [at, speed, seconds] : cases) {
        const ScrollAxis slow = thrown(at, speed, 5, seconds), fast = thrown(at, speed, 60, seconds);
        EXPECT_NEAR(slow.at, fast.at, 1e-6) << at << " " << speed;
        EXPECT_NEAR(slow.speed, fast.speed, 1e-6) << at << " " << speed;
    }
}

TEST(ScrollMotion, SpringsBackToItsEdgeAndRestsThere) {
    const ScrollAxis out = thrown(-100, 3000, 3, 0.1);
    EXPECT_GT(out.at, 10);
    EXPECT_LT(out.at, 150);
    const ScrollAxis back = thrown(-100, 3000, 45, 1.5);
    EXPECT_EQ(back.at, 0);
    EXPECT_FALSE(back.moving());
    EXPECT_EQ(thrown(-100, 3000, 45, 1.5, false).at, 0);
    EXPECT_EQ(thrown(-100, 3000, 3, 0.1, false).at, 0);
}

TEST(ScrollMotion, MovesLessThanTheFingerBeyondAnEdge) {
    ScrollAxis axis{0, 0, -1000, 0};
    axis.pull(100, true, 400);
    const double once = axis.at;
    EXPECT_GT(once, 30);
    EXPECT_LT(once, 60);
    axis.pull(100, true, 400);
    EXPECT_GT(axis.at, once);
    EXPECT_LT(axis.at - once, once);
    axis.pull(-200, true, 400); // takes back both pulls of 100
    EXPECT_NEAR(axis.at, 0, 1e-9);
    axis.pull(100, false, 400);
    EXPECT_EQ(axis.at, 0);
}

TEST(ScrollMotion, ThrowsWithTheFingersLastSpeed) {
    FingerSpeed finger;
    for (int i = 0; i < 6; ++i) {
        finger.add({0, 20});
        finger.endFrame(1 / 30.0);
    }
    // A finger often doesn't move any more in the frame in which it is lifted. So one frame without movement
    // keeps the speed, with which the list then scrolls on.
    finger.endFrame(1 / 30.0);
    EXPECT_NEAR(finger.speed().y, 600, 1);
    for (int i = 0; i < 4; ++i) finger.endFrame(1 / 30.0); // the finger rests for longer
    EXPECT_EQ(finger.speed().y, 0);
}
