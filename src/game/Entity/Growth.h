// The steps that improve a hero: level, stars, advance level and skills, with their costs and conditions.
// Used by the hero lists, the red dots of the home screen, the hero's screen and the local server. If a table
// row is missing, only the step that needs this row is impossible.
#pragma once
#include "game/Scp/Rows.h"
#include <cstdint>
#include <functional>
#include <optional>

int Growth_LevelCap(int teamLevel); // highest hero level for a player of level `teamLevel`
int Growth_LastLevel();             // highest level that any hero can reach

// Souls needed for the next star; no value at the highest star.
std::optional<int> Growth_StarSouls(int star);

int Growth_TopStage(const HeroRow& hero);

// Each advance level has five seals (slots 1 to 5). When all five are set, the hero can reach the next
// advance level. The functions here call the advance level `stage`.
struct HeroSeal {
    int material = 0, level = 0; // item that the seal costs, and the required hero level
};
// No value if `stage` is the hero's highest advance level.
std::optional<HeroSeal> Growth_Seal(const HeroRow& hero, int stage, int slot);

// Skill slots count from 1. Heroes have four of them, the leading hero has six.
int Growth_SkillSlots(const HeroRow& hero);
const SkillRow* Growth_Skill(const HeroRow& hero, int slot);      // null: there is no such slot
int Growth_SkillStage(int heroId, int slot);                      // advance level that unlocks the slot
std::int64_t Growth_SkillPrice(const SkillRow& skill, int level); // gold for the next level

enum class SkillStep { Locked, Ready, HeroTooLow, Finished };
SkillStep Growth_SkillStep(const SkillRow& skill, int level, int heroLevel);
