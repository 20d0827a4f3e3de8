#include "ui/Countdown.h"
#include "core/Callback.h"
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "ui/AccountState.h"
#include "ui/LabelText.h"
#include <utility>

namespace {
constexpr const char* key = "countdown";

// The timer of a running countdown. The label owns this record, so that the timer ends with the label.
struct Running {
    int timer = 0;
    ~Running() { KillTimer(timer); }
};

// The server's time in the last message that told it, and when that message arrived by this device's clock.
struct ServerTime {
    std::int64_t time = 0, receivedAt = 0; // seconds
};
AccountState<std::optional<ServerTime>> serverTime;

std::int64_t deviceTime() { return TimerHandler.scheduler->clocks().wall(); }
} // namespace

void Countdown_Start(const NodePtr& label, std::int64_t seconds, CountdownOptions options) {
    if (!options.text) options.text = [](std::int64_t left) { return timeConvert(left); };
    if (options.atOnce) writeText(label, options.text(seconds));
    const auto running = std::make_shared<Running>();
    label->values[key] = running;
    running->timer = SetTimerEx(
        {},
        [weak = std::weak_ptr(label), left = seconds, end = deviceTime() + seconds + 1,
         options = std::move(options)](const Value&) mutable {
            const NodePtr living = weak.lock();
            if (!living) return;
            const std::int64_t leftByClock = std::max<std::int64_t>(0, end - deviceTime());
            // After a long frame the timer calls this function several times in a row. Ignores the extra
            // calls, because the label already shows the right second.
            if (leftByClock == left + 1) return;
            // Jumps to the right time after the device has slept.
            if (std::abs(leftByClock - left) > 1) left = leftByClock;
            if (left > 0 || options.endsAtZero) writeText(living, options.text(left));
            if (left-- > 0) return;
            const auto done = options.done; // a copy, because Countdown_Stop() removes the timer that owns it
            Countdown_Stop(living);
            guarded(done);
        },
        1000);
}

void Countdown_Stop(const NodePtr& label) { label->values.erase(key); }

void Countdown_SetServerTime(std::int64_t time) { *serverTime = ServerTime{time, deviceTime()}; }

std::optional<std::int64_t> Countdown_GetServerTime() {
    if (!*serverTime) return std::nullopt;
    // The device's clock counts whole seconds, so the time since `receivedAt` may seem up to a second too
    // long. Subtracts this second, so that the estimate is never ahead of the server's clock.
    constexpr int rounding = 1;
    return (*serverTime)->time +
           std::max<std::int64_t>(0, deviceTime() - (*serverTime)->receivedAt - rounding);
}

void Countdown_EachSecond(const NodePtr& node, std::function<void()> redraw) {
    node->onFrame([redraw = std::move(redraw), shown = std::int64_t{0}](double) mutable {
        if (const std::int64_t now = deviceTime(); std::exchange(shown, now) != now) redraw();
    });
}
