#include "client/Guide/BattleDemo.h"
#include "client/Battle/BattleScene.h"
#include "client/Guide/GuideConfig.h"
#include "client/Guide/Prompt.h"
#include "client/Login/Login.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"

AccountState<BattleDemoState> BattleDemo;

namespace {
PromptLayer layer;

struct Script {
    int next = 1;
    const CfgRow* step = nullptr; // on screen
    BattleDemoHandler handler = nullptr;
    int control = 0; // both wait behind a talk for the step that points
};
AccountState<Script> script;

bool decided() { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::AllOver; }
bool leaving() {
    return BattleScene->phase == BattleSceneState::Gone || BattleScene->phase == BattleSceneState::Leaving;
}

const CfgRow* nextStep() {
    constexpr int farewell = 22; // what is said when all is over
    if (!BattleDemo->isNewPlayer || getHero()->getInt(Player_God_Level) > 1) return nullptr;
    if (decided()) script->next = std::max(script->next, farewell);
    const CfgRow* step = GetEntry(cfg_battledemo, script->next);
    if (!step) Log_PrintInfo("BattleDemo_ShowBattleDemo setupIdx = ", script->next);
    return step;
}

// He is no newcomer any more, nor after the next start.
void finish() {
    BattleDemo_SetPlayerState(false);
    if (const auto seen = GuideConfig_Read(); seen && seen->Level == 0) GuideConfig_Write({1, 0});
}

void tapped(bool skips);
void useControl();

bool showNext(BattleDemoHandler handler, int control) {
    BattleDemo_Hide();
    const CfgRow* step = nextStep();
    if (!step && (decided() || !BattleDemo->isNewPlayer)) BattleDemo_SkipBattleDemo();
    if (!step || !Prompt_PutOverBattle(layer, tapped)) return false;
    ++script->next;
    script->step = step;
    script->handler = handler;
    script->control = control;
    if (script->next > GetCfg(cfg_battledemo)->count()) finish(); // the last one
    if (step->getInt("HeroId") != 0)
        layer->say({.heroId = step->getInt("HeroId"),
                    .side = step->getInt("Direction"),
                    .text = Prompt_Text(step->getText("GirlTxt"))});
    else
        layer->point({.control = [control] { return BattleScene_Control(control); },
                      .frameSize = 116,
                      .tapped = useControl});
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    return true;
}

void tapped(bool skips) {
    if (skips) return BattleDemo_SkipBattleDemo();
    if (decided() || !script->step)
        showNext(nullptr, 0);
    else if (script->step->getInt("IsAutoTouch") == 1)
        showNext(script->handler, script->control); // for the step that points
    else if (!script->handler)
        BattleDemo_Hide();
}

void useControl() {
    const CfgRow* step = script->step;
    const WidgetPtr control = BattleScene_Control(script->control);
    if (script->handler && control) script->handler(*control, TouchPhase::Ended);
    if (script->step == step) BattleDemo_Hide(); // what was used may have brought the next step
}
} // namespace

void BattleDemo_SetPlayerState(bool isNew) { BattleDemo->isNewPlayer = isNew; }

bool BattleDemo_ShowBattleDemo(BattleDemoHandler handler, int control) {
    if (leaving()) return false;
    if (decided() && layer) return true;
    return showNext(handler, control);
}

void BattleDemo_Hide() {
    if (!layer) return;
    Prompt_TakeOff(layer);
    script->step = nullptr;
    BattleLogic_SetTimeState(Battle_Time_State::Resume);
}

void BattleDemo_SkipBattleDemo() {
    finish();
    BattleDemo_Hide();
    BattleScene_DelayPopScene();
    Login_EnterHome();
}

void BattleDemo_SetTouchEnabled(bool on) {
    if (layer) layer->setTouch(on);
}
