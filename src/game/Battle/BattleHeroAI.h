// Extra rules of ten skills, which the skill table cannot express. A think hook queues the skill before the
// next one of the cycle, a death hook lets a dying fighter cast it, and a first-hit hook runs once in each
// use. None of them draws random numbers.
#pragma once
#include "game/Battle/BattleHero.h"

namespace Battle_Hero_SkillID {
enum Kind : int {
    Perseverance = 3000, // cast next when hp fall below 35 percent, once in a battle
    CloneReborn = 3004,  // this and DeadBoom are cast by a dying fighter
    DeadBoom = 21202,
    // The others act at their first hit: they put a buff on the caster, except for Doping, which costs
    // the caster a fifth of its maximum hp.
    ChaosEdge = 1022,
    Doping = 1050,
    ShadowStorm = 1053,
    VirusBite = 1077,
    DeadSacrifice = 2025,
    DemonHunting = 2030,
    IceAndFire = 2022
};
}

void BattleHeroAI_SetAI(BattleHero& hero); // gives a new fighter the hooks of its skills
using BattleSpecialFunc = void (*)(BattleHero& hero);
BattleSpecialFunc BattleHeroAI_CheckSpecialFunc(int skillId); // the first-hit hook, or a null pointer
