// Callbacks for ten skills that do more than the skill table can express. They run in every turn of the
// fighter, when the fighter dies, or at the first hit of the skill. None of them uses random numbers.
#pragma once
#include "game/Battle/BattleHero.h"

namespace Battle_Hero_SkillID {
enum Kind : int {
    Perseverance = 3000, // protects the fighter, once in a battle, when it has less than 35 percent of its hp
    CloneReborn = 3004,  // revives the fighter when it dies
    DeadBoom = 21202,    // damages all enemies when the fighter dies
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

// Sets the callbacks thinkFuncs and deadFunc of a new fighter if it has one of the first three skills above.
void BattleHeroAI_SetAI(BattleHero& hero);
using BattleSpecialFunc = void (*)(BattleHero& hero);
// Returns the callback for the first hit of a skill: it gives the caster a buff, or takes some of its hp.
// Null for all but the last seven skills above.
BattleSpecialFunc BattleHeroAI_CheckSpecialFunc(int skillId);
