// The announcement that lies over the login screen once a run.
#include "client/Login/Login.h"
#include "game/Scp/Scp.h"
#include "ui/RichTTF.h"
#include "ui/Screen.h"
#include <span>

namespace {
struct Widgets {};
ScreenLayer<Widgets> layer;

void Bulletin_Read(const NodePtr& root) {
    constexpr int strCnt = 22; // letters to a line
    const auto view = find<ScrollView>(root, "scrollview_info");
    const auto title = find<Label>(root, "text_title"), text = find<Label>(root, "text_info");
    const auto panel = find(root, "panel_text_bg");
    const std::span rows = GetCfg(cfg_notice)->rows();
    if (rows.empty()) return;
    title->setText(rows[0].getText("content"));
    int line = 0;
    for (const CfgRow& row : rows.subspan(1))
        line = BuildRichTTF(*text, row.getText("content"), *panel, {.width = strCnt, .first = line});
    const double room = panel->size().height, excess = std::max(0.0, line * text->style().size - room);
    view->setInnerSize({view->size().width, view->size().height + excess});
    for (const NodePtr& part : {NodePtr(title), panel}) part->setY(part->position().y + excess);
    view->jumpToTop();
}

NodePtr Bulletin_Load() {
    return layer.load(
        "Login/Bulletin",
        [](Widgets&, const NodePtr& root) {
            Bulletin_Read(root);
            onClick(root, "button_ok", [] { UIManager_Hide("Bulletin"); });
        },
        DimBackdrop);
}
} // namespace
extern const ScreenCode Screen_Bulletin{
    .load = Bulletin_Load, .show = [] { Login_SetCovered(true); }, .hide = [] { Login_SetCovered(false); }};
