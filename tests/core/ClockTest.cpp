#include "core/Clock.h"
#include <cstdlib>
#include <ctime>
#include <gtest/gtest.h>

// Replaces the system's time(), so that the test can set the device's clock ahead, as a player may.
static std::time_t ahead = 0;
extern "C" std::time_t time(std::time_t* result) noexcept {
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);
    if (result) *result = now.tv_sec + ahead;
    return now.tv_sec + ahead;
}

class ClockTest : public testing::Test {
  protected:
    static void useZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
    void TearDown() override { useZone("UTC"); }
};

TEST_F(ClockTest, TellsLocalTime) {
    useZone("CST-8");
    const std::int64_t time = 1700000000; // a Wednesday, 06:13:20 in Shanghai
    Calendar calendar = Calendar::of(time);
    EXPECT_EQ(calendar.day, 15);
    EXPECT_EQ(calendar.weekday, 4);
    EXPECT_EQ(timeText("%Y.%m.%d %X, %x %% %q", time), "2023.11.15 06:13:20, 11/15/23 % %q");
    EXPECT_EQ(startOfDay(time), time - 6 * 3600 - 13 * 60 - 20);
    EXPECT_EQ(startOfDay(startOfDay(time)), startOfDay(time));
}

TEST_F(ClockTest, ChangingTheDevicesClockDoesNotChangeTheGames) {
    const auto wall = Clocks::system().wall;
    const std::int64_t before = wall();
    EXPECT_NEAR(before, std::time(nullptr), 2);
    ahead = 3 * 86400;
    EXPECT_NEAR(wall(), before, 2);
    ahead = 0;
}

// In some countries summer time begins at midnight. On that day the clock jumps from 00:00 to 01:00, so the
// day begins at 01:00.
TEST_F(ClockTest, ADayWithoutMidnightBeginsWithItsFirstSecond) {
    useZone("EET-2EEST,M4.5.5/0,M10.5.4/24");
    const std::int64_t afternoon = 1714125600; // 26 April 2024, 13:00
    EXPECT_EQ(timeText("%d %X", afternoon), "26 13:00:00");
    EXPECT_EQ(timeText("%d %X", startOfDay(afternoon)), "26 01:00:00");
    EXPECT_EQ(timeText("%d %X", startOfDay(afternoon) - 1), "25 23:59:59");
    EXPECT_EQ(dayNumber(startOfDay(afternoon)), dayNumber(startOfDay(afternoon) - 1) + 1);
    EXPECT_EQ(dayNumber(afternoon), 19839);
}

TEST_F(ClockTest, WritesDurationsAndComparesDates) {
    constexpr int time = 3600 + 2 * 60 + 5;
    EXPECT_EQ(timeConvert(time), "01:02:05");
    EXPECT_EQ(timeConvert1(time), "02:05");
    EXPECT_EQ(timeConvert2(time), "01:02");
    EXPECT_EQ(timeConvert(time, TimePart::Minute), "02");
    EXPECT_EQ(timeConvert(123 * 3600), "123:00:00");
    const std::int64_t midnight = startOfDay(1'700'000'000) + 86400;
    EXPECT_EQ(funcCompareTime(midnight - 60, midnight + 60), -1);
    EXPECT_EQ(funcCompareTime(midnight + 60, midnight - 60), 1);
    EXPECT_EQ(funcCompareTime(midnight, midnight + 86399), 0);
}
