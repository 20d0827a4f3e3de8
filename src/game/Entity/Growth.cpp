#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <string>

int Growth_LastLevel() { return GetConfig("Card_Max_Level", 60); }

int Growth_LevelCap(int teamLevel) {
    const CfgRow* team = GetEntry(cfg_upgrade, teamLevel);
    return team ? std::min(team->getInt("MaxHeroLevel"), Growth_LastLevel()) : 0;
}

std::optional<int> Growth_StarSouls(int star) {
    const CfgRow* next = star < GetConfig("MaxStarLevel", 6) ? GetEntry(cfg_star, star + 1) : nullptr;
    return next ? std::optional(next->getInt("NeedSoulCount")) : std::nullopt;
}

int Growth_TopStage(const HeroRow& hero) {
    return GetConfig("MaxAdvanceLevel", static_cast<int>(hero.HeroCrackId.size()) - 1);
}

std::optional<HeroSeal> Growth_Seal(const HeroRow& hero, int stage, int slot) {
    const auto at = static_cast<std::size_t>(stage), place = static_cast<std::size_t>(slot - 1);
    if (stage < 0 || stage >= Growth_TopStage(hero) || at >= hero.HeroCrackId.size() || slot < 1)
        return std::nullopt;
    const auto* row = findRow<HeroCrackRow>(hero.HeroCrackId[at]);
    if (!row || place >= row->MaterialDemand.size() || place >= row->LevelDemand.size()) return std::nullopt;
    return HeroSeal{row->MaterialDemand[place], row->LevelDemand[place]};
}

int Growth_SkillSlots(const HeroRow& hero) { // the first skill is the plain attack
    constexpr int most = 6;
    return std::clamp(static_cast<int>(hero.SkillGiftId.size()) - 1, 0, most);
}

const SkillRow* Growth_Skill(const HeroRow& hero, int slot) {
    const bool has = slot >= 1 && slot <= Growth_SkillSlots(hero);
    return has ? findRow<SkillRow>(hero.SkillGiftId[slot]) : nullptr;
}

int Growth_SkillStage(int heroId, int slot) {
    constexpr int never = 1000;
    const bool leads = heroId == GetConfig("Leading_Card_Id", 1);
    return GetConfig((leads ? "Leader_Skill" : "Skill") + std::to_string(slot) + "_Unlock", never);
}

std::int64_t Growth_SkillPrice(const SkillRow& skill, int level) {
    constexpr int steeper = 15; // every so many levels, rounded to the nearest
    return std::int64_t{skill.ReqMoney} * level * (1 + (level + steeper / 2) / steeper);
}

SkillStep Growth_SkillStep(const SkillRow& skill, int level, int heroLevel) {
    if (level <= 0) return SkillStep::Locked;
    if (level < heroLevel - skill.LevelMax) return SkillStep::Ready;
    return heroLevel >= Growth_LastLevel() ? SkillStep::Finished : SkillStep::HeroTooLow;
}
