/*
 * Runs a battle as a state machine, one short step at a time. Each wave goes from Init through
 * Ready and Combat to Over; then Interlude leads back to Init for the next wave, or AllOver ends
 * the battle. On a server BattleLogic_Start() runs all steps before it returns, while on the
 * client a timer runs them and a callback gets the result. The layout must be set before the
 * start, because it holds the cards, the number of waves and the configuration. Random numbers
 * come from MATH_RANDOM(), so that a recorded battle can be repeated.
 */
#include "game/Battle/BattleLogic.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/Battle/CardBuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"

BattleViewHooks BattleLogicState::noHooks;
static BattleLogicState mainBattle;
// Each thread has its own pointer, but all of them start at the same mainBattle. A thread that
// runs a battle beside another one must first point it to a state of its own.
constinit thread_local BattleLogicState* currentBattleLogic = &mainBattle;

namespace {
using namespace BATTLE_PROGRESS_STATE;

// Returns how long to wait while the fighters only walk: `time` on the client, 0 on a server, which shows
// nothing.
double walkTime(double time) { return Global_IsServer ? 0 : time; }

// Runs after every wave on the client. If three waves are won, the callback gets 2, 1 and 0 as the
// number of waves left. A server reads the return value of BattleLogic_Start() instead.
void reportResult() {
    if (Global_IsServer) return;
    guardedCopy(BattleLogic->resultFunc, BattleLogic->battleResult, BattleLogic->curBattleCount);
}

void setUp() {
    auto& battle = *BattleLogic;
    battle.isInterlude = false;
    // endWave() stores `ret`, and BattleLogic_ClearAll() resets it. Without that reset, a new
    // battle would be taken for a further wave of the last one.
    const bool isFirstWave = !battle.battleResult.ret;
    isFirstWave ? HeroController_Init() : HeroController_Reset();
    // Copies only the map. The cards are shared, so the player's fighters enter each wave with the
    // same card objects.
    CardMap cards = battle.leftCards;
    // curBattleCount counts down while the index goes up: with three waves, 3 - 3 = 0 comes first,
    // then 3 - 2 = 1 and 3 - 1 = 2.
    const int wave = static_cast<int>(battle.rightCards.size()) - battle.curBattleCount;
    if (wave >= 0 && wave < static_cast<int>(battle.rightCards.size()))
        for (const auto& [slot, card] : battle.rightCards[wave]) cards[slot] = card;
    if (isFirstWave)
        HeroController_DataInit(std::move(cards), battle.mySkillids, battle.enemySkillids);
    else
        HeroController_DataReset(std::move(cards));
    tellView([&] { battle.hooks->Battle_SetAllHeroState(); });
    battle.mainState = Ready;
}

// The first step, at time 0, places the fighters, and later steps wait until the walking time is
// over. On a server that time is 0, so the second step already starts the combat.
void walkIn() {
    auto& battle = *BattleLogic;
    const bool dynamic = HeroController->WalkType == BATTLE_APPEAR_TYPE::DynamicSreen;
    if (battle.curReadyTime == 0)
        HeroController_Ready();
    else if (battle.curReadyTime > walkTime(dynamic ? battle.readyTime2 : battle.readyTime)) {
        tellView([&] { battle.hooks->BattleScene_ShowDialogue(); });
        battle.mainState = Combat;
        tellView([&] { battle.hooks->BattleScene_SetMySkillTouchEnable(true); });
    }
    battle.curReadyTime += Battle_FrameRate;
}

void fight() {
    auto& battle = *BattleLogic;
    ++battle.bout;
    HeroController_Combat();
    // A replay that runs out of random numbers sets AllOver during the combat. Going on could
    // change the state to Over, and endWave() would report a second result.
    if (battle.mainState == AllOver) return;
    // Adds 0 while an ultimate stops the others, so the battle clock stands still meanwhile.
    battle.curBattleTime += battle.battleTimeFrameRate;
    if (battle.battleTimeFrameRate == 0) { // an ultimate stops the other fighters, for 10 seconds at most
        battle.MaxStopTime += Battle_FrameRate;
        if (battle.MaxStopTime >= 10000) {
            HeroController_StarTimeWithOutPos();
            battle.MaxStopTime = 0;
        }
    }
    tellView([&] { battle.hooks->BattleScene_SetTime(battle.curBattleTime); });
    if (battle.curBattleTime <= battle.battleTime) return;
    battle.mainState = Over;
    tellView([&] { battle.hooks->BattleScene_SetTime(battle.battleTime); });
}

// Returns 0 for a win and 1 for a loss. If both sides still have fighters, the time has run out,
// which is a loss except in the gauntlet.
int outcome() {
    const auto [own, enemies] = HeroController_GetOnBattleNum();
    if (own == 0) return 1; // lost, also if both sides died in the same step
    if (enemies == 0) return 0;
    if (BattleLogic->battleType != BATTLE_TYPE::ProtectXian) return 1;
    // The gauntlet (ProtectXian) is won even if the time runs out, but then all heroes of the player count as
    // dead.
    for (const auto& [slot, card] : HeroController->myBattleCard) card->setCurHp(0);
    return 0;
}

void endWave() {
    auto& battle = *BattleLogic;
    tellView([&] { battle.hooks->BattleScene_SetMySkillTouchEnable(false); });
    HeroController_Stop();
    // Some fighters may still stand still because of an ultimate. Lets all of them go on, even if the
    // ultimate is not over, so that they can act in the next wave.
    HeroController->skiilNum = 0;
    HeroController_StarTimeWithOutPos();
    --battle.curBattleCount;
    battle.battleResult.ret = outcome();
    const int deadCount = HeroController_GetDeadFriendNum();
    // No dead hero gives 3, one gives 2, and two or more give 1. A lost battle gets a rate too, so
    // look at `ret` first.
    battle.battleResult.rate = deadCount >= 3 ? 1 : 3 - deadCount;
    CardBuffPart_OnFightEnd(HeroController->myBattleCard);
    if (battle.curBattleCount <= 0 || battle.battleResult.ret != 0) {
        battle.mainState = AllOver;
        reportResult();
        return;
    }
    // Clears the player's answer from the previous interlude, which would otherwise start the next
    // wave without waiting.
    battle.nextBattle = false;
    battle.mainState = Interlude;
    battle.frameRate = Battle_FrameRate;
}

void waitForNextWave() {
    auto& battle = *BattleLogic;
    battle.curInterludeTime += battle.frameRate;
    // isInterlude lets this block run only once per interlude, although the time condition stays
    // true in all later steps.
    if (battle.curInterludeTime >= walkTime(battle.exitTime) && !battle.isInterlude) {
        battle.isInterlude = true;
        if (HeroController->mySkillAuto) {
            HeroController_Exit();
            tellView([&] { battle.hooks->BattleScene_GetAllChest(); });
            HeroController_AddBarrierAnger(battle.battleType);
        } else
            tellView([&] { battle.hooks->BattleScene_ShowNextButton(); });
    }
    if (!HeroController->mySkillAuto && !battle.nextBattle) return;
    if (battle.curInterludeTime < walkTime(battle.interludeTime)) return;
    reportResult();
    battle.mainState = Init;
    // curReadyTime must be 0 again, because walkIn() calls HeroController_Ready() only at that
    // value.
    battle.curReadyTime = battle.curBattleTime = battle.curInterludeTime = 0;
    battle.bout = 0;
}

// Runs one step in the current state. False if the battle is over.
bool runStep() {
    switch (BattleLogic->mainState) {
    case Init:
        setUp();
        return true;
    case Ready:
        walkIn();
        return true;
    case Combat:
        fight();
        return true;
    case Over:
        endWave();
        return true;
    case Interlude:
        waitForNextWave();
        return true;
    // The step that sets AllOver still returns true; only the next one gets here. So on the client
    // the state is cleared one step after the result was reported.
    case AllOver:
        break;
    }
    return false;
}
} // namespace

BattleConfig BattleConfig::load() {
    // The values fill the members in the order of their declaration, so both orders must change
    // together.
    return {GetConfig("MaxPower", 100),         GetConfig("AttackPower", 10),     GetConfig("DeadPower", 20),
            GetConfig("DeadPowerTime", 1000),   GetConfig("SkillCoolTime", 3000), GetConfig("ExtraPower", 0),
            GetConfig("NormalBarrierPower", 0), GetConfig("EliteBarrierPower", 0)};
}

// Also drops the result callback and the chest count, so set these after this call, and after
// BattleLogic_SetVideo(), which calls it. The video, the hooks and the random generator stay as
// they are.
void BattleLogic_ClearAll() {
    auto& battle = *BattleLogic;
    // Headless battles have no timer, and their threads must not call KillTimer.
    if (battle.RunTimeHandler) KillTimer(std::exchange(battle.RunTimeHandler, 0));
    battle.mainState = Init;
    battle.resultFunc = nullptr;
    battle.curReadyTime = battle.curBattleTime = battle.curInterludeTime = 0;
    battle.curBattleCount = battle.chest = battle.getChest = battle.bout = 0;
    battle.leftCards.clear();
    battle.rightCards.clear();
    battle.battleResult = {};
}

void BattleLogic_SetBattleLayout(CardMap own, std::vector<CardMap> enemies,
                                 const std::array<int, 3>& ownSkills, const std::array<int, 3>& enemySkills,
                                 int waves, int battleType) {
    auto& battle = *BattleLogic;
    battle.leftCards = std::move(own);
    battle.rightCards = std::move(enemies);
    battle.mySkillids = ownSkills;
    battle.enemySkillids = enemySkills;
    battle.curBattleCount = waves;
    battle.battleType = battleType;
    battle.config = BattleConfig::load();
    // endWave() sets 33.3 after the first wave, but fighters that are already on the field keep this value.
    // Don't correct the difference, or battles would end differently than on the game server.
    battle.frameRate = 100.0 / 3;
    battle.battleTimeFrameRate = Battle_FrameRate;
}

void BattleLogic_SetVideo(const std::shared_ptr<BattleVideo>& video) {
    BattleLogic_ClearAll();
    BattleLogic->video = video;
    // Starts with a fresh generator, so numbers drawn in an earlier battle have no influence on
    // this one.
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

// On a server the returned pointer leads into the battle state, so copy the result before that
// state is cleared or used again. On the client the result is null, because the battle has only
// begun.
const BattleResult* BattleLogic_Start() {
    BattleLogic->timeState = Battle_Time_State::Resume;
    BattleLogic->mainState = Init;
    if (Global_IsServer) {
        while (runStep()) {
        }
        return &BattleLogic->battleResult;
    }
    // Each step adds a fixed amount of battle time, whatever time has really passed. A late timer
    // slows the battle down but doesn't change how it ends.
    BattleLogic->RunTimeHandler = SetTimerNormal(
        {}, [](const Value&) { BattleLogic_MainProgress(); }, 1000.0 / 35);
    return nullptr;
}

void BattleLogic_MainProgress() {
    if (BattleLogic->timeState != Battle_Time_State::Resume) return;
    BattleLogic->inStep = true;
    const bool running = runStep();
    BattleLogic->inStep = false;
    if (!running) BattleLogic_ClearAll();
}

void BattleLogic_SetTimeState(Battle_Time_State::Kind state) { BattleLogic->timeState = state; }
Battle_Time_State::Kind BattleLogic_GetTimeState() { return BattleLogic->timeState; }
void BattleLogic_SetFrameRateScale(double scale) { BattleLogic->frameRateScale = scale; }
double BattleLogic_GetFrameRateScale() { return BattleLogic->frameRateScale; }

// BattleHero::Dead() calls this after it has removed the fighter, so the numbers no longer include
// him. Over makes the next step end the wave; AllOver is kept, because the battle has then been
// reported already.
HERO_DEAD_STATE::Kind BattleLogic_IsOver() {
    const auto [own, enemies] = HeroController_GetOnBattleNum();
    if (own > 0 && enemies > 0) return HERO_DEAD_STATE::Dead;
    if (BattleLogic->mainState != AllOver) BattleLogic->mainState = Over;
    return HERO_DEAD_STATE::Over;
}

// Ends the battle at once and reports the result as it stands, without outcome(). Further errors
// in the same step do nothing.
void BattleLogic_Error() {
    if (BattleLogic->mainState == AllOver) return;
    if (!Global_IsServer) Log_PrintEmphasis("BattleLogic_Error");
    BattleLogic->mainState = AllOver;
    reportResult();
}

// In RandomNum mode each call saves or loads exactly one number. An added, removed or moved call
// therefore shifts all later numbers, and existing recordings would play differently.
int MATH_RANDOM(int a, int b) {
    const auto& video = BattleLogic->video;
    const bool keepsNumbers = video && video->GetMode() == BattleVideo_Mode::RandomNum;
    std::int64_t drawn = a;
    if (keepsNumbers && video->GetState() == BattleVideo_State::Play) {
        const auto saved = video->LoadRandomNum();
        if (!saved) {
            BattleLogic_Error();
            // The caller still finishes its work with the lower bound as a valid number; fight()
            // stops after that.
            return a;
        }
        drawn = *saved;
    } else {
        drawn = BattleLogic->lgcRandom.rand(a, b);
        if (keepsNumbers && video->GetState() == BattleVideo_State::Record)
            video->SaveRandomNum(static_cast<int>(drawn));
    }
    tellView([&] { BattleLogic->hooks->onRandomNumber(a, b, drawn); });
    return static_cast<int>(drawn);
}
