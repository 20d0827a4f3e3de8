// The dialog with the player's last fights in the arena, where he can watch their replays.
#include "core/Log.h"
#include "engine/Theme.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/RowPattern.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    NodePtr root;
    std::shared_ptr<RowList> rows;
};
ScreenLayer<Widgets> layer;

void showAge(Label& label, std::int64_t seconds) {
    constexpr int hour = 3600, day = 24 * hour;
    if (seconds >= day) return StringEffecf_SetStringToCfg(label, 5034, {seconds / day});
    if (seconds >= hour) return StringEffecf_SetStringToCfg(label, 5033, {seconds / hour});
    StringEffecf_SetStringToCfg(label, 5032);
}

void ArenaRecord_SetItemData(const WidgetPtr& row, int index) {
    const auto player = getHero();
    if (index >= player->getArenaPart()->getReportCount()) return;
    const ArenaPart& arena = *player->getArenaPart();
    const ArenaReport& report = arena.getReportTable()[index];
    showAge(*find<Label>(row, "Text_Time"), Global.nowTime() - report.FightTime);
    const bool hasRisen = report.RankFlag == 1, hasChanged = hasRisen || report.RankFlag == -1;
    find<Image>(row, "Image_Rank_Flag")
        ->setPicture(hasRisen     ? "Interface/Arena/button_numerical_add"
                     : hasChanged ? "Interface/Arena/button_numerical_reduce"
                                  : "Interface/Arena/button_numerical_same");
    const auto result = find<Label>(row, "Text_Result");
    result->setText(report.FightResult != 0 ? "胜" : "负");
    result->setTextColor(Theme_Color(report.FightResult != 0 ? "good" : "bad"));
    writeText(find(row, "BitmapFontLabel_Rank"), std::to_string(report.Rank));
    writeToFit(find(row, "Text_Name"), report.other.ActorName);
    writeText(find(row, "BitmapFontLabel_Level"), "LV" + std::to_string(report.other.ActorLevel));
    onClick(row, "Button_Report_Send", [] { StringEffecf_FloatWord(4051); });
    onClick(row, "Button_Battle_Replay",
            [id = report.Rid] { getHero()->getArenaPart()->RequestReportFight(id); });
    if (!HeroHead_SetPicture(find(row, "Image_Icon"), report.FaceId))
        Log_PrintError("There is no hero", report.FaceId);
}

NodePtr ArenaRecord_Load() {
    return layer.load(
        "Arena/ArenaRecord",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.rows = RowPattern_Create(root, "ListView_Record", "Panel_Record", ArenaRecord_SetItemData);
            ui.rows->onTap([] { UIManager_Hide("ArenaRecord"); }); // taps beside the buttons close the dialog
            Countdown_EachSecond(root, [] { layer->rows->refill(); }); // updates how long ago the fights were
        },
        DuskBackdrop);
}

void ArenaRecord_Show() {
    const std::size_t count = getHero()->getArenaPart()->getReportTable().size();
    find(layer->root, "Panel_None")->setVisible(count == 0);
    layer->rows->setCount(static_cast<int>(count));
    playOpening(*layer.player());
}
} // namespace
extern const ScreenCode Screen_ArenaRecord{
    .load = ArenaRecord_Load, .show = ArenaRecord_Show, .closesOnOutsideTap = true};
