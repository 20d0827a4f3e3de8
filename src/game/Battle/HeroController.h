// The battlefield: eighteen slots on which the fighters stand, and the order in which a combat step goes
// through them. Own side 1 to 9, enemy side 10 to 18, on each side the front row first; slot s + 9 mirrors
// slot s. The leading heroes stand on 5 and 14.
#pragma once
#include "game/Battle/BattleHero.h"
#include <functional>
#include <span>

struct SlotRange {
    int Begin, End;
};
struct SlotRanges {
    SlotRange self{1, 9}, enemy{10, 18};
    // Positions within a side.
    SlotRange frontRow{1, 3}, middleRow{4, 6}, backRow{7, 9}, middleBackRow{4, 9}, allRow{1, 9};
    int allMax = 18, selfMax = 9, enemyMax = 9, oneSideMax = 9, rowNum = 3, colNum = 6;
    constexpr bool isOwn(int slot) const { return slot <= selfMax; }
};

struct HeroControllerState {
    // Kept from battle to battle.
    static constexpr double WalkInTime = 873, WalkInTime2 = 2953,
                            WalkOutTime = 2381; // milliseconds, for the views
    int protagonistHeroIdx = 5;
    static constexpr int enemyHeroIdx = 14;
    static constexpr int skillNum = 2; // skills of each side's leading hero
    static constexpr SlotRanges CardIndex{};
    std::function<std::optional<int>()> playerLevel; // set by the client; without it nobody gains extra anger
    bool skillAutoState = false;                     // the player's last choice for mySkillAuto

    // Set before a battle starts.
    int WalkType = BATTLE_APPEAR_TYPE::SideStaticSreen;
    std::array<SlotRange, 2> starIndex{CardIndex.self, CardIndex.enemy}; // which side acts first in a step
    bool mySkillAuto = false; // casts the leading hero's skills and own ultimates automatically

    // State of the battle.
    std::array<std::shared_ptr<BattleHero>, 19> HeroBase; // by slot
    std::vector<std::shared_ptr<BattleHero>> fallen;      // fighters that have left the field in this step
    // In the order in which the fighters were placed. Survivors are added again in each wave.
    std::vector<std::shared_ptr<BattleHero>> HeroBaseWithUltimateSkill;
    struct DeadAnger {
        int slot;
        double time; // milliseconds until the leading hero gains the anger
    };
    std::vector<DeadAnger> HeroDeadAnger;
    int friendNum = 0, enemyNum = 0, totalFriendNum = 0; // living own and enemy fighters, own fighters placed
    int extraPower = 0;                                  // extra anger of an own fighter's ordinary attack
    // Skills of each side's leading hero, 0 for none. Only the first two are used.
    std::array<int, 3> mySkillIds{}, enemySkillIds{};
    std::array<std::optional<BattleSkill>, skillNum> mySkillInfos, enemySkillInfos;
    // Cooldown that all skills of a side's leading hero share, in milliseconds.
    double myskillcool = 0, enemyskillcool = 0;
    int skiilNum = 0;                        // number of active freezes
    CardMap heroInfos;                       // the wave's cards
    CardMap myBattleCard;                    // own side as placed in the first wave, with the dead
    std::vector<CardMap> allEnemyBattleCard; // by wave
};
extern constinit thread_local HeroControllerState* currentHeroController;
inline constexpr struct {
    HeroControllerState& operator*() const { return *currentHeroController; }
    HeroControllerState* operator->() const { return currentHeroController; }
} HeroController; // the thread's current battlefield, see Battle.h

// Set-up and queries.
void HeroController_SetStarIndex(int order); // 1 own side first, 2 enemy side first
void HeroController_SetWalkType(int type);
void HeroController_AutoMySkill(bool on);
bool HeroController_GetAutoMySkill();
void HeroController_SetSkillAutoState(bool on);
bool HeroController_GetSkillAutoState();
void HeroController_Init();
void HeroController_Reset();
void HeroController_DataInit(CardMap cards, const std::array<int, 3>& ownSkills,
                             const std::array<int, 3>& enemySkills);
void HeroController_DataReset(CardMap cards);
BattleHero* HeroController_Get(int slot); // or a null pointer; valid until the next combat step at least
BattleHero* HeroController_GetProtagonistHero();
BattleHero* HeroController_GetEnemyHero();
std::pair<int, int> HeroController_GetOnBattleNum(); // living own and enemy fighters, ghosts included
int HeroController_GetDeadFriendNum();

// The phases of a battle.
void HeroController_Ready();  // everybody walks in
void HeroController_Combat(); // runs one combat step
void HeroController_Stop();
void HeroController_Exit(); // the survivors walk out
void HeroController_AddBarrierAnger(int battleType);
void HeroController_RemoveAll(); // called when the player leaves the scene

// Casting. `force` is true if the player has tapped the skill.
bool HeroController_AddMySkill(BattleHero* caster, int button, bool force); // true when the skill was cast
void HeroController_AddHeroSkill(int slot, bool force);
void HeroController_RefreshMySkills();

// Freezes the field for an ultimate; freezes can be nested. Fighters that cast a freezing skill go on,
// and so does the fighter on `exemptSlot`.
void HeroController_StopTimeWithOutPos(int exemptSlot, bool overlay = true);
void HeroController_StarTimeWithOutPos(); // ends one freeze

void HeroController_AddDeadAnger(int leaderSlot);
void HeroController_RemoveHero(int slot);

// Meant for other kinds of battles; so far only IsProtagonistHero is called.
void HeroController_SetProtagonistHero(int slot);
bool HeroController_IsProtagonistHero(int slot);
void HeroController_SetExtraPower(int anger);
int HeroController_GetExtraPower();
void HeroController_SetHeroFrameRate(double step); // of all fighters
void HeroController_SetLeftHeroDeadState();        // sets hp and anger of all living fighters to 0
// True if all fighters on the side of `slot` are ghosts, or if the side is empty.
bool HeroController_CheckSideHeroIsGhost(int slot);
