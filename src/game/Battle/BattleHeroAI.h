// Extra rules of ten skills, which the skill table cannot express. Each rule is a callback: it runs in every
// turn of the fighter, when the fighter dies, or at the first hit of the skill. None of these callbacks uses
// random numbers.
#pragma once
#include "game/Battle/BattleHero.h"

namespace Battle_Hero_SkillID {
enum Kind : int {
    Perseverance = 3000, // cast once in a battle, when the fighter has less than 35 percent of its hp
    CloneReborn = 3004,  // cast by the fighter when it dies
    DeadBoom = 21202,    // cast by the fighter when it dies
    // These seven skills have an extra effect at their first hit: the caster gets a buff, or for Doping loses
    // a fifth of its maximum hp.
    ChaosEdge = 1022,
    Doping = 1050,
    ShadowStorm = 1053,
    VirusBite = 1077,
    DeadSacrifice = 2025,
    DemonHunting = 2030,
    IceAndFire = 2022
};
}

// Sets the callbacks of a new fighter (thinkFuncs and deadFunc) if its skills have such extra rules.
void BattleHeroAI_SetAI(BattleHero& hero);
using BattleSpecialFunc = void (*)(BattleHero& hero);
// Returns the callback for the first hit of a skill. Null if the skill has no extra rule for it.
BattleSpecialFunc BattleHeroAI_CheckSpecialFunc(int skillId);
