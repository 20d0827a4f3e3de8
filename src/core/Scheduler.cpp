#include "core/Scheduler.h"
#include "core/Callback.h"
#include "core/Log.h"
#include <algorithm>
#include <cmath>
#include <map>
#include <utility>

TimerHandlerState TimerHandler;

namespace {
struct Entry {
    TimerFunction function;
    Value parameter;
    bool paused = false;
    double intervalSeconds = 0, elapsedSeconds = 0; // of a timer in scheduler time
    // Of a timer in real time; 0 for the others. The interval began at `startMilliseconds`.
    std::int64_t intervalMilliseconds = 0, startMilliseconds = 0;

    // Called once a frame, advanceBy() for timers in scheduler time and advanceTo() for those in real time.
    // They return whether the timer must fire in this frame: only once, however late it is.
    bool advanceBy(double seconds) {
        // Fires up to half a millisecond early. Intervals are rarely exact multiples of the frame's length,
        // and without this a tiny difference would delay the timer by a whole frame.
        const double slack = std::min(0.0005, intervalSeconds / 2);
        elapsedSeconds += seconds;
        if (elapsedSeconds < intervalSeconds - slack) return false;
        if (intervalSeconds > 0)
            elapsedSeconds -= std::floor((elapsedSeconds + slack) / intervalSeconds) * intervalSeconds;
        return true;
    }
    bool advanceTo(std::int64_t now) {
        if (now - startMilliseconds < intervalMilliseconds) return false;
        startMilliseconds += intervalMilliseconds; // a late timer catches up by firing in each frame
        return true;
    }
};
// Never reset, so that each id is used only once: if a module stops a timer that has already ended, this must
// not stop a newer one.
int lastId = 0;
} // namespace

struct Scheduler::State {
    Clocks clocks;
    std::map<int, std::shared_ptr<Entry>> entries; // by id, so in the order of creation
    double timeScale = 1;
    bool paused = false;

    int add(Entry entry) {
        entries.emplace(++lastId, std::make_shared<Entry>(std::move(entry)));
        return lastId;
    }
    std::int64_t now() const { return clocks.monotonic() / 1000; }
};

Scheduler::Scheduler(Clocks clocks) : state(std::make_unique<State>()) { state->clocks = std::move(clocks); }

Scheduler::~Scheduler() {
    if (TimerHandler.scheduler == this) TimerHandler = {};
    // Takes the timers out of the map before destroying them: destroying a timer's function may destroy
    // objects that stop other timers, which would change the map meanwhile.
    auto dying = std::exchange(state->entries, {});
}

int Scheduler::schedule(TimerFunction function, double seconds, bool paused, Value parameter) {
    return state->add({.function = std::move(function),
                       .parameter = std::move(parameter),
                       .paused = paused,
                       .intervalSeconds = std::max(seconds, 0.0)});
}

int Scheduler::scheduleInRealTime(TimerFunction function, double milliseconds, bool paused, Value parameter) {
    return state->add({.function = std::move(function),
                       .parameter = std::move(parameter),
                       .paused = paused,
                       .intervalMilliseconds = static_cast<std::int64_t>(std::max(milliseconds, 1.0)),
                       .startMilliseconds = state->now()});
}

void Scheduler::unschedule(int id) { auto dying = state->entries.extract(id); }

void Scheduler::resume(int id) {
    auto it = state->entries.find(id);
    if (it == state->entries.end() || !it->second->paused) return;
    it->second->paused = false;
    it->second->startMilliseconds = state->now(); // the time of the pause doesn't count
}

int Scheduler::scheduleOnce(double seconds, std::function<void()> function) {
    const int id = lastId + 1;
    return schedule(
        [this, id, function = std::move(function)](const Value&) {
            unschedule(id);
            function();
        },
        seconds);
}

void Scheduler::setTimeScale(double scale) { state->timeScale = scale; }
double Scheduler::timeScale() const { return state->timeScale; }
void Scheduler::setPaused(bool paused) { state->paused = paused; }
bool Scheduler::paused() const { return state->paused; }
Clocks& Scheduler::clocks() { return state->clocks; }
std::size_t Scheduler::count() const { return state->entries.size(); }

void Scheduler::step(double seconds) {
    const int last = lastId; // timers that are started from here on wait for the next frame
    const double scaled = seconds * state->timeScale;
    auto& entries = state->entries;
    for (auto it = entries.begin(); !state->paused && it != entries.end() && it->first <= last;) {
        const int id = it->first;
        auto entry = it->second; // keeps the timer's function alive if it stops its own timer
        const bool due = !entry->paused && (entry->intervalMilliseconds > 0 ? entry->advanceTo(state->now())
                                                                            : entry->advanceBy(scaled));
        if (due) guarded(entry->function, entry->parameter);
        it = entries.upper_bound(id);
    }
}

static bool hasScheduler() {
    if (!TimerHandler.scheduler) Log_PrintError("a timer was set before there was a scheduler");
    return TimerHandler.scheduler;
}

int SetTimerNormal(Value parameter, TimerFunction function, double milliseconds, bool paused) {
    if (!hasScheduler()) return 0;
    const int id = TimerHandler.scheduler->schedule(std::move(function), milliseconds / 1000, paused,
                                                    std::move(parameter));
    TimerHandler.TimeEntryIdList.insert(id);
    return id;
}

int SetTimer(Value parameter, TimerFunction function, double milliseconds, bool paused) {
    if (!hasScheduler()) return 0;
    const int id = TimerHandler.scheduler->scheduleInRealTime(std::move(function), milliseconds, paused,
                                                              std::move(parameter));
    TimerHandler.TimeEntryIdList.insert(id);
    return id;
}

int SetTimerEx(Value parameter, TimerFunction function, double milliseconds) {
    return SetTimer(std::move(parameter), std::move(function), milliseconds, false);
}

int scheduleOnce(double seconds, std::function<void()> function) {
    return TimerHandler.scheduler ? TimerHandler.scheduler->scheduleOnce(seconds, std::move(function)) : 0;
}

void KillTimer(int id) {
    TimerHandler.TimeEntryIdList.erase(id);
    if (TimerHandler.scheduler) TimerHandler.scheduler->unschedule(id);
}

void KillAllTimer() {
    for (int id : std::exchange(TimerHandler.TimeEntryIdList, {}))
        if (TimerHandler.scheduler) TimerHandler.scheduler->unschedule(id);
}

std::int64_t quillo_tick() {
    static const auto systemMonotonic = Clocks::system().monotonic;
    return TimerHandler.scheduler ? TimerHandler.scheduler->clocks().monotonic() : systemMonotonic();
}
