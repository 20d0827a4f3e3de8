// The controls of a battle, and the dialogues and tutorial prompts that pause it.
#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattlePauseBox.h"
#include "client/Battle/BattleSceneParts.h"
#include "client/Battle/Dialogue.h"
#include "game/Battle/HeroController.h"
#include "ui/ScreenMoment.h"

namespace {
bool inTutorial() { return BattleScene->barrierType == BATTLE_TYPE::Show; }
bool inArena() { return BattleScene->barrierType == BATTLE_TYPE::Area; }

void lightAuto(bool lit) {
    const char* picture = lit ? "Interface/Battle/button_auto_on" : "Interface/Battle/button_auto";
    std::static_pointer_cast<Button>(battleLayer->btnAuto)->setPicture(Button::Look::Normal, picture);
}

void openPauseBox() {
    BattleScene_SetContinue(false);
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    BattlePauseBox_Show(battleLayer->scene);
}

// Sends the survivors on to the next wave.
void sendSurvivorsOn() {
    HeroController_Exit();
    BattleScene_LeaveWave();
    BattleLogic->curInterludeTime = BattleLogic->exitTime + BattleLogic->frameRate;
}

void callNextWave() {
    battleLayer->nextButton->setVisible(false);
    if (BattleLogic->mainState != BATTLE_PROGRESS_STATE::Interlude || BattleLogic->nextBattle) return;
    BattleLogic->nextBattle = true;
    sendSurvivorsOn();
    HeroController_AddBarrierAnger(BattleScene->barrierType);
}

void showNoManualControl() {
    const auto text = Label::create("竞技场不能手动控制");
    text->setFontSize(24);
    text->setOutline(Outline{});
    constexpr Vec2 below{-26, -50}; // below the auto button, which is at the screen's upper edge
    text->setAnchor({0, 0.5});
    text->setPosition(battleLayer->btnAuto->position() + below);
    battleLayer->btnAuto->parent()->add(text, 10);
    text->run(act::sequence({act::moveBy(0.5, {0, 50}), act::remove()}));
}

void switchAuto() {
    if (inArena()) return showNoManualControl();
    if (!BattleScene_mayCastAutomatically(BattleScene->barrierType, BattleScene->barrierId)) return;
    const bool on = !HeroController_GetAutoMySkill();
    HeroController_AutoMySkill(on);
    HeroController_SetSkillAutoState(on);
    lightAuto(on);
    // Between two waves, a tap on the auto button also calls the next wave. In the first second after a wave
    // (isInterlude isn't set yet) this isn't needed: the battle rules will check the button themselves.
    if (BattleLogic->mainState != BATTLE_PROGRESS_STATE::Interlude || !BattleLogic->isInterlude) return;
    battleLayer->nextButton->setVisible(false);
    if (!std::exchange(BattleLogic->nextBattle, true)) sendSurvivorsOn();
}

// Called when the player has used a skill. After the tutorial's last prompt to do so, waits four seconds,
// then heals and enlarges the enemies' leader, and shows the next text.
void BattleScene_ShowSkillClick() {
    if (!inTutorial() || BattleScene->ShowSkillNum != 0) return;
    BattleScene->ShowSkillNum = -1;
    BattleScene_GetLayer()->delay(4, [] {
        constexpr int leader = 17;
        if (BattleHero* hero = HeroController_Get(leader)) {
            if (HeroView* view = HeroView::viewAt(leader)) view->grow(1.5);
            hero->updateCurHp(1e9, nullptr);
        }
        BattleDemo_ShowBattleDemo(nullptr, 0);
    });
}

// Shows the next step of the tutorial, which points at a control, and pauses the battle until the player taps
// this control. If no step is left, doesn't pause, because nothing would resume the battle.
void prompt(BattleDemoHandler handler, int control) {
    if (!inTutorial() || BattleScene->ShowSkillNum <= 0 || !BattleDemo_ShowBattleDemo(handler, control))
        return;
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    HeroController_StopTimeWithOutPos(0, false);
    --BattleScene->ShowSkillNum;
}

// Tells the newcomer's guide that a control can be tapped now: perhaps its next step points at that control.
void offerToGuide() { ScreenMoment_Report(ScreenMoment::Shown, "BattleScene"); }
} // namespace

void BattleScene_BindControls(BattleWidgets& ui, const NodePtr& root) {
    ui.btnPause = onClick(root, "btn_pause", openPauseBox);
    ui.btnAuto = onClick(root, "btn_auto", switchAuto);
    ui.nextButton = onClick(root, "btn_next", callNextWave);
    ui.nextButton->setVisible(false);
    ui.nextButton->run(act::forever(act::sequence({act::moveBy(0.5, {20, 0}), act::moveBy(0.5, {-20, 0})})));
    auto& targets = battleLayer.tabControl();
    for (HeadIcon& head : ui.heads) {
        head.frame->onTouch(BattleScene_HeadButtonClicked);
        targets.push_back(head.frame);
    }
    for (SkillButton& button : ui.myskills) {
        button.tap->onTouch(BattleScene_MySkillClicked);
        targets.push_back(button.tap);
    }
}

WidgetPtr BattleScene_Control(int index) {
    return BattleScene_isStart() ? screenControl(battleLayer.root(), index) : nullptr;
}

void BattleScene_ShowAuto(bool allowed, bool lit) {
    battleLayer->btnAuto->setVisible(allowed);
    lightAuto(lit);
}

// Enables the button during combat if its skill is ready, otherwise disables it. When the first of the
// leading hero's two skill buttons becomes usable, the newcomer's guide explains it.
void BattleScene_OpenSkill(SkillButton& button) {
    const bool wasOpen = button.tap->takesTouch(), open = button.ready && battleLayer->skillsOpen;
    button.tap->setTouch(open);
    if (open && !wasOpen && &button == &battleLayer->myskills.front()) offerToGuide();
}

void BattleSceneHooks::BattleScene_SetMySkillTouchEnable(bool on) {
    battleLayer->skillsOpen = on;
    for (HeadIcon& head : battleLayer->heads) head.frame->setTouch(on);
    for (SkillButton& button : battleLayer->myskills) BattleScene_OpenSkill(button);
    // A hero's anger may be full already. The newcomer's guide then points at his portrait, which casts his
    // ultimate.
    if (on) offerToGuide();
}

void BattleSceneHooks::BattleScene_ShowNextButton() { battleLayer->nextButton->setVisible(true); }

void BattleScene_HeadButtonClicked(Widget& control, TouchPhase phase) {
    const int slot = control.tag;
    BattleHero* hero = HeroController_Get(slot);
    if (phase != TouchPhase::Ended || !BattleScene_isStart() || !hero || inArena()) return;
    if (inTutorial() && hero->IsMaxAnger()) {
        HeroController_StarTimeWithOutPos();
        BattleLogic_SetTimeState(Battle_Time_State::Resume);
        BattleScene_ShowSkillClick();
    }
    HeroController_AddHeroSkill(slot, true);
}

void BattleScene_MySkillClicked(Widget& control, TouchPhase phase) {
    if (phase != TouchPhase::Ended || !BattleScene_isStart() || inArena() ||
        BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat)
        return;
    HeroController_AddMySkill(HeroController_GetProtagonistHero(), control.tag, true);
    BattleScene_ShowSkillClick();
}

void BattleSceneHooks::BattleScene_ShowDialogue() {
    if (inTutorial())
        BattleDemo_ShowBattleDemo(nullptr, 0);
    else if (BattleScene->barrierType == BATTLE_TYPE::Normal &&
             BattleLogic->curBattleCount == BattleScene->battleCount)
        Dialogue_ShowDialogue(BattleScene->barrierId);
}

void BattleSceneHooks::BattleScene_ShowSkillDialogue(int control) {
    prompt(BattleScene_MySkillClicked, control);
}

void BattleScene_PromptUltimate(int slot) {
    if (!inTutorial()) return offerToGuide();
    for (std::size_t i = 0; i < battleLayer->heads.size(); ++i)
        if (battleLayer->heads[i].pos == slot) prompt(BattleScene_HeadButtonClicked, static_cast<int>(i) + 1);
}
