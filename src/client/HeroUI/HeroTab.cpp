#include "client/HeroUI/AddExp.h"
#include "client/HeroUI/HeroHints.h"
#include "client/HeroUI/HeroTabs.h"
#include "client/HeroUI/HeroUI.h"
#include "client/HeroUI/SealFace.h"
#include "core/Log.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimationManager.h"
#include "ui/AnimeFunction.h"
#include "ui/PolygonMask.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"

namespace {
bool isAtTop(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    return !hero || card.getInt(Card_AdvanceLevel) >= Growth_TopAdvanceLevel(*hero);
}

bool hasExperience() { return (getHero()->getInt(Player_God_ExpPool) > 0 || AddExp_HasItems()); }

void HeroUI_OnTouchAddExp() {
    if (!hasExperience()) return StringEffecf_FloatWord(4121);
    UIManager_Show("AddExp");
}

void HeroUI_OnTouchEvolve() {
    const CardPtr card = HeroUI_GetCard();
    if (!card) return;
    if (isAtTop(*card)) Log_PrintInfo(__func__, card->getInt(Card_AdvanceLevel));
    if (isAtTop(*card) || !HeroHints_AllSealsSet(*card)) return StringEffecf_FloatWord(4004);
    UIManager_Show("Wait");
    getHero()->getCardPart()->requestCardEvolve(card->getGuid(), 0);
}

void HeroUI_OnTouchPanelSeal(int slot) {
    const CardPtr card = HeroUI_GetCard();
    if (!card) return Log_PrintInfo("Warning!HeroUI_OnTouchPanelSeal,pCard is nil");
    if (isAtTop(*card)) return StringEffecf_FloatWord(4017);
    SealFace_Open(*card, slot);
}
} // namespace

void HeroTab::bind(const NodePtr& root) {
    level = find<Label>(root, "lab_level");
    power = find<Label>(root, "lab_power");
    exp = find<Label>(root, "lab_exp");
    expBar = find<ProgressBar>(root, "bar_exp");
    addExp = onClick(root, "btn_addexp", HeroUI_OnTouchAddExp);
    evolveButton = onClick(root, "btn_evolve", HeroUI_OnTouchEvolve);
    for (std::size_t i = 0; i < seals.size(); ++i) {
        const int slot = static_cast<int>(i) + 1;
        panels.push_back(
            onClick(root, "Panel_seal" + std::to_string(slot), [slot] { HeroUI_OnTouchPanelSeal(slot); }));
        seals[i] = {find<Image>(panels[i], "img_frame"), find<Image>(panels[i], "img_state"),
                    find<Image>(panels[i], "img_ring"), nullptr, nullptr};
    }
}

void HeroTab::show(const Card& card) {
    level->setText("Lv." + std::to_string(card.getInt(Card_Level)));
    AnimeFunction_ShowPower(power, card.getPower(), card.getGuid());
    showExperience(card);
    showEvolve(card);
    for (int slot = 1; slot <= static_cast<int>(seals.size()); ++slot) showSeal(card, slot);
    newSeal = 0;
}

void HeroTab::showExperience(const Card& card) {
    const auto* row = findRow<HeroBasePropRow>(card.getInt(Card_Level));
    const int currentExp = card.getInt(Card_Exp), neededExp = row ? row->UpgradeExp : 0;
    exp->setText(std::to_string(currentExp) + " / " + std::to_string(neededExp));
    expBar->setPercent(neededExp > 0 ? 100.0 * currentExp / neededExp : 0);
    const bool glows =
        hasExperience() && card.getInt(Card_Level) < Growth_LevelCap(getHero()->getInt(Player_God_Level));
    if (glows == static_cast<bool>(addGlow)) return;
    if (addGlow) addGlow->remove();
    addGlow = glows ? AnimeFunction_CreateAnim({.fileName = "hero_up",
                                                .parentNode = addExp,
                                                .playTime = 0.05,
                                                .isLoop = true,
                                                .pos = addExp->box().middle()})
                    : nullptr;
}

void HeroTab::showEvolve(const Card& card) {
    const bool ready = HeroHints_AllSealsSet(card) && !isAtTop(card);
    evolveButton->setBright(ready);
    find<Label>(evolveButton, "lab_evolve")->setText(isAtTop(card) ? "已满阶" : "进阶");
    if (ready == static_cast<bool>(evolveGlow)) return;
    if (evolveGlow) evolveGlow->remove();
    evolveGlow = ready ? AnimationManager.playCSBAnimation({.animationName = "juexing",
                                                            .src = evolveButton->parent()->self(),
                                                            .path = "HeroUI/",
                                                            .pos = evolveButton->position(),
                                                            .zOrder = -1,
                                                            .loop = true})
                       : nullptr;
}

void HeroTab::showSeal(const Card& card, int slot) {
    Seal& seal = seals[slot - 1];
    const WidgetPtr& panel = panels[slot - 1];
    const SealState state = HeroHints_Seal(card, slot);
    const bool isSet = state == SealState::Set, isReady = state == SealState::Ready;
    const HeroRow* hero = card.getHeroEntry();
    const auto need = hero ? Growth_Seal(*hero, card.getInt(Card_AdvanceLevel), slot) : std::nullopt;
    const auto* item = need ? findRow<LeechdomRow>(need->material) : nullptr;
    if (need && !GetEntry(cfg_complexitem, need->material))
        Log_PrintInfo("Warning!g_cfg_complexitem is nil,material=", need->material);
    if (need && !item) Log_PrintInfo("Warning!g_cfg_leechdom is nil,material=", need->material);

    if (seal.icon) seal.icon->remove();
    const std::string picture = item ? "Image/Item/" + item->ResourceId : "HeroUI/icon_frame_lock";
    seal.icon = PolygonMask_Create("HeroUI/icon_skill_mask_white", picture, 1, item ? 0.8 : 1, true);
    seal.icon->setPosition(panel->box().middle());
    if (!isSet && !isReady) seal.icon->setProgram(ProgramType::Gray);
    panel->add(seal.icon, 1);
    seal.frame->setPicture("HeroUI/icon_skill_bg_" +
                           std::to_string(item ? std::clamp(item->Quality, 1, 5) : 1));
    seal.frame->setBright(isSet);
    seal.ring->setVisible(isSet && (isAtTop(card) || !HeroHints_AllSealsSet(card)));

    seal.state->setVisible(isReady || state == SealState::Gainable);
    if (isReady) seal.state->setPicture("HeroUI/text_kejihuo");
    if (state == SealState::Gainable) seal.state->setPicture("HeroUI/text_kehuode");

    if (isReady && !seal.ready) {
        seal.ready =
            VectorAnimManager_Create({.path = "hero_jihuo", .src = panel, .pos = panel->box().middle()});
        seal.ready->setZ(-1);
    } else if (!isReady) {
        removeNode(seal.ready);
    }
    if (isSet && newSeal == slot)
        VectorAnimManager_Create({.path = "hero_jihuo1",
                                  .src = panel,
                                  .pos = panel->box().middle(),
                                  .isLoop = false,
                                  .isRemove = true})
            ->setZ(4);
}

void HeroTab::hide() {
    removeNode(addGlow);
    removeNode(evolveGlow);
    for (Seal& seal : seals) removeNode(seal.ready);
}

void HeroTab::markNewSeal(int slot) { newSeal = slot; }

void HeroTab::evolve(const Card& card, std::function<void()> done) {
    // Updates only the fighting power. `done` updates the rest of the tab, after the light effect.
    AnimeFunction_ShowPower(power, card.getPower(), card.getGuid());
    if (!AnimeFunction_CreateAnim({.fileName = "jx_",
                                   .parentNode = evolveButton->parent()->self(),
                                   .playTime = 0.03,
                                   .callbackFun = done,
                                   .pos = evolveButton->position(),
                                   .scale = 4,
                                   .zoder = 9}))
        done();
}
