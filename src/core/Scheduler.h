// Repeating timers, which fire at most once a frame. They measure either scheduler time, which can run faster
// or slower, or real time. No timer fires during a pause; after it, a timer in real time fires in each frame
// until it has made up for the missed calls.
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

    // Starts a repeating timer and returns its id, which is above 0 and never used twice. Its interval is
    // measured in scheduler time, which setTimeScale() speeds up or slows down; with 0 seconds it fires in
    // every frame. If several intervals end within one frame, it fires only once and skips the other calls;
    // the following ones come at the usual times.
    int schedule(TimerFunction function, double seconds, bool paused = false, Value parameter = {});
    // Starts a repeating timer in real time. Its interval is at least one millisecond.
    int scheduleInRealTime(TimerFunction function, double milliseconds, bool paused, Value parameter);
    void unschedule(int id); // does nothing if the timer has ended
    void resume(int id);     // starts a timer that was created with `paused`
    // Starts a timer that fires only once. KillAllTimer() doesn't stop it.
    int scheduleOnce(double seconds, std::function<void()> function);

    void setTimeScale(double scale);
    double timeScale() const;
    void setPaused(bool paused); // while paused, no timer fires and scheduler time stands still
    bool paused() const;
    Clocks& clocks();

    // Fires the timers that are due. Called once a frame, after messages and before actions, with the frame's
    // unscaled length.
    void step(double seconds);
    std::size_t count() const; // the number of timers

  private:
    struct State;
    std::unique_ptr<State> state;
};

// The state of SetTimer() and the other functions below, by which the game's modules start and stop timers.
struct TimerHandlerState {
    Scheduler* scheduler = nullptr; // runs the timers; must be set before the first one is started
    std::set<int> TimeEntryIdList;  // ids of the timers that weren't stopped yet
};
extern TimerHandlerState TimerHandler;

// Both functions start a repeating timer and return its id. SetTimerNormal() measures scheduler time, which
// can run faster or slower (Scheduler::setTimeScale); SetTimer() measures real time.
int SetTimerNormal(Value parameter, TimerFunction function, double milliseconds, bool paused = false);
int SetTimer(Value parameter, TimerFunction function, double milliseconds, bool paused);
// Like SetTimer(), but the timer is never paused at its start.
int SetTimerEx(Value parameter, TimerFunction function, double milliseconds);
// Calls the function once after this time. KillAllTimer() doesn't prevent that.
int scheduleOnce(double seconds, std::function<void()> function);
void KillTimer(int id);
// Stops all timers that these functions have started. Called at the logout; a timer may call it, too.
void KillAllTimer();
std::int64_t quillo_tick(); // the time in microseconds since some start; never decreases
