#include "client/HeroUI/HeroUI.h"
#include "client/HeroUI/HeroHints.h"
#include "client/HeroUI/HeroList.h"
#include "client/HeroUI/HeroPane.h"
#include "client/HeroUI/HeroTabs.h"
#include "client/HeroUI/SealFace.h"
#include "client/Home/MoneyShare.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "player/EntityClient.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <cmath>

AccountState<HeroUIState> HeroUI;

namespace {
constexpr int Tabs = 3;
// The first and the last frame of each animation in the layout's timeline.
constexpr int opening[] = {0, 33}, heroEntrance[] = {20, 33}, attributesEntrance[] = {60, 72},
              leaving[] = {80, 102};

struct Widgets {
    HeroPane pane;
    HeroTab hero;
    SkillsTab skills;
    AttributesTab attributes;
    std::array<std::shared_ptr<Button>, Tabs> tabs;
    std::array<NodePtr, Tabs> panels;
    NodePtr heroHint, skillHint, shield;
    bool isSwitchingHero = false;
    // Plays a tab's entrance animation, while layer.player() may still play the opening of the whole screen.
    std::optional<LayoutPlayer> entrance;
};
ScreenLayer<Widgets> layer;

bool isShown() { return layer && layer.root()->running(); }
bool isOnShow(const Card& card) { return isShown() && card.getGuid() == HeroUI->heroShowGuid; }

// --- The right side: one of three tabs

void showHints(const Card& card, int tab) {
    // Marks the button of the hero tab if the player can upgrade the hero: give him a star or a seal, or
    // raise his rank (advance level). While the hero tab is open, a possible star doesn't count, because the
    // button for stars is always visible beside the tab.
    bool promotes = HeroUI_IsCanPromote(card);
    if (tab == HeroUIPanel_Hero) {
        promotes = HeroHints_AllSealsSet(card);
        for (int slot = 1; slot <= 5; ++slot) promotes |= HeroHints_Seal(card, slot) == SealState::Ready;
    }
    layer->heroHint->setVisible(promotes);
    layer->skillHint->setVisible(HeroUI_IsSkillCanUpdate(card));
}

// Plays the entrance of the attributes tab. The text about equipment sets appears only after it.
void enterAttributes(LayoutPlayer& player, std::function<void()> then = {}) {
    layer->attributes.showSets(false);
    player.onLastFrame([then = std::move(then)] {
        layer->attributes.showSets(true);
        if (then) then();
    });
    player.play(attributesEntrance[0], attributesEntrance[1]);
}

void showTab(const Card& card, bool entrance) {
    const int tab = HeroUI->curRightPanel;
    const bool wasShown = layer->panels[HeroUIPanel_Skills - 1]->visible();
    for (int i = 0; i < Tabs; ++i) {
        const bool on = i + 1 == tab;
        const auto index = static_cast<std::size_t>(i);
        layer->tabs[index]->setEnabled(!on);
        layer->tabs[index]->setBright(!on); // the open tab has the disabled look
        layer->panels[index]->setVisible(on);
    }
    if (tab == HeroUIPanel_Hero) layer->hero.show(card);
    if (tab == HeroUIPanel_Skills) layer->skills.show(card, !wasShown);
    if (tab == HeroUIPanel_Attributes) layer->attributes.show(card);
    showHints(card, tab);
    if (entrance && tab == HeroUIPanel_Hero) layer->entrance->play(heroEntrance[0], heroEntrance[1]);
    if (entrance && tab == HeroUIPanel_Attributes) enterAttributes(*layer->entrance);
}

void chooseTab(int tab) {
    const CardPtr card = HeroUI_GetCard();
    if (!card || tab == HeroUI->curRightPanel) return;
    HeroUI->curRightPanel = tab;
    // Texts about an upgraded skill float beside its row in the skills tab. They must not go on over another
    // tab.
    StringEffect_EndSeries(HeroNotes_Skill);
    showTab(*card, true);
}

// --- Opening, closing, switching heroes
//
// When a hero is shown, the panels slide in first. On the attributes tab, the attributes then fade in. Only
// after that the hero's figure appears. Before a switch to another hero, the panels slide out.

void HeroUI_ShowCerternHero(const Card& card) {
    Log_PrintInfo(__func__, card.getGuid());
    layer->pane.show(card);
}

void HeroUI_SetActor() {
    const CardPtr card = HeroUI_GetCard();
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    hero ? layer->pane.showFigure(*hero) : layer->pane.hideFigure();
}

void HeroUI_HeroAnimationCallback() {
    layer->attributes.showSets(true);
    HeroUI_SetActor();
    // The screen "Wait" blocks touches. Hides it only if it was shown for the switch to another hero. If it
    // was shown for a request, it must stay until the server replies.
    if (std::exchange(layer->isSwitchingHero, false)) UIManager_Hide("Wait");
    ScreenMoment_Report(ScreenMoment::ContentReady);
}

void HeroUI_SkillAndAttrAnimationLastCallback() {
    if (HeroUI->curRightPanel != HeroUIPanel_Attributes) return HeroUI_HeroAnimationCallback();
    enterAttributes(*layer.player(), HeroUI_HeroAnimationCallback);
}

void showHero(bool entrance) {
    const CardPtr card = HeroUI_GetCard();
    if (!card) return UIManager_Hide("Wait");
    HeroUI_ShowCerternHero(*card);
    layer->attributes.showSets(false);
    layer.player()->onLastFrame(HeroUI_SkillAndAttrAnimationLastCallback);
    layer.player()->play(opening[0], opening[1]);
    showTab(*card, entrance);
}

void playLeaving(std::function<void()> then) {
    layer.player()->onLastFrame(std::move(then));
    layer.player()->play(leaving[0], leaving[1]);
}

void HeroUI_LeaveCallback() {
    HeroUI->heroShowGuid = HeroUI->heroIndex = 0;
    UIManager_Hide("HeroUI");
}

void close() {
    layer->shield->setVisible(true); // blocks taps while the screen closes
    playLeaving(HeroUI_LeaveCallback);
}

// Ends the floating texts about the hero, and lets the buttons of the skills tab react to taps again. Call it
// when the page closes, and when it switches to another hero.
void HeroUI_TimerInit() {
    StringEffect_EndSeries();
    layer->skills.unlock();
}

void HeroUI_LeavePageCallback() { showHero(false); }

void turnPage(int by) {
    const int count = HeroList_GetGainHeroCount();
    const int index = count > 0 ? (HeroUI->heroIndex - 1 + by + count) % count + 1 : HeroUI->heroIndex;
    if (index == HeroUI->heroIndex) return Log_PrintInfo("HeroUI_OnTouchButton,still this hero");
    layer->pane.hideFigure();
    HeroUI->heroIndex = index;
    HeroUI->heroShowGuid = HeroList_GetGuidByIndex(index);
    HeroUI_TimerInit();
    layer->isSwitchingHero = true;
    UIManager_Show("Wait");
    playLeaving(HeroUI_LeavePageCallback);
}

void HeroUI_LeftPage() { turnPage(-1); }
void HeroUI_RightPage() { turnPage(1); }

// A tap plays an attack, a swipe switches to another hero.
void PanelActor_onTouchEnded(Widget& stage, TouchPhase phase) {
    if (phase != TouchPhase::Ended && phase != TouchPhase::Cancelled) return;
    if (phase == TouchPhase::Cancelled && stage.worldRect().contains(stage.touchPosition()))
        return; // neither a tap nor a swipe: the touch was interrupted while it was still on the panel
    constexpr double minSwipe = 5;
    const double dragDistance = stage.touchPosition().x - stage.touchStart().x;
    if (std::abs(dragDistance) > minSwipe) return dragDistance < 0 ? HeroUI_RightPage() : HeroUI_LeftPage();
    if (phase == TouchPhase::Ended) layer->pane.playAttack();
}

NodePtr HeroUI_Load() {
    return layer.load("HeroUI/hero", [](Widgets& ui, const NodePtr& root) {
        ui.shield = find(root, "Panel_shield");
        ui.heroHint = find(root, "img_hint1");
        ui.skillHint = find(root, "img_hint2");
        for (int i = 0; i < Tabs; ++i) {
            const std::string number = std::to_string(i + 1);
            ui.tabs[i] = find<Button>(root, "btn_tab" + number);
            ui.panels[i] = find(root, "Panel_tab" + number);
            onClick(root, "btn_tab" + number, [i] { chooseTab(i + 1); });
        }
        ui.pane.bind(root);
        ui.hero.bind(root);
        ui.skills.bind(root);
        ui.attributes.bind(root);
        find<Widget>(root, "Panel_actor")->onTouch(PanelActor_onTouchEnded);
        onClick(root, "btn_last", HeroUI_LeftPage);
        onClick(root, "btn_next", HeroUI_RightPage);
        layer.tabControl() = {onClick(root, "btn_close", close)};
        std::ranges::copy(ui.hero.sealPanels(), std::back_inserter(layer.tabControl()));
        ui.entrance.emplace(layer.player()->timeline(), find(root, "HeroUI"));
        MoneyShare_Create("HeroUI", root);
    });
}

void HeroUI_Show() {
    layer->shield->setVisible(false);
    showHero(HeroUI->curRightPanel == HeroUIPanel_Attributes);
    MoneyShare_SetData("HeroUI");
}

void HeroUI_Hide() {
    if (!layer) return;
    HeroUI_TimerInit();
    layer->isSwitchingHero = false;
    layer.player()->stop();
    layer->entrance->stop();
    layer->pane.hide();
    layer->hero.hide();
    layer->skills.hide();
}
} // namespace
extern const ScreenCode Screen_HeroUI{.load = HeroUI_Load, .show = HeroUI_Show, .hide = HeroUI_Hide};

void HeroUI_SetHeroGuidAndIndex(int guid, int index, int panel) {
    Log_PrintInfo("HeroUI_SetHeroGuidAndIndex", guid, index, panel);
    HeroUI->heroShowGuid = guid;
    HeroUI->heroIndex = index;
    HeroUI->curRightPanel = panel;
}

FloatOptions HeroUI_AboveHero(std::optional<Color> color) {
    const Rect screen = Director::get().visibleArea(); // a tablet's screen is narrower than the layout
    return {.pos = Vec2{screen.x + screen.width / 4, screen.y + screen.height / 2}, .color = color};
}

CardPtr HeroUI_GetCard() {
    const int guid = HeroUI->heroShowGuid;
    return guid != 0 ? getHeroCard(guid) : nullptr;
}

void HeroUI_Refresh(bool entrance) {
    const CardPtr card = isShown() ? HeroUI_GetCard() : nullptr;
    if (!card) return;
    HeroUI_ShowCerternHero(*card);
    showTab(*card, entrance);
}

void HeroUI_SetHeroSeal(const Card& card, int tag) {
    if (!isOnShow(card)) return;
    if (tag == 0 && HeroUI->curRightPanel == HeroUIPanel_Hero)
        return layer->hero.evolve(card, [] { HeroUI_Refresh(); });
    if (tag != 0) layer->hero.markNewSeal(tag);
    HeroUI_Refresh();
}

void HeroUI_ShowSealFloat(const Card& card, int slot) {
    if (!isOnShow(card)) return;
    auto gains = SealFace_GetGains(card, card.getInt(Card_AdvanceLevel), slot);
    gains.insert(gains.begin(), ""); // an empty text first, so that the gains appear after the light effect
    StringEffect_FloatSeries(std::move(gains), HeroUI_AboveHero(r_UIColor("green")), HeroNotes_Gains);
    constexpr double untilSeen = 1.5;
    layer.root()->delay(untilSeen, [] { ScreenMoment_Report(ScreenMoment::ContentReady); });
}

void HeroUI_UpdateSkillLevel(const Card& card, int slot) {
    if (!isOnShow(card) || HeroUI->curRightPanel != HeroUIPanel_Skills) return;
    layer->skills.showLevelUp(card, slot);
    showHints(card, HeroUIPanel_Skills);
}
