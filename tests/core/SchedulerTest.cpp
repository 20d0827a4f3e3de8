#include "core/Scheduler.h"
#include "core/Callback.h"
#include <cmath>
#include <gtest/gtest.h>
#include <numeric>

// Runs a scheduler at 30 frames a second and counts how often its timers fire.
class SchedulerTest : public testing::Test {
  protected:
    SchedulerTest() { TimerHandler.scheduler = &scheduler; }

    // Steps the next frames and returns how often `fire` was called in each.
    std::vector<int> frames(int count, double seconds = 1.0 / 30) {
        std::vector<int> fired;
        for (int i = 0; i < count; ++i) {
            const int before = fires;
            microseconds += std::llround(seconds * 1e6);
            scheduler.step(seconds);
            fired.push_back(fires - before);
        }
        return fired;
    }
    int total(int count) {
        auto fired = frames(count);
        return std::accumulate(fired.begin(), fired.end(), 0);
    }

    std::int64_t microseconds = 5'000'000;
    Scheduler scheduler{{[this] { return microseconds; }, [] { return 0; }, [] { return 0.0; }}};
    int fires = 0;
    TimerFunction fire = [this](const Value&) { ++fires; };
};
using Frames = std::vector<int>;

TEST_F(SchedulerTest, AHundredMillisecondsAreEveryThirdFrame) {
    SetTimerNormal({}, fire, 100);
    EXPECT_EQ(frames(6), (Frames{0, 0, 1, 0, 0, 1}));
    EXPECT_EQ(total(300), 100);
}

TEST_F(SchedulerTest, SchedulerTimeForgetsMissedIntervals) {
    scheduler.schedule(fire, 1);
    EXPECT_EQ(frames(1, 3.5), Frames{1});
    EXPECT_EQ(frames(3, 0.25), (Frames{0, 1, 0})) << "the half interval counts towards the next firing";
}

TEST_F(SchedulerTest, RealTimeCatchesUpOneFiringAFrame) {
    SetTimerEx({}, fire, 1000);
    EXPECT_EQ(frames(1, 3.5), Frames{1});
    EXPECT_EQ(frames(4, 0.03), (Frames{1, 1, 0, 0}));
    EXPECT_EQ(frames(1, 0.4), Frames{1});
}

TEST_F(SchedulerTest, AnIntervalBelowOneMillisecondFiresInEveryFrame) {
    for (double interval : {1.0, 0.0, -5.0}) SetTimerEx({}, fire, interval);
    scheduler.schedule(fire, 0);
    EXPECT_EQ(frames(3), (Frames{4, 4, 4}));
}

TEST_F(SchedulerTest, TheTimeScaleMovesSchedulerTimeOnly) {
    scheduler.setTimeScale(2);
    SetTimerNormal({}, fire, 100);
    EXPECT_EQ(total(30), 20);
    KillAllTimer();
    SetTimerEx({}, fire, 100);
    EXPECT_EQ(total(31), 10);
    KillAllTimer();
    scheduler.setTimeScale(200);
    SetTimerNormal({}, fire, 100);
    EXPECT_EQ(frames(3), (Frames{1, 1, 1}));
}

TEST_F(SchedulerTest, APauseStopsBothAndOnlyRealTimeCatchesUp) {
    SetTimerNormal({}, fire, 100);
    scheduler.setPaused(true);
    EXPECT_EQ(total(30), 0);
    int real = 0;
    SetTimerEx(
        {}, [&](const Value&) { ++real; }, 1000);
    frames(1, 3);
    scheduler.setPaused(false);
    EXPECT_EQ(total(5), 1);
    EXPECT_EQ(real, 3);
}

TEST_F(SchedulerTest, APausedEntryWaitsForItsResume) {
    const int both[] = {SetTimerNormal({}, fire, 100, true), SetTimer({}, fire, 100, true)};
    EXPECT_EQ(total(30), 0);
    for (int id : both) scheduler.resume(id);
    EXPECT_EQ(total(4), 2);
}

TEST_F(SchedulerTest, IdsAreNeverUsedAgain) {
    const int first = SetTimerEx({}, fire, 1);
    KillTimer(first);
    const int second = SetTimerEx({}, fire, 1);
    EXPECT_GT(first, 0);
    EXPECT_GT(second, first);
    KillTimer(first); // this timer has been killed already: nothing happens
    KillTimer(0);
    EXPECT_EQ(total(1), 1);
}

TEST_F(SchedulerTest, KillingAllTimersInACallbackStopsTheOthers) {
    int once = 0, plain = 0;
    SetTimerEx({}, fire, 1);
    SetTimerEx(
        {}, [&](const Value&) { ++fires, KillAllTimer(); }, 1);
    SetTimerEx({}, fire, 1);
    SetTimerNormal({}, fire, 1);
    scheduler.scheduleOnce(0, [&] { ++once; });
    scheduler.schedule([&](const Value&) { ++plain; }, 0);
    EXPECT_EQ(frames(3), (Frames{2, 0, 0}));
    EXPECT_TRUE(TimerHandler.TimeEntryIdList.empty());
    EXPECT_EQ(once, 1);
    EXPECT_EQ(plain, 3);
    EXPECT_EQ(scheduler.count(), 1u);
}

TEST_F(SchedulerTest, TimersMadeInsideACallbackStartInTheNextFrame) {
    scheduler.scheduleOnce(0, [&] { scheduler.schedule(fire, 0); });
    EXPECT_EQ(frames(3), (Frames{0, 1, 1}));
}

TEST_F(SchedulerTest, TimersFireInTheOrderOfTheirCreation) {
    std::string order;
    TimerFunction note = [&](const Value& parameter) { order += parameter.toText(); };
    for (int i : {3, 1, 2}) SetTimerEx(i, note, 1);
    SetTimerNormal("x", note, 1);
    frames(1);
    EXPECT_EQ(order, "312x");
}

[[gnu::noinline]] void failOnPurpose() { throw std::runtime_error("on purpose"); }

TEST_F(SchedulerTest, AThrowingTimerStaysScheduled) {
    int errors = 0;
    std::string calls;
    setErrorHandler([&](const std::string&, const std::string& callStack) {
        ++errors;
        calls = callStack;
    });
    SetTimerEx(
        {}, [](const Value&) { failOnPurpose(); }, 1);
    SetTimerEx({}, fire, 1);
    EXPECT_EQ(frames(2), (Frames{1, 1}));
    setErrorHandler(nullptr);
    EXPECT_EQ(errors, 2);
#ifdef __GLIBC__
    for (const char* call : {"failOnPurpose()", "Scheduler::step(double)"})
        EXPECT_NE(calls.find(call), std::string::npos) << calls;
#endif
}
