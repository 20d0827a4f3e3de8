#include "game/Battle/BattleHeroAI.h"
#include "game/Battle/BuffPart.h"
#include <algorithm>
#include <utility>

namespace {
using namespace Battle_Hero_SkillID;

void BattleHeroAI_ReplaceSkill(BattleHero& hero, int skillId) {
    auto skill = BattleHero_CreateSkill(hero.GetAccelerate(), skillId);
    if (!skill) return;
    skill->replaceable = false;
    hero.AddSkill2Queue(*skill);
}

bool BattleHeroAI_Perseverance(BattleHero& hero, std::size_t index) {
    if (hero.getHpPercent() >= 0.35) return false;
    BattleHeroAI_ReplaceSkill(hero, Perseverance);
    hero.thinkFuncs.erase(hero.thinkFuncs.begin() + static_cast<std::ptrdiff_t>(index));
    return true;
}

template <int skillId>
void castLastSkill(BattleHero& hero) {
    hero.SkillOver();
    BattleHeroAI_ReplaceSkill(hero, skillId);
}

void explode(BattleHero& hero) {
    castLastSkill<DeadBoom>(hero);
    // If the deadly hit also stunned the fighter, it has cancelled all hits of a skill that had not begun yet.
    // Such a skill never ends, and the fighter would stay on the field until the time is up: replaces it.
    // CloneReborn keeps the old rule: heroes with it fight in the arena, where each fight must end as on the
    // game server.
    if (hero.curSkill && !hero.curSkill->isStart && hero.curSkill->curCountAttack <= 0 && hero.skillQueue)
        hero.curSkill = std::exchange(hero.skillQueue, std::nullopt);
}

template <int skillId, int buffId>
void addOwnBuff(BattleHero& hero) {
    hero.card->buffPart()->add(buffId, hero.card, findRow<SkillRow>(skillId));
}

void BattleHeroAI_Doping(BattleHero& hero) {
    hero.AddHp({-(hero.getMaxHp() * 0.2), EAttackResultType_Damage}, true, true);
}

struct FirstHitHook {
    int skillId;
    BattleSpecialFunc func;
};
constexpr FirstHitHook firstHitHooks[] = {
    {ChaosEdge, addOwnBuff<ChaosEdge, 11250>},         {Doping, BattleHeroAI_Doping},
    {ShadowStorm, addOwnBuff<ShadowStorm, 11220>},     {VirusBite, addOwnBuff<VirusBite, 11180>},
    {DeadSacrifice, addOwnBuff<DeadSacrifice, 11290>}, {DemonHunting, addOwnBuff<DemonHunting, 11400>},
    {IceAndFire, addOwnBuff<IceAndFire, 10020>}};
} // namespace

void BattleHeroAI_SetAI(BattleHero& hero) {
    hero.card->setSkillLevel();
    for (int id : hero.heroEntry->SkillGiftId) {
        if (!hero.card->isMonsterCard() && hero.card->getSkillLevel4Id(id) <= 0) continue;
        if (id == Perseverance) hero.thinkFuncs.push_back({1, BattleHeroAI_Perseverance});
        if (id == CloneReborn) hero.deadFunc = castLastSkill<CloneReborn>;
        if (id == DeadBoom) hero.deadFunc = explode;
    }
}

BattleSpecialFunc BattleHeroAI_CheckSpecialFunc(int skillId) {
    const auto found = std::ranges::find(firstHitHooks, skillId, &FirstHitHook::skillId);
    return found == std::end(firstHitHooks) ? nullptr : found->func;
}
