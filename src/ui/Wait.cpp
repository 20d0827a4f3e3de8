// An invisible screen that blocks all touches until the server's reply arrives, for three seconds at most.
#include "core/Scheduler.h"
#include "ui/Screen.h"

namespace {
struct Widgets {
    int countdown = 0;
};
ScreenLayer<Widgets> layer;

NodePtr Wait_Load() {
    return layer.load("Corps/Wait", [](Widgets&, const NodePtr&) {});
}

void Wait_Hide() {
    if (layer) KillTimer(layer->countdown);
}

void Wait_TimerCallBack(const Value&) { UIManager_Hide("Wait"); }

void Wait_Show() {
    Wait_Hide();
    layer->countdown = SetTimerEx({}, Wait_TimerCallBack, 3000);
}
} // namespace
extern const ScreenCode Screen_Wait{.load = Wait_Load, .show = Wait_Show, .hide = Wait_Hide};
