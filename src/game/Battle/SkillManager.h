// Picks the targets of a skill and works out the damage, both when the skill begins. All random numbers come
// from MATH_RANDOM. Never change the order in which the code searches slots, tries fallbacks, picks targets
// and rolls chances: battles would end differently.
#pragma once
#include "game/Battle/HeroController.h"

namespace SKILL_TARGET { // values of the column Target in cfg_skill
enum Kind : int {
    RandFront1 = 101,
    RandMiddle1,
    RandBack1,
    RandMiddleBack1,
    EnemyRand1,
    EnemyRand2,
    EnemyRand3,
    EnemyRand4,
    EnemyHpLeast,
    RandLine = 201,
    EnemyAll,
    RandFrontRange,
    RandMiddleRange,
    RandBackRange,
    FrontRow,
    FrontMiddleRow,
    MiddleRow,
    BackRow,
    FriendHpLeast = 501,
    FriendHpLeast2,
    FriendHpLeast3,
    FriendHpLeast4,
    FriendRand1,
    FriendRand2,
    FriendRand3,
    FriendRand4,
    OneSelf,
    FriendAll = 601,
    Chain2 = 702,
    Chain3,
    Chain4
};
}

struct SkillUse {
    int index;      // slot from which the skill acts: for a charmed caster the mirror slot
    int realsrcIdx; // the caster's own slot
    int skillId;
};

// Returns the targets in the order in which they were picked, with the damage for each.
HitTarget SkillManager_SelectTarget(const SkillUse& use);
std::vector<TargetEntry> SkillManager_CalDamage(int casterSlot, const std::vector<int>& slots, int skillId);

// `damage` is a whole number of at least 0, `flag` an EAttackResultType_*.
DamageResult SkillManager_DamageFormula(int casterSlot, int targetSlot, const SkillRow& skill);
// Rolls whether the target dodges and whether the hit is critical. Returns an EAttackResultType_*.
int SkillManager_CheckHedgeAndFatal(const Card& caster, const Card& target, int skillType);
double SkillManager_GrowParam(double stat, int skillLevel, int parameter);
