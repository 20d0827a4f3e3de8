#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattleScene.h"
#include "client/Prompt/Prompt.h"
#include "client/Session/Login.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include <set>

AccountState<BattleDemoState> BattleDemo;

namespace {
PromptLayer layer;

struct Script {
    std::set<int> shownSteps;
    const CfgRow* step = nullptr; // the step on screen
    // Called when the player taps the control that the tutorial asks for; null if it asks for none. Such a
    // request has two steps, which share the handler: a hero asks for the tap, then a hand points at the
    // control.
    BattleDemoHandler handler = nullptr;
    int control = 0; // number of the control to tap, see BattleScene_Control()
};
AccountState<Script> script;

bool isDecided() { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::AllOver; }
bool isLeaving() {
    return BattleScene->phase == BattleSceneState::Gone || BattleScene->phase == BattleSceneState::Leaving;
}

bool isPointing(const CfgRow* step) { return step && step->getInt("HeroId") == 0; }

// Returns the id of the hero to whom the control belongs: a portrait belongs to the hero whom it shows, a
// skill button to the leading hero.
int heroIdAt(int control) {
    constexpr int headCount = 5, leaderSlot = 5;
    const WidgetPtr head = control <= headCount ? BattleScene_Control(control) : nullptr;
    const BattleHero* hero = HeroController_Get(head ? head->tag : leaderSlot);
    const HeroRow* row = hero ? hero->getCard().getHeroEntry() : nullptr;
    return row ? row->Id : 0;
}

// Returns the first text of cfg_battledemo that the player has not seen yet, or null. If he has to tap a
// control, this is a text in which the control's hero (heroIdAt()) asks for the tap. Otherwise, or if the
// battle is decided, it is a text that asks for no tap.
const CfgRow* nextStep(int control) {
    constexpr int firstStepAfterBattle = 22;
    if (!BattleDemo->isNewPlayer || getHero()->getInt(Player_God_Level) > 1) return nullptr;
    const int speaker = control != 0 && !isDecided() ? heroIdAt(control) : 0;
    for (int id = isDecided() ? firstStepAfterBattle : 1; const CfgRow* step = GetEntry(cfg_battledemo, id);
         ++id) {
        const bool asks = isPointing(GetEntry(cfg_battledemo, id + 1));
        if (script->shownSteps.contains(id) || isPointing(step) || asks != (speaker != 0)) continue;
        if (!asks || step->getInt("HeroId") == speaker) return step;
    }
    return nullptr;
}

void BattleDemo_OnTouchEnded(bool skips);
void BattleDemo_OnSpriteClicked();

bool show(const CfgRow* step, BattleDemoHandler handler, int control) {
    const bool interruptsFight = !layer; // no other step is on the screen
    BattleDemo_Hide();
    if (!step && (isDecided() || !BattleDemo->isNewPlayer)) BattleDemo_SkipBattleDemo();
    if (!step || !Prompt_PutOverBattle(BattleScene_GetScene(), layer, BattleDemo_OnTouchEnded)) return false;
    if (interruptsFight) Director::get().touches().ignoreQuickTaps();
    const int id = step->getInt("SubId");
    script->shownSteps.insert(id);
    script->step = step;
    script->handler = handler;
    script->control = control;
    if (id == GetCfg(cfg_battledemo)->count()) BattleDemo_SetPlayerState(false); // this is the last step
    if (step->getInt("HeroId") != 0)
        layer->say({.heroId = step->getInt("HeroId"),
                    .side = step->getInt("Direction"),
                    .text = Prompt_Text(step->getText("GirlTxt")),
                    .isPossessed = step->getInt("Direction") == 2}); // speakers on the right are enemies
    else
        layer->point({.control = [control] { return BattleScene_Control(control); },
                      .frameSize = 116,
                      .frameAt = {-58, 58},
                      .handAt = {30, -60},
                      .tapped = BattleDemo_OnSpriteClicked});
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    return true;
}

void BattleDemo_OnTouchEnded(bool skips) {
    if (skips) return BattleDemo_SkipBattleDemo();
    if (!isDecided() && script->step && script->handler && !isPointing(script->step))
        show(GetEntry(cfg_battledemo, script->step->getInt("SubId") + 1), script->handler, script->control);
    else if (isDecided() || !script->step || script->step->getInt("IsAutoTouch") == 1)
        show(nextStep(0), nullptr, 0);
    else if (!script->handler)
        BattleDemo_Hide();
}

void BattleDemo_OnSpriteClicked() {
    const CfgRow* step = script->step;
    const WidgetPtr control = BattleScene_Control(script->control);
    if (script->handler && control) script->handler(*control, TouchPhase::Ended);
    if (script->step == step) BattleDemo_Hide(); // the handler may have shown the next step
}
} // namespace

void BattleDemo_SetPlayerState(bool isNew) { BattleDemo->isNewPlayer = isNew; }

bool BattleDemo_ShowBattleDemo(BattleDemoHandler handler, int control) {
    if (isLeaving()) return false;
    // A step that is still on the screen isn't replaced if the battle is decided, or if the caller wants to
    // show a step that asks for a tap on a control: only such steps have a `handler`.
    if (layer && (isDecided() || handler)) return isDecided();
    const CfgRow* step = nextStep(control);
    if (!step) Log_PrintInfo("BattleDemo_ShowBattleDemo setupIdx = ", script->shownSteps.size() + 1);
    return (step || !handler) && show(step, handler, control);
}

void BattleDemo_Hide() {
    if (!layer) return;
    Prompt_Remove(layer);
    script->step = nullptr;
    BattleLogic_SetTimeState(Battle_Time_State::Resume);
}

void BattleDemo_SkipBattleDemo() {
    BattleDemo_SetPlayerState(false);
    BattleDemo_Hide();
    BattleScene_DelayPopScene();
    Login_EnterHome();
}

void BattleDemo_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}
