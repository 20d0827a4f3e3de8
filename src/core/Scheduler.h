// Repeating entries in scheduler time, and the timers that the game's modules use: in scheduler time, which has a
// scale, or in real time, which has none. A pause stops both; real time then catches up. One entry fires at most once
// a frame.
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

    // 0 seconds means every frame. What lies beyond a whole interval counts towards the next firing; further
    // whole intervals are lost. Ids are above 0 and never used twice.
    int schedule(TimerFunction function, double seconds, bool paused = false, Value parameter = {});
    void unschedule(int id); // an id that is no longer alive is fine
    void resume(int id);
    int scheduleOnce(double seconds, std::function<void()> function); // not touched by KillAllTimer

    void setTimeScale(double scale);
    double timeScale() const;
    void setPaused(bool paused); // the engine's pause: scheduler time stands still
    bool paused() const;
    Clocks& clocks();

    // Fires what is due. Unscaled seconds of this frame; called once a frame, after messages and before
    // actions.
    void step(double seconds);
    std::size_t count() const; // living entries

  private:
    friend struct TimerAccess;
    struct State;
    std::unique_ptr<State> state;
};

// The timers of the game's modules. They live on one scheduler, which the application sets before anything
// else.
struct TimerHandlerState {
    Scheduler* scheduler = nullptr;
    std::set<int> TimeEntryIdList; // living timers
};
extern TimerHandlerState TimerHandler;

int SetTimerNormal(Value parameter, TimerFunction function, double milliseconds, bool paused = false);
int SetTimer(Value parameter, TimerFunction function, double milliseconds, bool paused);
int SetTimerEx(Value parameter, TimerFunction function, double milliseconds); // SetTimer, not paused
void KillTimer(int id);
void KillAllTimer();        // at logout; also from inside a timer
std::int64_t quillo_tick(); // microseconds, never decreasing
