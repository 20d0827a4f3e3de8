// Ten skills carry a rule that the skill table cannot express, bound to their ids: a think hook puts the
// skill in front of the cycle, a death hook lets a dying fighter cast it, a first-hit hook runs once in each
// use. None of them draws a number.
#pragma once
#include "game/Battle/BattleHero.h"

namespace Battle_Hero_SkillID {
enum Kind : int {
    Perseverance = 3000, // below 35 percent hp it comes next, once in a battle
    CloneReborn = 3004,  // both instead of dying at once
    DeadBoom = 21202,
    ChaosEdge =
        1022, // the rest at their first hit: buffs on the caster, for Doping a fifth of its maximum hp
    Doping = 1050,
    ShadowStorm = 1053,
    VirusBite = 1077,
    DeadSacrifice = 2025,
    DemonHunting = 2030,
    IceAndFire = 2022
};
}

void BattleHeroAI_SetAI(BattleHero& hero); // gives a new fighter the hooks of the skills that it has
using BattleSpecialFunc = void (*)(BattleHero& hero);
BattleSpecialFunc BattleHeroAI_CheckSpecialFunc(int skillId); // the first-hit hook, or a null pointer
