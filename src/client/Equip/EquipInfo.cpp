#include "client/Equip/EquipInfo.h"
#include "client/Equip/EquipSkep.h"
#include "core/Text.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "ui/AnimationManager.h"
#include "ui/AudioManager.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"

namespace {
struct EquipInfoState {
    int hero = 0;
    std::int64_t guid = 0;
    // fromChooser: opened from the list of equipment; strengthens: the tab that raises the level is open.
    bool fromChooser = false, strengthens = false;
};
AccountState<EquipInfoState> EquipInfo;

struct Widgets {
    NodePtr panel, box, ground;
};
ScreenLayer<Widgets> layer;

const EquipRecord* current() { return getHero()->getEquipPart()->getEquipInfoByGuid(EquipInfo->guid); }

void hide() { UIManager_Hide("EquipInfo"); }

void takeOff() {
    if (!current()) return;
    getHero()->getEquipPart()->requestUpdateWearOp(EquipInfo->hero, EquipInfo->guid, false);
    hide();
    UIManager_Show("Wait");
}

void change() {
    const EquipRecord* piece = current();
    const auto* row = piece ? findRow<EquipmentRow>(piece->resId) : nullptr;
    if (!row) return;
    EquipSkep_SetEquipType(row->Type, EquipInfo->hero, false);
    hide();
    UIManager_Show("EquipSkep");
}

void strengthen(bool toMaximum) {
    const EquipRecord* piece = current();
    if (!piece) return;
    if (EquipPart_GetLevelCap() <= piece->level) return StringEffecf_FloatWord(4175);
    getHero()->getEquipPart()->requestEquipStrengthen(toMaximum, piece->guid);
    UIManager_Show("Wait");
}

void chooseTab(bool strengthens) {
    EquipInfo->strengthens = strengthens;
    EquipInfo_ShowCerternEquip();
}

std::string levelText(int level) {
    return std::to_string(level) + "/" + std::to_string(EquipPart_GetLevelCap());
}

void write(const char* label, const std::string& text) {
    find(layer->panel, label)->setVisible(!text.empty());
    find<Label>(layer->panel, label)->setText(text);
}

void showWearer(const EquipRecord& piece) {
    const auto card = getHeroCard(static_cast<int>(piece.belongTo));
    find(layer->panel, "panel_wearer")->setVisible(card != nullptr);
    if (!card) return;
    const int advance = card->getInt(Card_AdvanceLevel);
    const auto name = find<Label>(layer->panel, "text_wearer");
    name->setText(HeroHead_GetName(card->getId(), advance));
    if (const auto color = colors(advance)) name->setTextColor(*color);
}

void showDetails(const EquipRecord& piece, const EquipmentRow& row) {
    bool hasExtra = false;
    for (std::size_t i = 0; i < 3; ++i) {
        const std::int64_t effect = i < piece.attrs.size() ? piece.attrs[i].index : 0;
        const CfgRow* found = effect > 0 ? GetEntry(cfg_effect, effect) : nullptr;
        write(("text_extra" + std::to_string(i + 1)).c_str(), found ? found->getText("Name") : "");
        hasExtra = hasExtra || found;
    }
    write("text_needlevel", std::to_string(row.MinLevel) + "级");
    constexpr int lineWidth = 23; // characters
    write("text_desc", utf8clip(row.Desc, lineWidth).text);
    find(layer->panel, "text_desc")->setY(hasExtra ? 36 : 58);
}

// Shows the piece's level and the next one side by side.
void showLevels(const EquipRecord& piece, const EquipmentRow& row, const EquipStat* stat) {
    const auto statText = [stat](int level) {
        return stat ? StringEffect_GetText(stat->strId) + " +" + std::to_string(stat->at(level)) : "";
    };
    write("text_nowlevel", levelText(piece.level));
    write("text_nowstat", statText(piece.level));
    const bool isMaxLevel = piece.level + 1 > Equip_LastLevel();
    write("text_nextlevel", isMaxLevel ? "" : levelText(piece.level + 1));
    write("text_nextstat", isMaxLevel ? "已达最大等级" : statText(piece.level + 1));
    const int cost = Equip_GetCost(row.Quality, piece.level + 1);
    find(layer->panel, "panel_cost")->setVisible(cost > 0);
    const auto price = find<Label>(layer->panel, "text_cost");
    price->setText(std::to_string(cost));
    price->setTextColor(getHero()->isGoldEnough(cost) ? Color{255, 255, 255} : *r_UIColor("red"));
}

void close() { AnimationManager.closeWindowAnimation(*layer->box, hide); }

NodePtr EquipInfo_Load() {
    return layer.load(
        "Equip/EquipInfo",
        [](Widgets& ui, const NodePtr& root) {
            ui.panel = root;
            ui.box = find(root, "EquipInfo");
            ui.ground = find(root, "panel_bg");
            onClick(root, "button_close", close);
            onQuietTap(find<Widget>(root, "button_details"), [] { chooseTab(false); });
            onQuietTap(find<Widget>(root, "button_strengthen"), [] { chooseTab(true); });
            onClick(root, "button_unload", takeOff);
            onClick(root, "button_change", change);
            onClick(root, "button_once", [] { strengthen(false); });
            onClick(root, "button_onekey", [] { strengthen(true); });
        },
        DuskBackdrop);
}

void EquipInfo_Show() {
    AnimationManager.openWindowAnimation(*layer->box);
    EquipInfo_ShowCerternEquip();
}

void closeOutside(const Touch&) {
    AudioManager.playButtonEffect();
    close();
}
} // namespace

void EquipInfo_SetCurEquip(int heroGuid, std::int64_t guid, bool fromChooser) {
    *EquipInfo = {heroGuid, guid, fromChooser, false};
}

void EquipInfo_ShowCerternEquip() {
    const EquipRecord* piece = layer ? current() : nullptr;
    const auto* row = piece ? findRow<EquipmentRow>(piece->resId) : nullptr;
    if (!row) return;
    const bool strengthens = EquipInfo->strengthens, fromChooser = EquipInfo->fromChooser;
    ItemCell_Set(find(layer->panel, "panel_item"), {piece->resId, 0});
    ItemCell_WriteName(find(layer->panel, "text_name"), piece->resId);
    find<Image>(layer->panel, "image_type")
        ->setPicture("Equip/bg_equip_describe_" + std::to_string(row->Type));
    showWearer(*piece);

    const auto stats = Equip_GetStats(piece->resId);
    const EquipStat* stat = stats.empty() ? nullptr : &stats.back();
    write("text_level", levelText(piece->level));
    write("text_statname", stat ? StringEffect_GetText(stat->strId) : "");
    write("text_stat", stat ? "+" + std::to_string(stat->at(piece->level)) : "");
    for (const char* growth : {"text_grow", "text_growth"})
        write(growth, stat ? formatText("%.1f", stat->growth / 100.0) : "");
    showDetails(*piece, *row);
    showLevels(*piece, *row, stat);
    // If the player has opened the dialog from the list of equipment, its background is shorter, because
    // there are no buttons below the description.
    layer->ground->setSize({layer->ground->size().width, fromChooser ? 375.0 : 462.0});

    const auto show = [](const char* node, bool on) { find(layer->panel, node)->setVisible(on); };
    show("panel_details", !strengthens);
    show("panel_strengthen", strengthens);
    show("button_details", strengthens);
    show("button_details_on", !strengthens && !fromChooser);
    show("button_strengthen", !strengthens && !fromChooser);
    show("button_strengthen_on", strengthens);
    for (const char* button : {"button_unload", "button_change"}) show(button, !strengthens && !fromChooser);
    for (const char* button : {"button_once", "button_onekey"}) {
        show(button, strengthens);
        find<Button>(layer->panel, button)->setBright(piece->level < EquipPart_GetLevelCap());
    }
}

extern const ScreenCode Screen_EquipInfo{
    .load = EquipInfo_Load, .show = EquipInfo_Show, .touchEnded = closeOutside};
