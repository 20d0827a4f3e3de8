// Runs one battle, wave by wave, in steps of fixed length, and decides who wins. On the client a timer runs
// one step after another, and the player watches. A server (Global_IsServer) runs all steps at once, inside
// BattleLogic_Start(). Both must reach the same result from the same random seed, so never change an order of
// calls or a step length here.
//
// How to run a battle:
//   BattleLogic_ClearAll();
//   BattleLogic->video = nullptr;          // no replay record
//   BattleLogic->lgcRandom = LgcRandom();  // the source of random numbers
//   BattleLogic_SetBattleLayout(...);      // the fighters of both sides
//   HeroController_AutoMySkill(...), HeroController_SetWalkType(...), HeroController_SetStarIndex(...);
//   BattleLogic_SetCallBackFun(...);       // is told the result
//   BattleLogic_Start();
#pragma once
#include "core/Random.h"
#include "game/Battle/BattleVideo.h"
#include "game/Battle/BattleViewHooks.h"
#include <functional>

namespace Battle_Time_State {
enum Kind : int { Pause = 0, Resume = 1 };
}

struct BattleResult {        // the result of the wave that has ended last
    std::optional<int> ret;  // 0: the own side has won, 1: it has lost; no value before the first wave's end
    std::optional<int> rate; // 1 to 3 stars, which are set even for a loss
};
using BattleCallBack = std::function<void(const BattleResult& result, int wavesLeft)>;

// Settings from cfg_config, read when the battle starts. "Power" means anger, which ultimates cost.
struct BattleConfig {
    int MaxPower, AttackPower, DeadPower, DeadPowerTime, SkillCoolTime, // times in milliseconds
        ExtraPower; // highest player level at which the own fighters gain additional anger
    int NormalBarrierPower, EliteBarrierPower;
    static BattleConfig load();
};

// The settings and the current state of one battle. All times are in milliseconds.
struct BattleLogicState {
    static constexpr double battleTime = 90000; // time limit of a wave
    // How long the fighters walk in at the start of a wave; readyTime2 for the unused WalkType DynamicSreen.
    static constexpr double readyTime = 1373, readyTime2 = 2953;
    // Time after a wave until the fighters walk out, and until the next wave begins.
    static constexpr double exitTime = 1000, interludeTime = 3381;

    // These three keep their values when a battle ends.
    BattleViewHooks* hooks = &noHooks; // displays the battle; never a null pointer
    double frameRateScale = 1;         // how fast the battle is displayed; 1 is normal
    bool ShowFlag = false;             // the tutorial has already pointed at a skill of the leading hero

    // The battle's settings, which the functions below set before it starts.
    std::shared_ptr<BattleVideo> video; // the replay record; null in a live battle
    LgcRandom lgcRandom;
    BattleConfig config{};
    int battleType = BATTLE_TYPE::Normal;
    CardMap leftCards;               // own side, slots 1 to 9
    std::vector<CardMap> rightCards; // the enemies of each wave, slots 10 to 18
    std::array<int, 3> mySkillids{}, enemySkillids{};
    BattleCallBack resultFunc;
    int chest = 0,    // how many treasure chests can drop in this battle
        getChest = 0; // how many have already dropped

    // These change during the battle.
    BATTLE_PROGRESS_STATE::Kind mainState = BATTLE_PROGRESS_STATE::AllOver;
    Battle_Time_State::Kind timeState = Battle_Time_State::Resume;
    BattleResult battleResult;
    int curBattleCount = 0; // waves left, this one included
    // How many milliseconds a step counts for the fighters' timers, the pause between waves, and the delay
    // until the leading hero gains anger for a death; other timers use Battle_FrameRate. Slightly longer in
    // the first wave, see BattleLogic_SetBattleLayout().
    double frameRate = 33.3;
    // How much a step adds to curBattleTime: 0 while an ultimate stops the other fighters.
    double battleTimeFrameRate = 0;
    double MaxStopTime = 0; // how long the latest ultimate has been stopping the other fighters
    bool inStep = false;    // true while BattleLogic_MainProgress() runs a step
    int RunTimeHandler = 0; // id of the client's timer that runs the steps; 0: none

    // State of the current wave.
    int bout = 0;             // steps since the fight began
    double curReadyTime = 0,  // how long the fighters have been walking in
        curBattleTime = 0,    // how long the fight has lasted
        curInterludeTime = 0; // how long the pause after the fight has lasted
    // True once the pause after a wave has lasted exitTime: the survivors walk out, or wait for a tap.
    bool isInterlude = false;
    bool nextBattle = false; // the player has tapped a button to start the next wave

    static BattleViewHooks noHooks;
};
extern constinit thread_local BattleLogicState* currentBattleLogic;
inline constexpr struct {
    BattleLogicState& operator*() const { return *currentBattleLogic; }
    BattleLogicState* operator->() const { return currentBattleLogic; }
} BattleLogic; // the thread's current battle, see Battle.h

void BattleLogic_ClearAll();
// Prepares the battle of a replay record: sets its fighters and random numbers, and turns automatic casting
// on. Call BattleLogic_Start() next.
void BattleLogic_SetVideo(const std::shared_ptr<BattleVideo>& video);
void BattleLogic_SetBattleLayout(CardMap own, std::vector<CardMap> enemies,
                                 const std::array<int, 3>& ownSkills, const std::array<int, 3>& enemySkills,
                                 int waves, int battleType);
// Sets the callback for results, which only a client calls: after each won wave except the last, and once at
// the end of the battle.
void BattleLogic_SetCallBackFun(BattleCallBack function);
void BattleLogic_SetChest(int count);                  // how many treasure chests can drop in this battle
void BattleLogic_SetViewHooks(BattleViewHooks* hooks); // sets who displays the battle; null: nobody
// Starts the battle. On a server, runs it to its end and returns the result; on the client, returns null.
const BattleResult* BattleLogic_Start();
void BattleLogic_MainProgress(); // runs one step of the battle; called by the client's timer
void BattleLogic_SetTimeState(Battle_Time_State::Kind state);
Battle_Time_State::Kind BattleLogic_GetTimeState();
// Stores the speed at which the battle is displayed; 1 is normal. The simulation doesn't use it.
void BattleLogic_SetFrameRateScale(double scale);
double BattleLogic_GetFrameRateScale();
// Ends the wave and returns Over if one side has no fighters left, otherwise returns Dead. Called when a
// fighter has died.
HERO_DEAD_STATE::Kind BattleLogic_IsOver();
void BattleLogic_Error(); // ends the battle at once, because a replay has no random numbers left

// Returns a random whole number from a to b, both included. All random numbers of a battle come from here,
// and their order decides how it ends. So write each call as a statement of its own: within one expression,
// the compiler may choose the order.
int MATH_RANDOM(int a, int b);
