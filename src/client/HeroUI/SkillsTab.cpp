#include "client/HeroUI/HeroTabs.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Tips/SkillTip.h"
#include "client/Tips/SkillTipValues.h"
#include "core/Scheduler.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/AudioManager.h"
#include "ui/PicturesAndColors.h"
#include "ui/PolygonMask.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include <utility>

namespace {
constexpr int RowsInView = 4;

void showIfAffordable(const NodePtr& row, const SkillRow& skill, int level, const Card& card) {
    const bool affordable =
        Growth_SkillUpgrade(skill, level, card.getInt(Card_Level)) != SkillUpgrade::Ready ||
        getHero()->isGoldEnough(Growth_SkillPrice(skill, level));
    find<Label>(row, "lab_cost")->setTextColor(affordable ? Color{246, 217, 138} : Color{255, 138, 112});
    // Greys the coin, too, for players who can't see that the number is red.
    find<Widget>(row, "img_gold")->setBright(affordable);
}

// Shows in the skill's row what the skill's next level costs, or why it isn't available.
void showStep(const NodePtr& row, const SkillRow& skill, int level, const Card& card) {
    const SkillUpgrade step = Growth_SkillUpgrade(skill, level, card.getInt(Card_Level));
    const bool locked = step == SkillUpgrade::Locked, priced = !locked && step != SkillUpgrade::Finished;
    const auto button = find<Button>(row, "btn_upgrade");
    const auto cost = find<Label>(row, "lab_cost");
    cost->setText(std::to_string(Growth_SkillPrice(skill, level)));
    showIfAffordable(row, skill, level, card);
    cost->setVisible(priced);
    find(row, "img_gold")->setVisible(priced);
    const bool waits = priced && step != SkillUpgrade::Ready;
    const auto levelHint = waits ? StringEffect_GetWords(5079, {level + skill.LevelMax + 1}) : std::nullopt;
    find<Label>(row, "lab_waits")->setText(levelHint ? levelHint->text : "");
    button->setEnabled(priced);
    button->setBright(step == SkillUpgrade::Ready);
    const auto words = find<Label>(row, "lab_locked");
    words->setVisible(locked);
    find<Label>(row, "lab_level")->setText(locked ? "" : "LV." + std::to_string(level));
    find<Widget>(row, "img_ground")->setBright(!locked);
    find<Panel>(row, "img_card")
        ->setBackground(locked ? "Interface/common/card_off" : "Interface/common/card");
    find<Label>(row, "lab_name")->setTextColor(locked ? Color{160, 160, 160} : Color{255, 255, 255});
}
} // namespace

void SkillsTab::bind(const NodePtr& root) {
    view = find<ScrollView>(root, "scv_skills");
    list.create({.uiScrollView = view,
                 .touchPanel = find<Widget>(root, "panel_skill"),
                 .csbName = "HeroUI/SkillItem",
                 .setDataCallback = [this](const AnimeCell& cell, int index) { fill(cell, index + 1); },
                 .onScrollCallback = [this](ViewEvent event) { handleScroll(event); },
                 .isOrder = true});
    const auto turn = [this](bool toBottom) {
        view->scrollToPercent(toBottom ? 100 : 0, 0.3);
        down->setVisible(!toBottom);
        up->setVisible(toBottom);
    };
    down = onClick(root, "btn_down", [turn] { turn(true); });
    up = onClick(root, "btn_up", [turn] { turn(false); });
}

void SkillsTab::show(const Card& card, bool opens) {
    const HeroRow* hero = card.getHeroEntry();
    const bool keepsRows =
        std::exchange(guid, card.getGuid()) == card.getGuid() && !opens && !list.cells().empty();
    const double place = keepsRows ? list.scrolledBy() : 0;
    slotCount = hero ? Growth_SkillSlots(*hero) : 0;
    const bool scrolls = slotCount > RowsInView;
    down->setVisible(scrolls && place <= 0);
    up->setVisible(scrolls && place > 0);
    list.reloadList(1, slotCount, 0, place);
    view->setBounce(scrolls);
    if (!keepsRows) return;
    for (const AnimeCell& cell : list.cells()) {
        cell.csbNode->stopActions();
        cell.csbNode->setVisible(true);
        cell.animation->showFrame(cell.animation->lastFrame());
    }
}

void SkillsTab::hide() { list.removeAllChild(); }

void SkillsTab::fill(const AnimeCell& cell, int slot) {
    const CardPtr card = getHeroCard(guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    const SkillRow* skill = hero ? Growth_Skill(*hero, slot) : nullptr;
    if (!skill) return cell.csbNode->setVisible(false);
    const NodePtr& row = cell.csbNode;
    const int level = card->getInt(r_skill(slot));
    const NodePtr place = find(row, "Node_icon");
    const auto icon =
        PolygonMask_Create("HeroUI/war_icon_skill_mask", "Image/Skill/" + skill->Icon, 1, 1, true);
    icon->setPosition(place->box().middle());
    icon->setProgram(level > 0 ? ProgramType::Normal : ProgramType::Gray);
    place->add(icon, 1);
    find<Label>(row, "lab_name")->setText(skill->Name);
    showStep(row, *skill, level, *card);
    if (const auto words =
            StringEffect_GetWords(4014, {r_skilltip(Growth_SkillAdvanceLevel(card->getId(), slot))}))
        find<Label>(row, "lab_locked")->setText(words->text);

    onQuietTap(find<Widget>(row, "btn_upgrade"), [this, slot] { upgrade(slot); });
    cell.touchPanel->setTouch(true);
    cell.touchPanel->onTouch([this, slot](Widget& panel, TouchPhase phase) {
        if (phase != TouchPhase::Began) return;
        SkillTip_SetTouchPoint(panel.touchStart());
        SkillTip_SetCardGuidAndSkillIndex(guid, slot, SkillTipCaller_HeroUI);
        UIManager_Show("SkillTip");
    });

    CardPart& cards = *getHero()->getCardPart();
    if (!cards.isSkillTagInCardNewSkill(guid, slot)) return;
    cards.deleteCardNewSkill(guid, slot);
    AnimeFunction_CreateAnim({.fileName = "herodetail_skillbox",
                              .parentNode = place,
                              .playTime = 0.05,
                              .pos = place->box().middle(),
                              .zoder = 3});
}

void SkillsTab::upgrade(int slot) {
    // Least time between two requests, in microseconds: a double tap sends only one.
    constexpr std::int64_t minInterval = 500'000;
    const auto player = getHero();
    const CardPtr card = getHeroCard(guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    const SkillRow* skill = hero ? Growth_Skill(*hero, slot) : nullptr;
    if (!skill || quillo_tick() < locked) return;
    AudioManager.playButtonEffect();
    const int level = card->getInt(r_skill(slot));
    if (Growth_SkillUpgrade(*skill, level, card->getInt(Card_Level)) != SkillUpgrade::Ready)
        return StringEffecf_FloatWord(4015, {level + skill->LevelMax + 1});
    if (!player->isGoldEnough(Growth_SkillPrice(*skill, level))) return StringEffecf_FloatWord(4008);
    locked = quillo_tick() + minInterval;
    UIManager_Show("Wait");
    player->getCardPart()->requestCardUpgradeSkill(guid, slot);
}

void SkillsTab::showLevelUp(const Card& card, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    const SkillRow* skill = hero ? Growth_Skill(*hero, slot) : nullptr;
    const auto index = static_cast<std::size_t>(slot - 1);
    if (!skill || card.getGuid() != guid || index >= list.cells().size()) return;
    const NodePtr& row = list.cells()[index].csbNode;
    // The upgrade has cost gold: shows for all skills whether the player can still pay for their next level.
    for (int i = 0; i < std::ssize(list.cells()); ++i)
        if (const SkillRow* other = Growth_Skill(*hero, i + 1))
            showIfAffordable(list.cells()[i].csbNode, *other, card.getInt(r_skill(i + 1)), card);
    showStep(row, *skill, card.getInt(r_skill(slot)), card);
    if (Growth_SkillUpgrade(*skill, card.getInt(r_skill(slot)), card.getInt(Card_Level)) !=
        SkillUpgrade::Ready) {
        // The skill can't rise again before the hero's level does: hides its price and disables its button
        // until the tab is opened again.
        for (const char* part : {"lab_cost", "img_gold"}) find(row, part)->setVisible(false);
        find<Button>(row, "btn_upgrade")->setEnabled(false);
    }
    const NodePtr place = find(row, "Node_icon");
    VectorAnimManager_Create({.path = "skill_+",
                              .src = place,
                              .pos = place->box().middle(),
                              .fps = 48,
                              .isLoop = false,
                              .isRemove = true})
        ->setZ(4);
    StringEffect_FloatSeries(SkillTip_GetGains(card, *skill),
                             {.pos = place->worldPosition(), .color = Color{71, 250, 185}}, HeroNotes_Skill);
}

void SkillsTab::handleScroll(ViewEvent event) {
    if (event == ViewEvent::Scrolling && UIManager_GetCurrentShowLayer() == "SkillTip")
        UIManager_Hide("SkillTip");
    if (slotCount <= RowsInView || (event != ViewEvent::Bottom && event != ViewEvent::Top)) return;
    up->setVisible(event == ViewEvent::Bottom);
    down->setVisible(event == ViewEvent::Top);
}
