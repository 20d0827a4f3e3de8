// The targets of one use of a skill, and what it does to each.
#pragma once
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include <optional>
#include <vector>

// A change of hp for the display: damage is negative, healing positive.
struct DamageResult {
    double damage = 0;
    int flag = EAttackResultType_None; // EAttackResultType_*
};

struct TargetEntry : DamageResult { // `damage` is that of a single hit
    int dstIdx = 0;                 // the target's slot
    bool addbuff = false;           // the skill's buffs have been rolled for this target
    double totalDamage = 0;         // hp change by all hits of the skill so far
};

struct HitTarget {
    int srcIdx = 0;     // slot from which the skill acts: for a charmed caster the mirror slot
    int srcIdxReal = 0; // the caster's own slot
    std::optional<std::vector<TargetEntry>> dst; // no value if a random pick had no candidates
    std::optional<int> rangePos;                 // the chosen group of slots, 1 to 13
    const SkillRow* skillCfg = nullptr;
};
