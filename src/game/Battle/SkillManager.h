// Who is struck by a skill, and how hard. Both are settled when the use of a skill begins, and all chance in
// them comes from MATH_RANDOM: every order here (of rows, fallbacks, picks and rolls) is part of the battle's
// contract.
#pragma once
#include "game/Battle/HeroController.h"

namespace SKILL_TARGET { // the skill table's column Target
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
    int index;      // the slot that the skill acts from: its caster's, or the mirror slot of a charmed one
    int realsrcIdx; // the caster's own slot
    int skillId;
};

// The targets, in the order in which they were picked, with what each is in for.
HitTarget SkillManager_SelectTarget(const SkillUse& use);
std::vector<TargetEntry> SkillManager_CalDamage(int casterSlot, const std::vector<int>& slots, int skillId);

// The amount is a whole number of at least 0, the flag an EAttackResultType_*.
DamageResult SkillManager_DamageFormula(int casterSlot, int targetSlot, const SkillRow& skill);
int SkillManager_CheckHedgeAndFatal(const Card& caster, const Card& target, int skillType); // draws the rolls
double SkillManager_GrowParam(double stat, int skillLevel, int parameter);
