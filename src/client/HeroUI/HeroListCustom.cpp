// An unfinished screen for choosing a hero. Nothing opens it yet.
#include "ui/Screen.h"

static ScreenLayer<int> layer;

static NodePtr HeroListCustom_Load() {
    return layer.load(
        "HeroList/HeroListCustom",
        [](int&, const NodePtr& root) {
            onClick(root, "button_close", [] { UIManager_Hide("HeroListCustom"); });
        },
        DuskBackdrop);
}
extern const ScreenCode Screen_HeroListCustom{.load = HeroListCustom_Load};
