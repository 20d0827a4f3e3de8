#include "ui/Countdown.h"
#include "core/Callback.h"
#include "core/Scheduler.h"
#include "ui/AccountState.h"
#include "ui/CellParts.h"
#include "ui/Functions.h"
#include <utility>

namespace {
constexpr const char* key = "countdown";

struct Running { // the label owns it
    int timer = 0;
    ~Running() { KillTimer(timer); }
};

struct Told {                            // by the server
    std::int64_t time = 0, received = 0; // by its clock, by this device's
};
AccountState<std::optional<Told>> told;

std::int64_t ownTime() { return TimerHandler.scheduler->clocks().wall(); }
} // namespace

void Countdown_Start(const NodePtr& label, std::int64_t seconds, CountdownOptions options) {
    if (!options.text) options.text = [](std::int64_t left) { return timeConvert(left); };
    if (options.atOnce) writeText(label, options.text(seconds));
    const auto running = std::make_shared<Running>();
    label->values[key] = running;
    running->timer = SetTimerEx(
        {},
        [weak = std::weak_ptr(label), left = seconds, end = ownTime() + seconds + 1,
         options = std::move(options)](const Value&) mutable {
            const NodePtr living = weak.lock();
            if (!living) return;
            const std::int64_t due = std::max<std::int64_t>(0, end - ownTime());
            if (due == left + 1) return;              // the timer catches up: this second has been shown
            if (std::abs(due - left) > 1) left = due; // the device has slept
            if (left > 0 || options.zero) writeText(living, options.text(left));
            if (left-- > 0) return;
            const auto done = options.done; // it may start the next one
            Countdown_Stop(living);
            guarded(done);
        },
        1000);
}

void Countdown_Stop(const NodePtr& label) { label->values.erase(key); }

void Countdown_SetServerTime(std::int64_t time) { *told = Told{time, ownTime()}; }

std::optional<std::int64_t> Countdown_GetServerTime() {
    if (!*told) return std::nullopt;
    constexpr int late = 1; // both clocks tell whole seconds: the server's may have begun after this device's
    return (*told)->time + std::max<std::int64_t>(0, ownTime() - (*told)->received - late);
}

void Countdown_EachSecond(const NodePtr& node, std::function<void()> redraw) {
    node->onFrame([redraw = std::move(redraw), shown = std::int64_t{0}](double) mutable {
        if (const std::int64_t now = ownTime(); std::exchange(shown, now) != now) redraw();
    });
}
