/*
 * Counts seconds down in a label, and keeps the server's clock as its distance from this device's.
 * The label holds the running timer under one key, so the timer is killed with the label, by
 * Countdown_Stop, or when Countdown_Start puts another in its place.
 */
#include "client/Common/Countdown.h"
#include "client/Common/AccountState.h"
#include "client/Common/CellParts.h"
#include "client/Common/Functions.h"
#include "core/Callback.h"
#include "core/Scheduler.h"

namespace {
constexpr const char* key = "countdown";

struct Running { // the label owns it
    int timer = 0;
    ~Running() { KillTimer(timer); }
};

AccountState<std::optional<std::int64_t>> ahead; // the server's clock, of this device's

std::int64_t ownTime() { return TimerHandler.scheduler->clocks().wall(); }
} // namespace

void Countdown_Start(const NodePtr& label, std::int64_t seconds, CountdownOptions options) {
    if (!options.text) options.text = [](std::int64_t left) { return timeConvert(left); };
    if (options.atOnce) writeText(label, options.text(seconds));
    const auto running = std::make_shared<Running>();
    label->values[key] = running;
    running->timer = SetTimerEx(
        {},
        [weak = std::weak_ptr(label), left = seconds, options = std::move(options)](const Value&) mutable {
            const NodePtr living = weak.lock();
            if (!living) return;
            // From 2 seconds, the ticks write 2, then 1, and the third ends the countdown, writing
            // 0 if options.zero is set.
            if (left > 0 || options.zero) writeText(living, options.text(left));
            if (left-- > 0) return;
            // Copied first, since Countdown_Stop kills the timer that holds these options.
            const auto done = options.done; // it may start the next one
            Countdown_Stop(living);
            guarded(done);
        },
        1000);
}

void Countdown_Stop(const NodePtr& label) { label->values.erase(key); }

void Countdown_SetServerTime(std::int64_t time) { *ahead = time - ownTime(); }

std::optional<std::int64_t> Countdown_GetServerTime() {
    return *ahead ? std::optional(ownTime() + **ahead) : std::nullopt;
}
