// An unfinished dialog for sharing the report of an arena fight in the chat. Nothing opens it yet.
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
