// An unfinished screen for replays of arena fights. Nothing opens it yet.
#include "ui/Screen.h"

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

NodePtr ArenaReplay_Load() {
    return layer.load(
        "Arena/ArenaReplay",
        [](Widgets&, const NodePtr& root) {
            onClick(root, "Button_Return", [] { UIManager_Hide("ArenaReplay"); });
        },
        DuskBackdrop);
}
} // namespace

extern const ScreenCode Screen_ArenaReplay{.load = ArenaReplay_Load};
