// Client and server must round alike on every processor. But a processor with a fused multiply-add
// instruction rounds once where others round twice. With it, 327 of 10,000 battles took another course, so
// this tests that the build forbids it.
#include <gtest/gtest.h>

#ifdef __x86_64__
#define CAN_FUSE gnu::target("fma"), gnu::noinline
static bool canFuse() { return __builtin_cpu_supports("fma"); }
#else
#define CAN_FUSE gnu::noinline
static bool canFuse() { return true; }
#endif
// clang fuses a multiplication and an addition even without optimization, gcc only with it.
#ifndef __clang__
#pragma GCC optimize("O2")
#endif

[[CAN_FUSE]] static double multiplyAndAdd(double a, double b, double c) { return a * b + c; }

TEST(RoundingTest, AProductIsRoundedBeforeItIsAdded) {
    if (!canFuse()) GTEST_SKIP() << "this processor has no fused multiply-add";
    volatile double little = 1.0 / (1 << 30);
    EXPECT_EQ(multiplyAndAdd(1 + little, 1 - little, -1), 0);
}
