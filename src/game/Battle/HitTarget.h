// What one use of a skill does to whom.
#pragma once
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include <optional>
#include <vector>

// An hp change as it is shown: below 0 damage, above 0 healing.
struct DamageResult {
    double damage = 0;
    int flag = EAttackResultType_None; // EAttackResultType_*
};

struct TargetEntry : DamageResult { // damage is the share of one hit
    int dstIdx = 0;                 // the target's slot
    bool addbuff = false;           // the skill's buffs have been rolled for this target
    double totalDamage = 0;         // what the target took from the skill so far
};

struct HitTarget {
    int srcIdx = 0;     // the slot that the skill acts from: a charmed caster's mirror slot
    int srcIdxReal = 0; // the caster's own slot
    std::optional<std::vector<TargetEntry>> dst; // nothing when a random pick had no candidate at all
    std::optional<int> rangePos;                 // the chosen group of slots, 1 to 13
    const SkillRow* skillCfg = nullptr;
};
