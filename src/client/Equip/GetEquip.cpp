#include "client/Equip/GetEquip.h"
#include "client/StageData/StageSource.h"
#include "core/Text.h"
#include "game/Entity/Equip.h"
#include "game/Recipe.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/AudioManager.h"
#include "ui/ItemCell.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct GetEquipState {
    int fragment = 0;
    bool showsStages = false; // the second tab, with the stages that drop the fragment, is open
};
AccountState<GetEquipState> GetEquip;

struct Widgets {
    NodePtr root;
    std::shared_ptr<ListView> stages;
};
ScreenLayer<Widgets> layer;

void write(const char* label, const std::string& text) {
    find(layer->root, label)->setVisible(!text.empty());
    find<Label>(layer->root, label)->setText(text);
}

void showPiece(const EquipmentRow& piece) {
    const auto stats = Equip_GetStats(piece.Id);
    write("text_statname", stats.empty() ? "" : StringEffect_GetText(stats.back().strId));
    write("text_stat", stats.empty() ? "" : "+" + std::to_string(stats.back().base));
    write("text_grow", stats.empty() ? "" : formatText("%.1f", stats.back().growth / 100.0));
    for (std::size_t i = 0; i < 3; ++i) {
        const CfgRow* effect =
            i < piece.AddiAttr1.size() ? GetEntry(cfg_effect, piece.AddiAttr1[i]) : nullptr;
        const bool none = i == 0 && piece.AddiAttr1.empty();
        write(("text_extra" + std::to_string(i + 1)).c_str(), effect ? effect->getText("Name")
                                                              : none ? "无"
                                                                     : "");
    }
}

void GetEquip_ShowEquipDebris() {
    const auto* row = findRow<LeechdomRow>(GetEquip->fragment);
    const auto* piece = row ? findRow<EquipmentRow>(row->TargetItemId) : nullptr;
    if (!piece) return;
    ItemCell_Set(find(layer->root, "panel_item"), {row->Id, 0});
    ItemCell_WriteName(find(layer->root, "text_name"), row->Id);
    find<Image>(layer->root, "image_type")
        ->setPicture("Equip/bg_equip_describe_" + std::to_string(piece->Type));
    write("text_needcount", std::to_string(getHero()->getSkepPart()->getDebrisCount(row->Id)) + "/" +
                                std::to_string(Recipe_Fragments(piece->Id)));
    const auto show = [](const char* node, bool on) { find(layer->root, node)->setVisible(on); };
    show("panel_details", !GetEquip->showsStages);
    show("panel_stages", GetEquip->showsStages);
    show("button_details", GetEquip->showsStages);
    show("button_details_on", !GetEquip->showsStages);
    show("button_stages", !GetEquip->showsStages);
    show("button_stages_on", GetEquip->showsStages);
    if (!GetEquip->showsStages) return showPiece(*piece);
    const CfgRow* sources = GetEntry(cfg_complexitem, row->Id);
    const auto stages = sources ? sources->getList("BarrierId") : std::span<const int>();
    show("text_none", stages.empty());
    StageSource_Fill(*layer->stages, {stages.begin(), stages.end()});
}

void chooseTab(bool showsStages) {
    GetEquip->showsStages = showsStages;
    GetEquip_ShowEquipDebris();
}

NodePtr GetEquip_Load() {
    return layer.load(
        "Equip/GetEquip",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.stages = find<ListView>(root, "list_stages");
            onClick(root, "button_close", [] { UIManager_Hide("GetEquip"); });
            onQuietTap(find<Widget>(root, "button_details"), [] { chooseTab(false); });
            onQuietTap(find<Widget>(root, "button_stages"), [] { chooseTab(true); });
        },
        DuskBackdrop);
}

void closeOutside(const Touch&) {
    AudioManager.playButtonEffect();
    UIManager_Hide("GetEquip");
}
} // namespace

void GetEquip_SetCurEquipDebris(int fragment, bool showsStages) { *GetEquip = {fragment, showsStages}; }

extern const ScreenCode Screen_GetEquip{
    .load = GetEquip_Load, .show = GetEquip_ShowEquipDebris, .touchEnded = closeOutside};
