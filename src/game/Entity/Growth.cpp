/*
 * Works out limits, prices and conditions for a hero's improvements from tables and settings, and
 * keeps no state of its own. Growth_Skill() supplies the row that the functions for price and
 * upgrade take by reference, so callers must rule out null first.
 */
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <string>

int Growth_LastLevel() { return GetConfig("Card_Max_Level", 60); }
int Growth_LastPlayerLevel() { return GetConfig("Player_Max_Level", 60); }
int Growth_LastStar() { return GetConfig("MaxStarLevel", 6); }
int Growth_LeadingHero() { return GetConfig("Leading_Card_Id", 1); }

int Growth_LevelCap(int playerLevel) {
    const CfgRow* row = GetEntry(cfg_upgrade, playerLevel);
    // A cap of 0 for an unknown player level lets no hero rise.
    return row ? std::min(row->getInt("MaxHeroLevel"), Growth_LastLevel()) : 0;
}

std::optional<int> Growth_StarSouls(int star) {
    // The price of a step stands in the row of the star it leads to: going from 2 to 3 stars reads
    // row 3.
    const CfgRow* next = star < Growth_LastStar() ? GetEntry(cfg_star, star + 1) : nullptr;
    return next ? std::optional(next->getInt("NeedSoulCount")) : std::nullopt;
}

int Growth_TopAdvanceLevel(const HeroRow& hero) {
    // HeroCrackId has one entry per advance level, starting with level 0, so five entries make 4
    // the default.
    return GetConfig("MaxAdvanceLevel", static_cast<int>(hero.HeroCrackId.size()) - 1);
}

std::optional<HeroSeal> Growth_Seal(const HeroRow& hero, int advanceLevel, int slot) {
    // A negative level or slot 0 wraps to a huge index here; the checks below reject both before
    // any list is accessed.
    const auto levelIndex = static_cast<std::size_t>(advanceLevel),
               sealIndex = static_cast<std::size_t>(slot - 1);
    if (advanceLevel < 0 || advanceLevel >= Growth_TopAdvanceLevel(hero) ||
        levelIndex >= hero.HeroCrackId.size() || slot < 1)
        return std::nullopt;
    const auto* row = findRow<HeroCrackRow>(hero.HeroCrackId[levelIndex]);
    if (!row || sealIndex >= row->MaterialDemand.size() || sealIndex >= row->LevelDemand.size())
        return std::nullopt;
    return HeroSeal{row->MaterialDemand[sealIndex], row->LevelDemand[sealIndex]};
}

int Growth_SkillSlots(const HeroRow& hero) {
    constexpr int maxSlots = 6;
    // The first skill in the list is the basic attack, which has no slot.
    return std::clamp(static_cast<int>(hero.SkillGiftId.size()) - 1, 0, maxSlots);
}

const SkillRow* Growth_Skill(const HeroRow& hero, int slot) {
    const bool slotExists = slot >= 1 && slot <= Growth_SkillSlots(hero);
    // The slot serves directly as the index, because entry 0 is the basic attack.
    return slotExists ? findRow<SkillRow>(hero.SkillGiftId[slot]) : nullptr;
}

int Growth_SkillAdvanceLevel(int heroId, int slot) {
    constexpr int neverUnlocked = 1000;
    const bool isLeadingHero = heroId == Growth_LeadingHero();
    // Slot 3 reads "Skill3_Unlock", or "Leader_Skill3_Unlock" for the leading hero.
    return GetConfig((isLeadingHero ? "Leader_Skill" : "Skill") + std::to_string(slot) + "_Unlock",
                     neverUnlocked);
}

std::int64_t Growth_SkillPrice(const SkillRow& skill, int level) {
    // The price factor rises by 1 every 15 levels, for the first time at level 8.
    constexpr int levelsPerStep = 15;
    // With ReqMoney 100, level 7 costs 700 (factor 1), level 8 costs 1600 (factor 2) and level 23
    // costs 6900 (factor 3). Widening the first operand keeps the whole product in 64 bits.
    return std::int64_t{skill.ReqMoney} * level * (1 + (level + levelsPerStep / 2) / levelsPerStep);
}

SkillUpgrade Growth_SkillUpgrade(const SkillRow& skill, int level, int heroLevel) {
    if (level <= 0) return SkillUpgrade::Locked;
    // The skill must stay LevelMax levels behind the hero: with LevelMax 5 and a hero of level 30,
    // level 24 can still be raised, level 25 cannot.
    if (level < heroLevel - skill.LevelMax) return SkillUpgrade::Ready;
    // Below the last hero level, a higher hero level can make the skill ready again; at the last
    // one, nothing more can.
    return heroLevel >= Growth_LastLevel() ? SkillUpgrade::Finished : SkillUpgrade::HeroTooLow;
}
