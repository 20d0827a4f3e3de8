// The box that explains the rules of the gauntlet, a series of fights, to the player.
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

void close() { UIManager_Hide("ProtectXianRule"); }

NodePtr ProtectXianRule_Load() {
    return layer.load(
        "ProtectXian/ProtectXianRule",
        [](Widgets&, const NodePtr& root) {
            constexpr int first = 1070, lines = 6;
            for (int i = 0; i < lines; ++i)
                StringEffecf_SetStringToCfg(*find<Label>(root, "lab" + std::to_string(i + 1)), first + i);
            onClick(root, "btn_close", close);
            onClick(root, "Panel_1", close);
        },
        DuskBackdrop);
}
} // namespace

extern const ScreenCode Screen_ProtectXianRule{.load = ProtectXianRule_Load};
