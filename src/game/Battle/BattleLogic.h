// Runs one battle from its set-up to its result, wave by wave, in fixed steps. The client steps it with a
// timer and shows it; a server (Global_IsServer) runs the same steps in one loop inside BattleLogic_Start.
// Both must reach the same result from the same seed, so never change an order of calls or a step size here.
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

struct BattleConfig { // settings from cfg_config, read when the battle starts
    int MaxPower, AttackPower, DeadPower, DeadPowerTime, SkillCoolTime, ExtraPower;
    int NormalBarrierPower, EliteBarrierPower;
    static BattleConfig load();
};

struct BattleLogicState {
    // Kept from battle to battle. Times are in milliseconds.
    static constexpr double battleTime = 90000; // time limit of a wave
    // How long the fighters walk in at the start of a wave; readyTime2 if the WalkType is DynamicSreen.
    static constexpr double readyTime = 1373, readyTime2 = 2953;
    // Time after a wave until the fighters walk out, and until the next wave begins.
    static constexpr double exitTime = 1000, interludeTime = 3381;
    BattleViewHooks* hooks = &noHooks; // never a null pointer
    double frameRateScale = 1;
    bool ShowFlag = false; // the tutorial has pointed at a skill of the leading hero

    // Set before a battle starts.
    std::shared_ptr<BattleVideo> video; // the replay record; null in a live battle
    LgcRandom lgcRandom;
    BattleConfig config{};
    int battleType = BATTLE_TYPE::Normal;
    CardMap leftCards;
    std::vector<CardMap> rightCards; // by wave
    std::array<int, 3> mySkillids{}, enemySkillids{};
    BattleCallBack resultFunc;
    int chest = 0, getChest = 0; // chests that may drop in total, and that have dropped

    // State of the battle.
    BATTLE_PROGRESS_STATE::Kind mainState = BATTLE_PROGRESS_STATE::AllOver;
    Battle_Time_State::Kind timeState = Battle_Time_State::Resume;
    BattleResult battleResult;
    int curBattleCount = 0;         // waves left, this one included
    double frameRate = 33.3;        // length of a step for fighters, recoil, delayed anger and interlude
    double battleTimeFrameRate = 0; // step of the wave's clock; 0 while an ultimate freezes the field
    double MaxStopTime = 0;         // how long the clock has been frozen
    bool inStep = false;
    int RunTimeHandler = 0; // the client's timer

    // State of the current wave.
    int bout = 0; // combat steps so far
    double curReadyTime = 0, curBattleTime = 0, curInterludeTime = 0;
    bool isInterlude = false; // the survivors have walked out
    bool nextBattle = false;  // the player has called the next wave

    static BattleViewHooks noHooks;
};
extern constinit thread_local BattleLogicState* currentBattleLogic;
inline constexpr struct {
    BattleLogicState& operator*() const { return *currentBattleLogic; }
    BattleLogicState* operator->() const { return currentBattleLogic; }
} BattleLogic; // the thread's current battle, see Battle.h

void BattleLogic_ClearAll();
// Prepares the fight of a replay record: both sides, the source of random numbers and automatic
// casting. Call BattleLogic_Start next.
void BattleLogic_SetVideo(const std::shared_ptr<BattleVideo>& video);
void BattleLogic_SetBattleLayout(CardMap own, std::vector<CardMap> enemies,
                                 const std::array<int, 3>& ownSkills, const std::array<int, 3>& enemySkills,
                                 int waves, int battleType);
// Sets the callback for results. It is called after each won wave except the last, and once at the
// end of the battle; never when headless.
void BattleLogic_SetCallBackFun(BattleCallBack function);
void BattleLogic_SetChest(int count);
void BattleLogic_SetViewHooks(BattleViewHooks* hooks); // a null pointer: nothing is shown
const BattleResult* BattleLogic_Start();               // returns the result when headless, null on the client
void BattleLogic_MainProgress();                       // called by the client's timer: runs one step
void BattleLogic_SetTimeState(Battle_Time_State::Kind state);
Battle_Time_State::Kind BattleLogic_GetTimeState();
void BattleLogic_SetFrameRateScale(double scale); // used only by the scene, not by the simulation
double BattleLogic_GetFrameRateScale();
HERO_DEAD_STATE::Kind BattleLogic_IsOver(); // called when a fighter dies; ends the wave if a side is empty
void BattleLogic_Error();                   // ends the battle immediately

// Draws a whole number from a to b, both included. All random numbers of a battle come from here, and their
// order decides the battle: write each call as a statement of its own.
int MATH_RANDOM(int a, int b);
