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
    // The slot on which the caster seems to stand when targets are picked. Usually its own slot, but for a
    // charmed caster the opposite slot of the other side, so that it attacks its own side.
    int srcIdx = 0;
    int srcIdxReal = 0; // the caster's own slot
    // The targets. If there are none: no value if the skill picks fighters at random, else an empty list.
    std::optional<std::vector<TargetEntry>> dst;
    std::optional<int> rangePos; // for skills that hit an area: its number in RangeGroups (SkillManager.cpp)
    const SkillRow* skillCfg = nullptr;
};
