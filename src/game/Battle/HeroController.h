// The battlefield: eighteen slots on which the fighters stand, and the order in which they act in each step
// of the battle. Slots 1 to 9 are the own side, 10 to 18 the enemy side, each beginning with its front row.
// Slot s + 9 is opposite slot s. The leading heroes, who stand for the players, have the slots 5 and 14.
#pragma once
#include "game/Battle/BattleHero.h"
#include <functional>
#include <span>

struct SlotRange {
    int Begin, End;
};
struct SlotRanges {
    SlotRange self{1, 9}, enemy{10, 18};
    // Rows of positions, which are numbered from 1 to 9 on each side.
    SlotRange frontRow{1, 3}, middleRow{4, 6}, backRow{7, 9}, middleBackRow{4, 9}, allRow{1, 9};
    int allMax = 18, selfMax = 9, enemyMax = 9, oneSideMax = 9, rowNum = 3, colNum = 6;
    constexpr bool isOwn(int slot) const { return slot <= selfMax; }
};

struct HeroControllerState {
    // Durations of the animations in which the fighters walk in and out, in milliseconds. WalkInTime2 is for
    // the unused WalkType DynamicSreen.
    static constexpr double WalkInTime = 873, WalkInTime2 = 2953, WalkOutTime = 2381;
    int protagonistHeroIdx = 5;             // slot of the own leading hero, who stands for the player
    static constexpr int enemyHeroIdx = 14; // slot of the enemy's leading hero
    static constexpr int skillNum = 2;      // number of different skills that a leading hero has in a battle
    static constexpr SlotRanges CardIndex{};
    // Callback that returns the player's level, set by the client. At a low level, his fighters gain
    // additional anger (extraPower). Without this callback they don't.
    std::function<std::optional<int>()> playerLevel;
    bool skillAutoState = false; // the player's last choice of automatic casting, kept for the next battle

    // Settings of the battle, set before it starts.
    int WalkType = BATTLE_APPEAR_TYPE::SideStaticSreen;
    std::array<SlotRange, 2> starIndex{CardIndex.self, CardIndex.enemy}; // order in which the sides act
    // True: the own fighters cast their ultimates, and the leading hero his skills, without the player's tap.
    // The next wave begins without a tap, too.
    bool mySkillAuto = false;

    // These change during the battle.
    std::array<std::shared_ptr<BattleHero>, 19> HeroBase; // the fighters on the field, by slot
    // Fighters that were removed from the field in this step. They must stay in memory until the next step.
    std::vector<std::shared_ptr<BattleHero>> removedHeroes;
    // The fighters with an ultimate, in the order in which they came to the field. Survivors are added again
    // in each wave, so a fighter can be in the list several times.
    std::vector<std::shared_ptr<BattleHero>> HeroBaseWithUltimateSkill;
    // Anger (energy for skills) that a leading hero gains a while after a fighter of his side has died.
    struct DeadAnger {
        int slot;    // of the leading hero
        double time; // milliseconds until he gains the anger
    };
    std::vector<DeadAnger> HeroDeadAnger;
    int friendNum = 0,      // living fighters on the own side
        enemyNum = 0,       // living enemies
        totalFriendNum = 0; // fighters that the own side had at the start
    // Additional anger that the own fighters gain with each ordinary attack. Helps players of a low level.
    int extraPower = 0;
    // Skills of each side's leading hero, 0 for none. Only the first two are used.
    std::array<int, 3> mySkillIds{}, enemySkillIds{};
    std::array<std::optional<BattleSkill>, skillNum> mySkillInfos, enemySkillInfos;
    // Milliseconds until the own leading hero, or the enemy's, can cast a skill again. Both of his skills
    // share this cooldown.
    double myskillcool = 0, enemyskillcool = 0;
    int skiilNum = 0;     // how many calls of HeroController_StopTimeWithOutPos() still stop the fighters
    CardMap heroInfos;    // the cards of both sides in the current wave
    CardMap myBattleCard; // the own side's cards at the start of the battle, also those that have died since
    std::vector<CardMap> allEnemyBattleCard; // the enemies' cards in each wave so far
};
extern constinit thread_local HeroControllerState* currentHeroController;
inline constexpr struct {
    HeroControllerState& operator*() const { return *currentHeroController; }
    HeroControllerState* operator->() const { return currentHeroController; }
} HeroController; // the fighters of the thread's current battle, see Battle.h

void HeroController_SetStarIndex(int order); // which side acts first in each step: 1 own side, 2 enemy
void HeroController_SetWalkType(int type);
void HeroController_AutoMySkill(bool on);
bool HeroController_GetAutoMySkill();
void HeroController_SetSkillAutoState(bool on);
bool HeroController_GetSkillAutoState();
void HeroController_Init();  // clears the battlefield before the first wave
void HeroController_Reset(); // prepares the battlefield for a further wave; the survivors stay
// Places the fighters of the first wave.
void HeroController_DataInit(CardMap cards, const std::array<int, 3>& ownSkills,
                             const std::array<int, 3>& enemySkills);
void HeroController_DataReset(CardMap cards); // places the enemies of a further wave

// Returns the fighter on a slot, or null. The pointer stays valid at least until the next step of the battle.
BattleHero* HeroController_Get(int slot);
BattleHero* HeroController_GetProtagonistHero(); // the own leading hero, or null
BattleHero* HeroController_GetEnemyHero();       // the enemy's leading hero, or null
// Returns how many fighters of the own side and of the enemy are on the field. Dying fighters that still cast
// a last skill (ghosts) count, too.
std::pair<int, int> HeroController_GetOnBattleNum();
int HeroController_GetDeadFriendNum(); // how many fighters the own side has lost

void HeroController_Ready();  // all fighters walk in
void HeroController_Combat(); // runs one step of the battle: every fighter has its turn
void HeroController_Stop();   // stops the animations of skills when a wave ends
void HeroController_Exit();   // the survivors walk out
void HeroController_AddBarrierAnger(int battleType); // gives all fighters some anger between two waves
void HeroController_RemoveAll(); // removes all fighters; called when the player leaves the battle

// These two cast skill 1 or 2 (`button`) of a leading hero, and the ultimate of the fighter on `slot`.
// `force`: the player has tapped the skill, so it interrupts whatever the fighter is casting.
bool HeroController_AddMySkill(BattleHero* caster, int button, bool force); // false if he can't cast it now
void HeroController_AddHeroSkill(int slot, bool force);
void HeroController_RefreshMySkills(); // updates the buttons for the leading hero's skills

// Pauses all fighters except the one on `exemptSlot` (0: none), which casts an ultimate or a leading hero's
// skill. Others that are already casting such a skill go on, too. `overlay` also darkens the battlefield.
// Several pauses can overlap.
void HeroController_StopTimeWithOutPos(int exemptSlot, bool overlay = true);
// Ends one pause of HeroController_StopTimeWithOutPos(). The fighters go on when no other pause is left.
void HeroController_StarTimeWithOutPos();

// Gives a leading hero anger after a delay (DeadPowerTime), because a fighter of his side has died.
void HeroController_AddDeadAnger(int leaderSlot);
void HeroController_RemoveHero(int slot);

// Of the functions from here to the end of the file, only HeroController_IsProtagonistHero() is used so far.
void HeroController_SetProtagonistHero(int slot);
bool HeroController_IsProtagonistHero(int slot); // is this the slot of the own leading hero?
void HeroController_SetExtraPower(int anger);
int HeroController_GetExtraPower();
void HeroController_SetHeroFrameRate(double step); // sets how many milliseconds a step is for all fighters
void HeroController_SetLeftHeroDeadState();        // sets hp and anger of all survivors on both sides to 0
// True if all fighters on the side of `slot` are ghosts (dying, but still casting a last skill), or if the
// side is empty.
bool HeroController_CheckSideHeroIsGhost(int slot);
