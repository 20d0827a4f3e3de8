// Both sides of a battle must round alike on every processor. One that can multiply and add at once rounds once where others
// round twice, unless the build forbids it: 327 of 10,000 battles then go another way.
#include <gtest/gtest.h>

#ifdef __x86_64__
#define CAN_FUSE gnu::target("fma"), gnu::noinline
static bool canFuse() { return __builtin_cpu_supports("fma"); }
#else
#define CAN_FUSE gnu::noinline
static bool canFuse() { return true; }
#endif
#ifndef __clang__ // it fuses without being asked to hurry
#pragma GCC optimize("O2")
#endif

[[CAN_FUSE]] static double multiplyAndAdd(double a, double b, double c) { return a * b + c; }

TEST(RoundingTest, AProductIsRoundedBeforeItIsAdded) {
    if (!canFuse()) GTEST_SKIP() << "this processor can't do otherwise";
    volatile double little = 1.0 / (1 << 30);
    EXPECT_EQ(multiplyAndAdd(1 + little, 1 - little, -1), 0);
}
