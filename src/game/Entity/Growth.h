// Costs and conditions for improving a hero: his level, stars, advance level (his rank) and skills. The
// client and the local server (src/server) both use them. If a table row is missing, only the improvement
// that needs this row is impossible.
#pragma once
#include "game/Scp/Rows.h"
#include <array>
#include <cstdint>
#include <functional>
#include <optional>

int Growth_LevelCap(int playerLevel); // highest hero level for a player of level `playerLevel`
int Growth_LastLevel();               // highest level that any hero can reach
int Growth_LastStar();
int Growth_LastPlayerLevel();
int Growth_LeadingHero(); // id of the leading hero, who stands for the player

// The ids of the items that contain experience for heroes.
inline constexpr std::array Growth_Books = {2004, 2005, 2006, 2007};

// Returns how many soul crystals (items that the player collects for each hero) a hero with `star` stars
// needs for the next one. No value at the highest star.
std::optional<int> Growth_StarSouls(int star);

int Growth_TopAdvanceLevel(const HeroRow& hero); // highest advance level (rank) that the hero can reach

// A hero can rise to the next advance level (rank) when the five seals of his current one are set. Each seal
// costs an item and requires a hero level.
struct HeroSeal {
    int material = 0, // id of the item that the seal costs
        level = 0;    // hero level that it requires
};
// Returns the costs of one of the five seals that a hero needs to rise above `advanceLevel`. `slot`: number
// of the seal, 1 to 5. No value if `advanceLevel` is his highest one.
std::optional<HeroSeal> Growth_Seal(const HeroRow& hero, int advanceLevel, int slot);

// Returns the number of the hero's skill slots: six for the leading hero, who stands for the player, four for
// all others. Skill slots count from 1.
int Growth_SkillSlots(const HeroRow& hero);
const SkillRow* Growth_Skill(const HeroRow& hero, int slot); // null: there is no such slot
int Growth_SkillAdvanceLevel(int heroId, int slot); // advance level (rank) that unlocks the skill slot
std::int64_t Growth_SkillPrice(const SkillRow& skill, int level); // gold for the next level

// Can a skill of this level be raised to the next level now, and if not, why?
enum class SkillUpgrade { Locked, Ready, HeroTooLow, Finished };
SkillUpgrade Growth_SkillUpgrade(const SkillRow& skill, int level, int heroLevel);
