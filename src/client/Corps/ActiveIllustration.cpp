// The dialog that explains how a guild member's activity is counted: today, in seven days, and in total.
#include "ui/Screen.h"

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

NodePtr ActiveIllustration_Load() {
    return layer.load(
        "Corps/ActiveIllustration", [](Widgets&, const NodePtr&) {}, DuskBackdrop);
}
} // namespace

extern const ScreenCode Screen_ActiveIllustration{.load = ActiveIllustration_Load,
                                                  .closesOnOutsideTap = true};
