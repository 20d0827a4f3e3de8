#include "client/Equip/EquipPromote.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "ui/AnimeFunction.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct EquipPromoteState {
    int hero = 0;
    std::int64_t guid = 0;
};
AccountState<EquipPromoteState> EquipPromote;

struct Widgets {
    NodePtr root, pattern;
    std::shared_ptr<ListView> pieces;
    // The list's rows, each with the guid (id) of the piece of equipment that it shows.
    std::vector<std::pair<std::shared_ptr<Panel>, std::int64_t>> rows;
};
ScreenLayer<Widgets> layer;

void write(const char* label, const std::string& text) { find<Label>(layer->root, label)->setText(text); }

// Shows up to three attributes of the piece at its current and its next level: only what the levels add,
// without the base value.
void showStats(const EquipmentRow& row, int level, bool isMaxLevel) {
    struct Stat {
        int strId, base, grow;
    };
    const Stat all[] = {{4018, row.MaxHP, row.GrowMaxHP},
                        {4019, row.PhysicalAttack, row.GrowPhysicalAttack},
                        {4020, row.SpellAttack, row.GrowSpellAttack},
                        {4021, row.PhysicalDefense, row.GrowPhysicalDefense},
                        {4022, row.SpellDefense, row.GrowSpellDefense}};
    int line = 0;
    for (const Stat& stat : all) {
        if (stat.base <= 0 || line == 3) continue;
        const std::string name = StringEffect_GetText(stat.strId) + "  +", number = std::to_string(++line);
        write(("text_now" + number).c_str(), name + std::to_string(stat.grow * level / 100));
        write(("text_next" + number).c_str(),
              isMaxLevel ? "" : name + std::to_string(stat.grow * (level + 1) / 100));
    }
    const double middle = 70, lineHeight = line == 3 ? 34 : 42; // fewer lines are further apart
    for (int i = 1; i <= 3; ++i) {
        const std::string number = std::to_string(i);
        const NodePtr up = find(layer->root, "image_up" + number);
        up->setY(middle + ((line + 1) / 2.0 - i) * lineHeight + 1);
        up->setVisible(i <= line && !isMaxLevel);
        if (up->visible())
            centerInRow(find(layer->root, "text_nextlevel")->position().x,
                        {find(layer->root, "text_next" + number), up});
        for (const char* side : {"text_now", "text_next"}) {
            const auto text = find<Label>(layer->root, side + number);
            if (i > line) text->setText("");
            text->setY(middle + ((line + 1) / 2.0 - i) * lineHeight);
        }
    }
}

// Shows a piece of equipment in the cell, with the frame and background of a hero's portrait. Their colour
// shows the quality of the piece.
void showPiece(const NodePtr& cell, int pieceId) {
    auto info = ItemCell_GetInfo(pieceId);
    if (!info) return;
    const int rank = findRow<EquipmentRow>(pieceId)->Quality - 1;
    info->imgBg = images("headback", rank);
    info->imgFrame = images("headborder", rank);
    ItemCell_SetInfo(cell, *info);
}

void EquipPromote_ShowRightPart() {
    for (const auto& [row, guid] : layer->rows)
        row->setBackground(guid == EquipPromote->guid ? "Interface/common/card_on" : "Interface/common/card");
    const EquipRecord* piece = getHero()->getEquipPart()->getEquipInfoByGuid(EquipPromote->guid);
    const auto* row = piece ? findRow<EquipmentRow>(piece->resId) : nullptr;
    find(layer->root, "panel_right")->setVisible(row != nullptr);
    if (!row) return Log_PrintError("EquipPromote_ShowRightPart,curEquip is nil");
    const int highest = Equip_LastLevel(),
              cap = std::min(highest, 3 * getHero()->getInt(Player_God_Level) + 5);
    const bool isMaxLevel = piece->level >= highest;
    showPiece(find(layer->root, "panel_item"), piece->resId);
    ItemCell_WriteName(find(layer->root, "text_name"), piece->resId);
    AnimeFunction_ShowPower(find(layer->root, "text_power"),
                            getHero()->getEquipPart()->getEquipPower(piece->guid), piece->guid);
    const NodePtr power = find(layer->root, "panel_power");
    centerInRow(power->size().width / 2, {find(power, "text_powername"), find(power, "text_power")});
    write("text_nowlevel", std::to_string(piece->level) + "/" + std::to_string(cap));
    write("text_nextlevel", isMaxLevel ? "已达最大等级" : std::to_string(piece->level + 1));
    find(layer->root, "image_next")->setVisible(!isMaxLevel);
    find(layer->root, "text_nextlevel")->setY(isMaxLevel ? 104 : 146);
    showStats(*row, piece->level, isMaxLevel);
    for (const char* button : {"button_once", "button_onekey"})
        find<Button>(layer->root, button)->setBright(piece->level < cap);
    const int cost = Equip_GetCost(row->Quality, piece->level + 1);
    find(layer->root, "panel_cost")->setVisible(cost > 0);
    write("text_cost", std::to_string(cost) + "/" + std::to_string(getHero()->getInt64(Player_God_Gold)));
    const NodePtr price = find(layer->root, "panel_cost");
    centerInRow(price->size().width / 2, {find(price, "image_gold"), find(price, "text_cost")});
}

void strengthen(bool toMaximum) {
    getHero()->getEquipPart()->requestEquipStrengthen(toMaximum, EquipPromote->guid);
}

NodePtr EquipPromote_Load() {
    return layer.load("Equip/EquipPromote", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.pieces = find<ListView>(root, "list_pieces");
        ui.pattern = find(root, "panel_piece");
        ui.pattern->remove();
        onClick(root, "button_back", [] { UIManager_Hide("EquipPromote"); });
        onClick(root, "button_strength", EquipPromote_ShowRightPart);
        for (const char* unfinished : {"button_star", "button_polish"})
            onClick(root, unfinished, [] { StringEffecf_FloatWord(4051); });
        onClick(root, "button_once", [] { strengthen(false); });
        onClick(root, "button_onekey", [] { strengthen(true); });
        onClick(root, "button_down", [] { layer->pieces->scrollToPercent(100, 0.3); });
    });
}

void EquipPromote_ShowCerternEquip() {
    const CardPtr card = getHeroCard(EquipPromote->hero);
    find(layer->root, "panel_hero")->setVisible(card != nullptr);
    layer->pieces->clear();
    layer->rows.clear();
    if (!card) {
        Log_PrintError("EquipPromote_ShowCerternEquip,card is nil");
        return EquipPromote_ShowRightPart();
    }
    HeroHead_Set(find(layer->root, "panel_head"), *card);
    write("text_hero", card->getHeroEntry()->Name);
    if (const auto color = colors(card->getInt(Card_AdvanceLevel)))
        find<Label>(layer->root, "text_hero")->setTextColor(*color);
    write("text_herolevel", "Lv." + std::to_string(card->getInt(Card_Level)));
    for (const EquipRecord* piece : getHero()->getEquipPart()->wornBy(EquipPromote->hero)) {
        const auto cell = std::dynamic_pointer_cast<Panel>(cloneTree(*layer->pattern));
        showPiece(find(cell, "panel_worn"), piece->resId);
        ItemCell_WriteName(find(cell, "text_piece"), piece->resId);
        find<Label>(cell, "text_piecepower")
            ->setText(std::to_string(getHero()->getEquipPart()->getEquipPower(piece->guid)));
        onClick(cell, [guid = piece->guid] {
            EquipPromote->guid = guid;
            EquipPromote_ShowRightPart();
        });
        layer->pieces->append(cell);
        layer->rows.emplace_back(cell, piece->guid);
    }
    layer->pieces->jumpToTop();
    find(layer->root, "button_down")
        ->setVisible(layer->pieces->innerSize().height > layer->pieces->size().height);
    EquipPromote_ShowRightPart();
}
} // namespace

void EquipPromote_SetCurEquip(int heroGuid, std::int64_t guid) { *EquipPromote = {heroGuid, guid}; }

extern const ScreenCode Screen_EquipPromote{.load = EquipPromote_Load, .show = EquipPromote_ShowCerternEquip};
