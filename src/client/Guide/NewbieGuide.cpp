#include "client/Guide/NewbieGuide.h"
#include "client/Battle/BattleScene.h"
#include "client/Guide/NewbieGuideSteps.h"
#include "client/Home/Home.h"
#include "client/Prompt/Prompt.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "ui/Global.h"

namespace {
struct GuideState {
    Step step = nullptr;    // the step on screen; meanwhile no other one is shown
    std::string screenName; // where the step is shown
    // The player has just closed a text on the screen of the step, so the screen is at rest.
    bool followsText = false;
};
AccountState<GuideState> NewbieGuide;
PromptLayer layer;

// Returns a button of the battle, or null if it can't be used yet.
WidgetPtr battleControl(int index) {
    const WidgetPtr control = BattleScene_Control(index);
    const bool fights = BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat;
    if (!control || !control->takesTouch() || !fights) return nullptr;
    constexpr int portraitCount = 5;
    if (index > portraitCount) return control;
    const BattleHero* hero = HeroController_Get(control->tag);
    return hero && hero->IsMaxAnger() ? control : nullptr;
}

// Returns the control that the step points at. Null if the step must wait, because its screen isn't loaded or
// its button in the battle can't be used yet.
WidgetPtr NewbieGuide_GetControl(const std::string& screenName, Step step) {
    int index = step->getInt("ControlId");
    if (screenName == NewbieGuide_Battle) return battleControl(index);
    const NodePtr screen = UIManager_IsLoaded(screenName) ? UIManager_LoadLayer(screenName) : nullptr;
    if (!screen || !screen->parent()) return nullptr;
    const int hero = NewbieGuide_HeroToTap(step);
    for (;; ++index) {
        WidgetPtr control = screenControl(screen, index);
        if (!control || hero == 0 || control->tag == hero) return control;
    }
}

void NewbieGuide_OnSpriteClicked() {
    const Step step = NewbieGuide->step;
    const std::string screenName = NewbieGuide->screenName;
    if (!step) return;
    const WidgetPtr control = NewbieGuide_GetControl(screenName, step);
    NewbieGuide_Follow(step);
    // Closes the guide before the control acts. Otherwise the screen that the control opens couldn't show the
    // guide's next step.
    UIManager_UnLoad("NewbieGuide");
    const bool acts = !step->getText("NexLayerFun").empty();
    if (acts && control) {
        control->callHandler(TouchPhase::Began);
        control->callHandler(TouchPhase::Ended);
    }
    if (!acts || (screenName != NewbieGuide_Battle && step->getInt("IsAutoTouch") == 1))
        NewbieGuide_ShowNewbieGuide(screenName, 0);
}

void NewbieGuide_SetClipArea(Step step, const std::string& screenName) {
    const std::string text = Prompt_Text(step->getText("GirlTxt"));
    const int speaker = step->getInt("HeroId");
    Home_ShowTeam(speaker == 0); // while a hero speaks, hides the home screen's team, which may include him
    if (speaker != 0) return layer->say({.heroId = speaker, .side = step->getInt("Direction"), .text = text});
    const auto offset = step->getList("PosOffset");
    const Vec2 frameAt = offset.size() == 2 ? Vec2{offset[0] * 1.0, offset[1] * 1.0} : Vec2{0, 0};
    layer->point({.control = [screenName, step] { return NewbieGuide_GetControl(screenName, step); },
                  .frameSize = step->getInt("ScaleSize") * 1.0,
                  .frameAt = frameAt,
                  .handAt = frameAt + Vec2{70, -117},
                  .text = text,
                  .isAtRest = NewbieGuide->followsText,
                  .isInBattle = screenName == NewbieGuide_Battle,
                  .tapped = NewbieGuide_OnSpriteClicked});
}

// Shows the step over the battle, which continues meanwhile. The step disappears after 8 seconds, or when the
// button that it points at can't be used any more, for example because the last enemy has fallen.
void showOverBattle() {
    constexpr double timeoutSeconds = 8;
    UIManager_ShowLayerOnRunningScene("NewbieGuide");
    layer.root()->delay(timeoutSeconds, [] { UIManager_UnLoad("NewbieGuide"); });
    // The player may be tapping a portrait just now: that must not close a text unread.
    if (!isPointing(NewbieGuide->step)) return Director::get().touches().ignoreQuickTaps();
    layer.root()->onFrame([](double) {
        if (!NewbieGuide_GetControl(NewbieGuide_Battle, NewbieGuide->step)) UIManager_UnLoad("NewbieGuide");
    });
}

// --- the screen

NodePtr NewbieGuide_Load() {
    return layer.load("NewbieGuide/Prompt", [](Prompt& ui, const NodePtr& root) { ui.bind(root); });
}

void NewbieGuide_Hide() {
    NewbieGuide->step = nullptr;
    Home_ShowTeam(true);
    if (layer) layer->clear();
}

bool NewbieGuide_OnTouchBegan(const Touch&) { return layer->takesTouches(); }

void NewbieGuide_OnTouchEnded(const Touch& touch) {
    const Step step = NewbieGuide->step;
    const std::string screenName = NewbieGuide->screenName;
    if (layer->isSkip(touch.current)) {
        NewbieGuide_SkipThisLevelGuide();
        return UIManager_UnLoad("NewbieGuide");
    }
    if (step && (isPointing(step) || step->getInt("HeroId") == 0)) return;
    NewbieGuide_Follow(step);
    UIManager_UnLoad("NewbieGuide");
    // Otherwise the screen would light up for a moment between the text and the next step.
    NewbieGuide->followsText = true;
    NewbieGuide_ShowNewbieGuide(screenName, 0);
    NewbieGuide->followsText = false;
}
} // namespace

void NewbieGuide_ShowNewbieGuide(std::string_view screenName, int animationEnded) {
    // If the guide has disappeared, because its page has closed or another page covers it, ends the step.
    // Otherwise no other one could be shown.
    if (layer && !layer.root()->parent()) UIManager_UnLoad("NewbieGuide");
    if (Global.CloseGuide || NewbieGuide->step) return;
    if (screenName.empty() || screenName == "NewbieGuide")
        return Log_PrintError("error param UIName = ", screenName);
    // If the home screen appears again with a box above it, its step waits until the box has closed. Other pages
    // don't report that moment, so the guide would never go on there.
    if (screenName == "Home" && UIManager_GetCurrentShowLayer() != screenName) return;
    if (NewbieGuide_StartLevel()) *NewbieGuide = {};
    const Step step = NewbieGuide_NextStep(screenName);
    if (!step) return;
    if (animationEnded == 0 && step->getInt("UIAnimation") == 1)
        return Log_PrintInfo("isAnimEnd = ", animationEnded);
    if (isPointing(step) && !NewbieGuide_GetControl(std::string(screenName), step))
        return Log_PrintInfo("NewbieGuide_GetControl return false", screenName, step->getInt("ControlId"));

    if (!UIManager_LoadLayer("NewbieGuide")) return;
    NewbieGuide->step = step;
    NewbieGuide->screenName = screenName;
    NewbieGuide_SetClipArea(step, NewbieGuide->screenName);
    NewbieGuide_SetShown(step);
    if (screenName != NewbieGuide_Battle) return UIManager_Show("NewbieGuide");
    // In a battle, a step counts as done as soon as it is shown, because the fight continues even if the
    // player doesn't do what it asks for.
    NewbieGuide_Follow(step);
    showOverBattle();
}

void NewbieGuide_AnimationEnd() {
    const auto screen = UIManager_GetCurrentShowLayer();
    if (!Global.CloseGuide && screen) NewbieGuide_ShowNewbieGuide(*screen, 1);
}

void NewbieGuide_RepeatLostStep() {
    if (!NewbieGuide->step) NewbieGuide_ReturnToLostStep();
}

void NewbieGuide_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}

extern const ScreenCode Screen_NewbieGuide{.load = NewbieGuide_Load,
                                           .hide = NewbieGuide_Hide,
                                           .touchBegan = NewbieGuide_OnTouchBegan,
                                           .touchEnded = NewbieGuide_OnTouchEnded};
