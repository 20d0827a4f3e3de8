// Explains the three numbers for a member's activity in the guild.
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
