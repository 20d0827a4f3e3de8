#include "game/Battle/BattleLogic.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/Battle/CardBuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"

BattleViewHooks BattleLogicState::noHooks;
static BattleLogicState onScreen;
constinit thread_local BattleLogicState* currentBattleLogic = &onScreen;

namespace {
using namespace BATTLE_PROGRESS_STATE;

// A server waits for nobody to walk.
double phase(double time) { return Global_IsServer ? 0 : time; }

void report() {
    if (Global_IsServer) return;
    const BattleCallBack function = BattleLogic->resultFunc; // it may clear the battle
    guarded(function, BattleLogic->battleResult, BattleLogic->curBattleCount);
}

void setUp() {
    auto& it = *BattleLogic;
    it.isInterlude = false;
    const bool first = !it.battleResult.ret;
    first ? HeroController_Init() : HeroController_Reset();
    CardMap field = it.leftCards;
    const int wave = static_cast<int>(it.rightCards.size()) - it.curBattleCount;
    if (wave >= 0 && wave < static_cast<int>(it.rightCards.size()))
        for (const auto& [slot, card] : it.rightCards[wave]) field[slot] = card;
    if (first)
        HeroController_DataInit(std::move(field), it.mySkillids, it.enemySkillids);
    else
        HeroController_DataReset(std::move(field));
    tellView([&] { it.hooks->Battle_SetAllHeroState(); });
    it.mainState = Ready;
}

void ready() {
    auto& it = *BattleLogic;
    const bool dynamic = HeroController->WalkType == BATTLE_APPEAR_TYPE::DynamicSreen;
    if (it.curReadyTime == 0)
        HeroController_Ready();
    else if (it.curReadyTime > phase(dynamic ? it.readyTime2 : it.readyTime)) {
        tellView([&] { it.hooks->BattleScene_ShowDialogue(); });
        it.mainState = Combat;
        tellView([&] { it.hooks->BattleScene_SetMySkillTouchEnable(true); });
    }
    it.curReadyTime += Battle_FrameRate;
}

void combat() {
    auto& it = *BattleLogic;
    ++it.bout;
    HeroController_Combat();
    if (it.mainState == AllOver) return;
    it.curBattleTime += it.battleTimeFrameRate;
    if (it.battleTimeFrameRate == 0) { // no freeze lasts for ever
        it.MaxStopTime += Battle_FrameRate;
        if (it.MaxStopTime >= 10000) {
            HeroController_StarTimeWithOutPos();
            it.MaxStopTime = 0;
        }
    }
    tellView([&] { it.hooks->BattleScene_SetTime(it.curBattleTime); });
    if (it.curBattleTime <= it.battleTime) return;
    it.mainState = Over;
    tellView([&] { it.hooks->BattleScene_SetTime(it.battleTime); });
}

int outcome() {
    const auto [own, enemies] = HeroController_GetOnBattleNum();
    if (own == 0) return 1; // also when both sides fell in one step
    if (enemies == 0) return 0;
    if (BattleLogic->battleType != BATTLE_TYPE::ProtectXian) return 1;
    // The gauntlet lets a team pass whose time ran out, but not one of its heroes fights on.
    for (const auto& [slot, card] : HeroController->myBattleCard) card->setCurHp(0);
    return 0;
}

void over() {
    auto& it = *BattleLogic;
    tellView([&] { it.hooks->BattleScene_SetMySkillTouchEnable(false); });
    HeroController_Stop();
    HeroController->skiilNum = 0; // whoever was still winding up: the next wave finds nobody frozen
    HeroController_StarTimeWithOutPos();
    --it.curBattleCount;
    it.battleResult.ret = outcome();
    const int dead = HeroController_GetDeadFriendNum();
    it.battleResult.rate = dead >= 3 ? 1 : 3 - dead;
    CardBuffPart_OnFightEnd(HeroController->myBattleCard);
    if (it.curBattleCount <= 0 || it.battleResult.ret != 0) {
        it.mainState = AllOver;
        report();
        return;
    }
    it.nextBattle = false;
    it.mainState = Interlude;
    it.frameRate = Battle_FrameRate;
}

void interlude() {
    auto& it = *BattleLogic;
    it.curInterludeTime += it.frameRate;
    if (it.curInterludeTime >= phase(it.exitTime) && !it.isInterlude) {
        it.isInterlude = true;
        if (HeroController->mySkillAuto) {
            HeroController_Exit();
            tellView([&] { it.hooks->BattleScene_GetAllChest(); });
            HeroController_AddBarrierAnger(it.battleType);
        } else
            tellView([&] { it.hooks->BattleScene_ShowNextButton(); });
    }
    if (!HeroController->mySkillAuto && !it.nextBattle) return;
    if (it.curInterludeTime < phase(it.interludeTime)) return;
    report();
    it.mainState = Init;
    it.curReadyTime = it.curBattleTime = it.curInterludeTime = 0;
    it.bout = 0;
}

// One step in the current state; false when there is nothing left to do.
bool step() {
    switch (BattleLogic->mainState) {
    case Init:
        setUp();
        return true;
    case Ready:
        ready();
        return true;
    case Combat:
        combat();
        return true;
    case Over:
        over();
        return true;
    case Interlude:
        interlude();
        return true;
    case AllOver:
        break;
    }
    return false;
}
} // namespace

BattleConfig BattleConfig::load() {
    return {GetConfig("MaxPower", 100),         GetConfig("AttackPower", 10),     GetConfig("DeadPower", 20),
            GetConfig("DeadPowerTime", 1000),   GetConfig("SkillCoolTime", 3000), GetConfig("ExtraPower", 0),
            GetConfig("NormalBarrierPower", 0), GetConfig("EliteBarrierPower", 0)};
}

void BattleLogic_ClearAll() {
    auto& it = *BattleLogic;
    if (it.RunTimeHandler) KillTimer(std::exchange(it.RunTimeHandler, 0)); // timers belong to the main thread
    it.mainState = Init;
    it.resultFunc = nullptr;
    it.curReadyTime = it.curBattleTime = it.curInterludeTime = 0;
    it.curBattleCount = it.chest = it.getChest = it.bout = 0;
    it.leftCards.clear();
    it.rightCards.clear();
    it.battleResult = {};
}

void BattleLogic_SetBattleLayout(CardMap own, std::vector<CardMap> enemies,
                                 const std::array<int, 3>& ownSkills, const std::array<int, 3>& enemySkills,
                                 int waves, int battleType) {
    auto& it = *BattleLogic;
    it.leftCards = std::move(own);
    it.rightCards = std::move(enemies);
    it.mySkillids = ownSkills;
    it.enemySkillids = enemySkills;
    it.curBattleCount = waves;
    it.battleType = battleType;
    it.config = BattleConfig::load();
    it.frameRate = 100.0 / 3; // 33.3 from the end of the first wave on
    it.battleTimeFrameRate = Battle_FrameRate;
}

void BattleLogic_SetVideo(const std::shared_ptr<BattleVideo>& video) {
    BattleLogic_ClearAll();
    BattleLogic->video = video;
    BattleLogic->lgcRandom = LgcRandom();
    BattleLogic_SetBattleLayout(video->GetAttackCard(), {video->GetDefenseCard()}, video->GetAttackSkill(),
                                video->GetDefenseSkill(), 1, video->mBattleType);
    video->PlayInit();
    HeroController_AutoMySkill(true);
}

void BattleLogic_SetCallBackFun(BattleCallBack function) {
    if (!Global_IsServer) BattleLogic->resultFunc = std::move(function);
}
void BattleLogic_SetChest(int count) { BattleLogic->chest = count; }
void BattleLogic_SetViewHooks(BattleViewHooks* hooks) {
    BattleLogic->hooks = hooks ? hooks : &BattleLogicState::noHooks;
}

const BattleResult* BattleLogic_Start() {
    BattleLogic->timeState = Battle_Time_State::Resume;
    BattleLogic->mainState = Init;
    if (Global_IsServer) {
        while (step()) {
        }
        return &BattleLogic->battleResult;
    }
    BattleLogic->RunTimeHandler = SetTimerNormal(
        {}, [](const Value&) { BattleLogic_MainProgress(); }, 1000.0 / 35);
    return nullptr;
}

void BattleLogic_MainProgress() {
    if (BattleLogic->timeState != Battle_Time_State::Resume) return;
    BattleLogic->inStep = true;
    const bool running = step();
    BattleLogic->inStep = false;
    if (!running) BattleLogic_ClearAll();
}

void BattleLogic_SetTimeState(Battle_Time_State::Kind state) { BattleLogic->timeState = state; }
Battle_Time_State::Kind BattleLogic_GetTimeState() { return BattleLogic->timeState; }
void BattleLogic_SetFrameRateScale(double scale) { BattleLogic->frameRateScale = scale; }
double BattleLogic_GetFrameRateScale() { return BattleLogic->frameRateScale; }

HERO_DEAD_STATE::Kind BattleLogic_IsOver() {
    const auto [own, enemies] = HeroController_GetOnBattleNum();
    if (own > 0 && enemies > 0) return HERO_DEAD_STATE::Dead;
    if (BattleLogic->mainState != AllOver) BattleLogic->mainState = Over;
    return HERO_DEAD_STATE::Over;
}

void BattleLogic_Error() {
    if (BattleLogic->mainState == AllOver) return;
    if (!Global_IsServer) Log_PrintEmphasis("BattleLogic_Error");
    BattleLogic->mainState = AllOver;
    report();
}

int MATH_RANDOM(int a, int b) {
    const auto& video = BattleLogic->video;
    const bool numbers = video && video->GetMode() == BattleVideo_Mode::RandomNum;
    std::int64_t drawn = a;
    if (numbers && video->GetState() == BattleVideo_State::Play) {
        const auto saved = video->LoadRandomNum();
        if (!saved) {
            BattleLogic_Error();
            return a;
        }
        drawn = *saved;
    } else {
        drawn = BattleLogic->lgcRandom.rand(a, b);
        if (numbers && video->GetState() == BattleVideo_State::Record)
            video->SaveRandomNum(static_cast<int>(drawn));
    }
    tellView([&] { BattleLogic->hooks->onDraw(a, b, drawn); });
    return static_cast<int>(drawn);
}
