// The targets of a skill that is being cast, and what the skill does to each of them.
#pragma once
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include <optional>
#include <vector>

// What a skill does to the hp of one target.
struct DamageResult {
    double damage = 0;                 // negative for damage, positive for healing
    int flag = EAttackResultType_None; // tells whether the hit was critical, or the target dodged it
};

// One target of a skill. The inherited `damage` is that of a single hit, not of the whole skill.
struct TargetEntry : DamageResult {
    int dstIdx = 0;         // the target's slot
    bool addbuff = false;   // true: it is already decided whether the target gets the skill's buffs
    double totalDamage = 0; // hp change by all hits of the skill so far
};

struct HitTarget {
    // The slot from which the skill picks its targets. Usually the caster's own slot, but a charmed caster
    // acts as if it stood on the opposite slot of the other side.
    int srcIdx = 0;
    int srcIdxReal = 0;                          // the caster's own slot
    std::optional<std::vector<TargetEntry>> dst; // no value if a skill with random targets found none
    std::optional<int> rangePos; // for skills that hit an area: its number in RangeGroups (SkillManager.cpp)
    const SkillRow* skillCfg = nullptr;
};
