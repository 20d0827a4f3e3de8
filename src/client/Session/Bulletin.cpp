// The announcement that opens over the login screen once per run.
#include "client/Session/Login.h"
#include "game/Scp/Scp.h"
#include "ui/RichTTF.h"
#include "ui/Screen.h"
#include <cmath>
#include <span>

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

void Bulletin_Read(const NodePtr& root) {
    constexpr int strCnt = 22; // characters per line
    const auto view = find<ScrollView>(root, "scrollview_info");
    const auto title = find<Label>(root, "text_title"), text = find<Label>(root, "text_info");
    const auto panel = find(root, "panel_text_bg");
    const std::span rows = GetCfg(cfg_notice)->rows();
    if (rows.empty()) return;
    title->setText(rows[0].getText("content"));
    int line = 0;
    for (const CfgRow& row : rows.subspan(1))
        line = BuildRichTTF(*text, row.getText("content"), *panel, {.width = strCnt, .first = line});
    const double height = line * text->style().size + 20, excess = height - view->size().height;
    if (excess <= 0) return;
    view->setInnerSize({view->size().width, height});
    panel->setY(panel->position().y + std::floor(excess));
    title->setY(height - 15);
    view->jumpToTop();
}

void Bulletin_BtnOkClicked() { UIManager_Hide("Bulletin"); }

NodePtr Bulletin_Load() {
    return layer.load(
        "Login/Bulletin",
        [](Widgets&, const NodePtr& root) {
            Bulletin_Read(root);
            onClick(root, "button_ok", Bulletin_BtnOkClicked);
        },
        DimBackdrop);
}
} // namespace
extern const ScreenCode Screen_Bulletin{
    .load = Bulletin_Load, .show = [] { Login_SetCovered(true); }, .hide = [] { Login_SetCovered(false); }};
