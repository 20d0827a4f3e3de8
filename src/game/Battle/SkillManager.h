// Picks the targets of a skill and computes the damage, both when the skill begins. All random numbers come
// from MATH_RANDOM. Never change the order in which the code searches slots, picks targets and uses random
// numbers: battles would end differently than on the game server.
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
    // The slot on which the caster seems to stand when targets are picked. Usually its own slot, but for a
    // charmed caster the opposite slot of the other side, so that it attacks its own side.
    int index;
    int realsrcIdx; // the caster's own slot
    int skillId;
};

// Picks the targets of a skill. Returns them in the order in which they were picked, with the damage for
// each.
HitTarget SkillManager_SelectTarget(const SkillUse& use);
// Returns what a skill does to the fighters on the given slots. Damage is negative, healing positive.
std::vector<TargetEntry> SkillManager_CalDamage(int casterSlot, const std::vector<int>& slots, int skillId);

// Computes the damage or healing of a skill for one target, as the sum of all its hits. The `damage` of the
// result is a whole number and never negative, whether the target loses or gains hp.
DamageResult SkillManager_DamageFormula(int casterSlot, int targetSlot, const SkillRow& skill);
// Decides at random whether the target dodges the hit, and whether the hit is critical. Returns an
// EAttackResultType_*.
int SkillManager_CheckHedgeAndFatal(const Card& caster, const Card& target, int skillType);
// Increases an attack value with the level of the skill: by `parameter` for each level, or if `parameter` is
// above 10000, by (parameter - 10000) percent for each level.
double SkillManager_GrowParam(double stat, int skillLevel, int parameter);
