#include "client/Arena/ArenaUpgrade.h"
#include "game/Arena.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Ranks {
    int before = 0, now = 0;
};
AccountState<Ranks> ranks;

struct Widgets {
    NodePtr root;
};
ScreenLayer<Widgets> layer;

void close() { UIManager_Hide("ArenaUpgrade"); }

NodePtr ArenaUpgrade_Load() {
    return layer.load(
        "Arena/ArenaUpgrade",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            for (const char* text : {"Text_title", "Text_history", "Text_current", "Text_receive",
                                     "Text_notify", "Text_upgrade", "Text_wealth"})
                StringEffect_enableShadow(*find<Label>(root, text));
            onClick(root, "Button_sure", close);
        },
        DimBackdrop);
}

void ArenaUpgrade_Show() {
    const auto write = [](const char* name, int number) {
        writeText(find(layer->root, name), std::to_string(number));
    };
    write("BitmapFontLabel_history", ranks->before);
    write("BitmapFontLabel_current", ranks->now);
    write("Text_upgrade", ranks->before - ranks->now);
    write("Text_wealth", Arena_NewBestPrize(ranks->before, ranks->now));
    playOpening(*layer.player());
}
} // namespace

void ArenaUpgrade_SetData(int historyRank, int currentRank) { *ranks = {historyRank, currentRank}; }

extern const ScreenCode Screen_ArenaUpgrade{
    .load = ArenaUpgrade_Load, .show = ArenaUpgrade_Show, .closesOnOutsideTap = true};
