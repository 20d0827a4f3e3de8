// How a hero grows: what each step takes, and whether he is ready for it. Hero lists, the hub's dot, his own screen and the
// local server all ask here. What a table lacks can't be done, and costs nobody more than that step.
#pragma once
#include "game/Scp/Rows.h"
#include <cstdint>
#include <functional>
#include <optional>

int Growth_LevelCap(int teamLevel); // of heroes
int Growth_LastLevel();             // that a hero can have at all

// Souls for the next star; nothing at the top.
std::optional<int> Growth_StarSouls(int star);

int Growth_TopStage(const HeroRow& hero);

// A stage has five seals, slots 1 to 5; when all of them are set, the next stage is open.
struct HeroSeal {
    int material = 0, level = 0; // one of it, and the level that the hero must have
};
std::optional<HeroSeal> Growth_Seal(const HeroRow& hero, int stage, int slot); // nothing at the top stage

// Skill slots count from 1: four, the leading hero has six.
int Growth_SkillSlots(const HeroRow& hero);
const SkillRow* Growth_Skill(const HeroRow& hero, int slot);      // null: there is no such slot
int Growth_SkillStage(int heroId, int slot);                      // the stage that opens it
std::int64_t Growth_SkillPrice(const SkillRow& skill, int level); // of the next level, in gold

enum class SkillStep { Locked, Ready, HeroTooLow, Finished };
SkillStep Growth_SkillStep(const SkillRow& skill, int level, int heroLevel);
