// An empty screen for reports. No button opens it yet.
#include "ui/Screen.h"

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

NodePtr ArenaReport_Load() {
    return layer.load(
        "Arena/ArenaReport", [](Widgets&, const NodePtr&) {}, DuskBackdrop);
}
} // namespace

extern const ScreenCode Screen_ArenaReport{.load = ArenaReport_Load, .closesOnOutsideTap = true};
