#include "client/Equip/EquipSkep.h"
#include "client/Equip/EquipInfo.h"
#include "client/Equip/GetEquip.h"
#include "engine/Director.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/AnimationManager.h"
#include "ui/AnimeGridView.h"
#include "ui/AudioManager.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct EquipSkepState {
    int type = 0, hero = 0;
    bool showsFragments = false, onlyFree = false;
};
AccountState<EquipSkepState> EquipSkep;

struct Widgets {
    NodePtr root;
    std::shared_ptr<Panel> box;
    std::shared_ptr<Label> none;
    AnimeGridView grid;
    std::vector<EquipCandidate> pieces;
    std::vector<EquipDebrisRow> debris;
};
ScreenLayer<Widgets> layer;

void hide() { UIManager_Hide("EquipSkep"); }

void wear(const EquipCandidate& piece) {
    const CardPtr card = getHeroCard(EquipSkep->hero);
    const auto* row = findRow<EquipmentRow>(piece.resId);
    if (!card || !row) return;
    if (card->getInt(Card_Level) < row->MinLevel) return StringEffecf_FloatWord(4011, {row->MinLevel});
    getHero()->getEquipPart()->requestUpdateWearOp(EquipSkep->hero, piece.guid, true);
    hide();
}

void showPieceInfo(const EquipCandidate& piece) {
    EquipInfo_SetCurEquip(EquipSkep->hero, piece.guid, true);
    UIManager_Show("EquipInfo");
}

void combine(int fragment) {
    const auto* row = findRow<LeechdomRow>(fragment);
    const int need = row ? Recipe_Fragments(row->TargetItemId) : 0;
    if (need == 0) return;
    if (getHero()->getSkepPart()->getDebrisCount(fragment) < need) return StringEffecf_FloatWord(4009);
    getHero()->getSkepPart()->requestDebrisCombine(row->TargetItemId);
}

void showFragment(int fragment, bool showsStages) {
    GetEquip_SetCurEquipDebris(fragment, showsStages);
    UIManager_Show("GetEquip");
}

void fillPiece(const AnimeCell& cell, const EquipCandidate& piece) {
    const NodePtr& node = cell.csbNode;
    std::string text;
    for (const EquipStat& stat : Equip_GetStats(piece.resId))
        text += StringEffect_GetText(stat.strId) + " +" + std::to_string(stat.at(piece.level)) + "  ";
    find<Label>(node, "text_info")->setText(text);
    find<Label>(node, "text_lv")->setText("lv." + std::to_string(piece.level));
    find(node, "text_lv")->setVisible(piece.level > 0);
    const CardPtr wearer = piece.belongTo > 0 ? getHeroCard(static_cast<int>(piece.belongTo)) : nullptr;
    find(node, "panel_wearer")->setVisible(wearer != nullptr);
    if (wearer) {
        const auto name = find<Label>(node, "text_wearer");
        name->setText(wearer->getHeroEntry()->Name);
        if (const auto color = colors(wearer->getInt(Card_AdvanceLevel))) name->setTextColor(*color);
    }
    const auto useButton = find<Button>(node, "button_use");
    onClick(useButton, [piece] { wear(piece); });
    useButton->setVisible(true);
    useButton->setText(piece.belongTo == 0 ? "装备" : "已装备");
    useButton->setEnabled(piece.belongTo == 0);
    useButton->setBright(piece.belongTo == 0);
    onQuietTap(cell.touchPanel, [piece] { showPieceInfo(piece); });
}

void fillDebris(const AnimeCell& cell, const EquipDebrisRow& row) {
    const NodePtr& node = cell.csbNode;
    const int need = Recipe_Fragments(findRow<LeechdomRow>(row.itemId)->TargetItemId);
    if (const auto color = colors(row.quality)) find<Label>(node, "text_name")->setTextColor(*color);
    const auto info = find<Label>(node, "text_info");
    info->setText(StringEffect_GetText(4172) + std::to_string(row.num) + "/" + std::to_string(need));
    info->setTextColor(row.combine ? *r_UIColor("green") : Color{255, 255, 255});
    for (const char* label : {"text_lv", "panel_wearer"}) find(node, label)->setVisible(false);
    const auto makeButton = find<Widget>(node, "button_make"), getButton = find<Widget>(node, "button_get");
    makeButton->setVisible(row.combine);
    getButton->setVisible(!row.combine);
    onQuietTap(makeButton, [id = row.itemId] { combine(id); });
    onQuietTap(getButton, [id = row.itemId] { showFragment(id, true); });
    onQuietTap(cell.touchPanel, [id = row.itemId] { showFragment(id, false); });
}

// Places two widgets to the right of the name of a piece of equipment, if they are visible: its level, and
// the sign that it belongs to one of the hero's equipment sets.
void placeBehindName(const NodePtr& node) {
    constexpr double gap = 12;
    const NodePtr name = find(node, "text_name");
    double x = name->position().x + name->size().width + gap;
    for (const char* after : {"text_lv", "panel_set"}) {
        const NodePtr part = find(node, after);
        if (!part->visible()) continue;
        part->setX(x);
        x += part->size().width + gap;
    }
}

void fillCell(const AnimeCell& cell, int index) {
    const auto place = static_cast<std::size_t>(index);
    const bool showsFragments = EquipSkep->showsFragments;
    if (place >= (showsFragments ? layer->debris.size() : layer->pieces.size())) return;
    const int id = showsFragments ? layer->debris[place].itemId : layer->pieces[place].resId;
    const bool isInSet = showsFragments ? layer->debris[place].assemble : layer->pieces[place].assemble;
    const NodePtr& node = cell.csbNode;
    ItemCell_Set(find(node, "panel_item"), {id, 0});
    ItemCell_WriteName(find(node, "text_name"), id);
    find(node, "panel_set")->setVisible(isInSet);
    find<Image>(node, "image_bg")->setPicture(isInSet ? "Equip/bg_yingxiong_2" : "Equip/bg_yingxiong_1");
    for (const char* button : {"button_use", "button_make", "button_get"})
        find(node, button)->setVisible(false);
    showsFragments ? fillDebris(cell, layer->debris[place]) : fillPiece(cell, layer->pieces[place]);
    placeBehindName(node);
}

void showTab(std::size_t count, double scrolledBy) {
    const EquipSkepState& state = *EquipSkep;
    const auto show = [](const char* node, bool on) { find(layer->root, node)->setVisible(on); };
    show("button_pieces", state.showsFragments);
    show("button_pieces_on", !state.showsFragments);
    show("button_fragments", !state.showsFragments);
    show("button_fragments_on", state.showsFragments);
    show("panel_free", !state.showsFragments);
    show("text_collect", state.showsFragments);
    for (const char* tab : {"button_pieces", "button_pieces_on"})
        find<Button>(layer->root, tab)->setText(r_Equip(state.type + 1));
    show("image_none", count == 0);
    layer->none->setVisible(count == 0);
    layer->none->setText(StringEffect_GetText(4165) + StringEffect_GetText(4166 + state.type) +
                         (state.showsFragments ? "碎片" : ""));
    // If there are more pieces than fit, moves the rows a little closer together: then a part of the next row
    // shows that the list can be scrolled. `pad` makes space for the lower edge of the last row.
    constexpr std::size_t rowsThatFit = 4;
    const bool isLong = count > rowsThatFit;
    const double gap = isLong ? -6 : 0, pad = isLong ? 4 : 0;
    layer->grid.setGap({0, gap});
    layer->grid.reloadList(1, static_cast<int>(count), pad, scrolledBy);
}

void EquipSkep_ShowCerternTypeEquip(double scrolledBy = 0) {
    const EquipSkepState& state = *EquipSkep;
    const EquipPart& part = *getHero()->getEquipPart();
    layer->pieces = state.onlyFree ? part.getEquipByTypeWithAssembleWithoutWear(state.hero, state.type)
                                   : part.getEquipByTypeWithAssemble(state.hero, state.type);
    showTab(layer->pieces.size(), scrolledBy);
}

void showDebris(double scrolledBy) {
    layer->debris = getHero()->getSkepPart()->getEquipDebrisByType(EquipSkep->hero, EquipSkep->type);
    showTab(layer->debris.size(), scrolledBy);
}

void chooseTab(bool showsFragments, double scrolledBy = 0) {
    EquipSkep->showsFragments = showsFragments;
    showsFragments ? showDebris(scrolledBy) : EquipSkep_ShowCerternTypeEquip(scrolledBy);
}

void close() { AnimationManager.closeWindowAnimation(*layer->box, hide); }

void closeOutside(const Touch&) {
    AudioManager.playButtonEffect();
    close();
}

NodePtr EquipSkep_Load() {
    return layer.load(
        "Equip/EquipSkep",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.box = find<Panel>(root, "panel_bg");
            ui.none = find<Label>(root, "text_none");
            onClick(root, "button_close", close);
            onQuietTap(find<Widget>(root, "button_pieces"), [] { chooseTab(false); });
            onQuietTap(find<Widget>(root, "button_fragments"), [] { chooseTab(true); });
            find<CheckBox>(root, "check_free")->onChange([](bool on) {
                EquipSkep->onlyFree = on;
                EquipSkep_ShowCerternTypeEquip();
            });
            ui.grid.create({.uiScrollView = find<ScrollView>(root, "scv_items"),
                            .touchPanel = find<Widget>(root, "panel_cell"),
                            .csbName = "Equip/EquipCell",
                            .setDataCallback = fillCell});
        },
        DuskBackdrop);
}

void EquipSkep_Show() {
    AnimationManager.openWindowAnimation(*layer->box);
    chooseTab(EquipSkep->showsFragments);
}

void EquipSkep_Hide() {
    if (layer) layer->grid.removeAllChild();
}

} // namespace

void EquipSkep_SetEquipType(int slotType, int heroGuid, bool showsFragments) {
    EquipSkep->type = slotType;
    EquipSkep->hero = heroGuid;
    EquipSkep->showsFragments = showsFragments;
}

void EquipSkep_ShowCerternTypeEquipDebris() {
    if (!layer) return;
    // Fragments were combined into a new piece of equipment. Stays on the tab with the fragments, although
    // the new piece is listed on the other one.
    chooseTab(EquipSkep->showsFragments);
    Director::get().touches().ignoreQuickTapsThatCost(); // the list has changed under the player's finger
}

void EquipSkep_Reread() { chooseTab(EquipSkep->showsFragments, layer->grid.scrolledBy()); }

extern const ScreenCode Screen_EquipSkep{
    .load = EquipSkep_Load, .show = EquipSkep_Show, .hide = EquipSkep_Hide, .touchEnded = closeOutside};
