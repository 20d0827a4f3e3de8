// Runs one battle from its set-up to its result, wave by wave, in fixed steps. The client steps it with a
// timer and shows it; a server (Global_IsServer) runs the same steps in one loop inside BattleLogic_Start.
// Both must come to the same result from the same seed, so every order and every step size here is part of
// the contract.
//
// To fight: ClearAll; set video and lgcRandom; SetBattleLayout; the field's settings
// (HeroController_AutoMySkill, SetWalkType, SetStarIndex); SetCallBackFun; Start.
#pragma once
#include "core/Random.h"
#include "game/Battle/BattleVideo.h"
#include "game/Battle/BattleViewHooks.h"
#include <functional>

namespace Battle_Time_State {
enum Kind : int { Pause = 0, Resume = 1 };
}

struct BattleResult {        // of the last wave
    std::optional<int> ret;  // 0 the own side won, 1 it lost; nothing before the first wave's end
    std::optional<int> rate; // stars, 1 to 3, also for a loss
};
using BattleCallBack = std::function<void(const BattleResult& result, int wavesLeft)>;

struct BattleConfig { // the settings that the battle reads, as cfg_config has them at its start
    int MaxPower, AttackPower, DeadPower, DeadPowerTime, SkillCoolTime, ExtraPower;
    int NormalBarrierPower, EliteBarrierPower;
    static BattleConfig load();
};

struct BattleLogicState {
    // For the whole run. Times are milliseconds.
    static constexpr double battleTime = 90000;                  // a wave's clock
    static constexpr double readyTime = 1373, readyTime2 = 2953; // walk-in; the second for the dynamic screen
    static constexpr double exitTime = 1000, interludeTime = 3381; // between waves: walk-out, next wave
    BattleViewHooks* hooks = &noHooks;                             // never a null pointer
    double frameRateScale = 1;
    bool ShowFlag = false; // the tutorial has pointed at a protagonist skill

    // Set by whoever starts a battle.
    std::shared_ptr<BattleVideo> video; // the replay record, if it is one
    LgcRandom lgcRandom;
    BattleConfig config{};
    int battleType = BATTLE_TYPE::Normal;
    CardMap leftCards;
    std::vector<CardMap> rightCards; // by wave
    std::array<int, 3> mySkillids{}, enemySkillids{};
    BattleCallBack resultFunc;
    int chest = 0, getChest = 0; // that may drop in all; that have dropped

    // Of the battle.
    BATTLE_PROGRESS_STATE::Kind mainState = BATTLE_PROGRESS_STATE::AllOver;
    Battle_Time_State::Kind timeState = Battle_Time_State::Resume;
    BattleResult battleResult;
    int curBattleCount = 0;         // waves left, this one included
    double frameRate = 33.3;        // a fighter's step, and that of recoil, dead anger and the interlude
    double battleTimeFrameRate = 0; // the clock's step: 0 while an ultimate holds the field
    double MaxStopTime = 0;         // how long the clock has been standing
    bool inStep = false;
    int RunTimeHandler = 0; // the client's timer

    // Of the wave.
    int bout = 0; // combat steps
    double curReadyTime = 0, curBattleTime = 0, curInterludeTime = 0;
    bool isInterlude = false; // the survivors have walked out
    bool nextBattle = false;  // the player has called the next wave

    static BattleViewHooks noHooks;
};
extern constinit thread_local BattleLogicState* currentBattleLogic;
inline constexpr struct {
    BattleLogicState& operator*() const { return *currentBattleLogic; }
    BattleLogicState* operator->() const { return currentBattleLogic; }
} BattleLogic; // the current one: Battle.h

void BattleLogic_ClearAll();
// The whole set-up for fighting a replay record: its sides, its source of chance, automatic casting. Start
// follows.
void BattleLogic_SetVideo(const std::shared_ptr<BattleVideo>& video);
void BattleLogic_SetBattleLayout(CardMap own, std::vector<CardMap> enemies,
                                 const std::array<int, 3>& ownSkills, const std::array<int, 3>& enemySkills,
                                 int waves, int battleType);
// Called with the result and the waves left: after each won wave but the last, and once at the end. Not
// headless.
void BattleLogic_SetCallBackFun(BattleCallBack function);
void BattleLogic_SetChest(int count);
void BattleLogic_SetViewHooks(BattleViewHooks* hooks); // a null pointer: nothing is shown
const BattleResult* BattleLogic_Start();               // the result headless, a null pointer on the client
void BattleLogic_MainProgress();                       // one step of the client's timer
void BattleLogic_SetTimeState(Battle_Time_State::Kind state);
Battle_Time_State::Kind BattleLogic_GetTimeState();
void BattleLogic_SetFrameRateScale(double scale); // kept for the scene; the rules do not read it
double BattleLogic_GetFrameRateScale();
HERO_DEAD_STATE::Kind BattleLogic_IsOver(); // asked by a dying fighter
void BattleLogic_Error();                   // ends the battle at once

// The only source of chance in a battle: a whole number from a to b, both included. Each draw stands in a
// statement of its own, since their order is the battle.
int MATH_RANDOM(int a, int b);
