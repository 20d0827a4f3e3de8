// Repeating timers, in scheduler time, which can be scaled, or in real time. A pause stops both; afterwards
// timers in real time catch up. A timer fires at most once a frame.
#pragma once
#include "core/Clock.h"
#include "core/Value.h"
#include <functional>
#include <memory>
#include <set>

using TimerFunction = std::function<void(const Value& parameter)>;

class Scheduler {
  public:
    explicit Scheduler(Clocks clocks = Clocks::system());
    ~Scheduler();

    // Starts a timer in scheduler time and returns its id. 0 seconds: fires in every frame. If a frame is
    // longer than the interval, the timer fires once, and only the rest of the time after the last whole
    // interval counts towards the next call. Ids are above 0 and never used twice.
    int schedule(TimerFunction function, double seconds, bool paused = false, Value parameter = {});
    void unschedule(int id); // does nothing if the timer has ended
    void resume(int id);
    int scheduleOnce(double seconds, std::function<void()> function); // KillAllTimer() doesn't stop it

    void setTimeScale(double scale);
    double timeScale() const;
    void setPaused(bool paused); // the engine's pause: scheduler time stands still
    bool paused() const;
    Clocks& clocks();

    // Fires the timers that are due. Called once a frame, after messages and before actions, with the frame's
    // unscaled length.
    void step(double seconds);
    std::size_t count() const; // of timers

  private:
    friend struct TimerAccess;
    struct State;
    std::unique_ptr<State> state;
};

// The timers of the game's modules. They use one scheduler, which the application sets before anything else.
struct TimerHandlerState {
    Scheduler* scheduler = nullptr;
    std::set<int> TimeEntryIdList; // living timers
};
extern TimerHandlerState TimerHandler;

// SetTimerNormal() counts scheduler time, SetTimer() real time. Both return the timer's id.
int SetTimerNormal(Value parameter, TimerFunction function, double milliseconds, bool paused = false);
int SetTimer(Value parameter, TimerFunction function, double milliseconds, bool paused);
int SetTimerEx(Value parameter, TimerFunction function, double milliseconds); // SetTimer, not paused
void KillTimer(int id);
void KillAllTimer();        // at logout; also from inside a timer
std::int64_t quillo_tick(); // microseconds, never decreasing
