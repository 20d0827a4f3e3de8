#include "game/Battle/SkillManager.h"
#include "game/Battle/BattleLog.h"
#include "game/Battle/BattleLogic.h"
#include <algorithm>
#include <cmath>

namespace {
using namespace SKILL_TARGET;
using Slots = std::vector<int>;
constexpr auto CardIndex = HeroControllerState::CardIndex;
constexpr SlotRange noRange{1, 0};

// The three lines of a side. Each one runs from the front row (positions 1 to 3) to the back row (7 to 9).
const Slots lines[] = {{1, 4, 7}, {2, 5, 8}, {3, 6, 9}};
// The areas of a side that a skill can hit at once, as lists of positions. Other code refers to an area by
// its number, which counts from 1. Area 9 is not used.
const Slots RangeGroups[] = {
    {1, 2}, {2, 3}, {1, 2, 4, 5}, {2, 3, 5, 6},       {4, 5, 7, 8},       {5, 6, 8, 9}, {7, 8},
    {8, 9}, {},     {1, 2, 3},    {1, 2, 3, 4, 5, 6}, {4, 5, 6, 7, 8, 9}, {7, 8, 9}};
static_assert(std::size(RangeGroups) == 13);

enum class Pick { Random, Least, Line, Group, All, Self };
struct Rule {
    int code;
    Pick pick;
    bool ownSide; // true: the targets are on the caster's side, false: on the other side
    bool allowsInvisible;
    int count;
    // Ranges that are searched one after another, until one has a valid target. They contain positions on the
    // side (Pick::Random) or numbers of areas in RangeGroups, from 1 (Pick::Group).
    SlotRange searchOrder[3];
};
constexpr SlotRange front = CardIndex.frontRow, middle = CardIndex.middleRow, back = CardIndex.backRow,
                    wholeSide = CardIndex.allRow;
constexpr Rule rules[] = {
    {RandFront1, Pick::Random, false, false, 1, {front, middle, back}},
    {RandMiddle1, Pick::Random, false, false, 1, {middle, front, back}},
    {RandBack1, Pick::Random, false, false, 1, {back, middle, front}},
    {RandMiddleBack1, Pick::Random, false, false, 1, {CardIndex.middleBackRow, front, noRange}},
    {EnemyRand1, Pick::Random, false, false, 1, {wholeSide, noRange, noRange}},
    {EnemyRand2, Pick::Random, false, false, 2, {wholeSide, noRange, noRange}},
    {EnemyRand3, Pick::Random, false, false, 3, {wholeSide, noRange, noRange}},
    {EnemyRand4, Pick::Random, false, false, 4, {wholeSide, noRange, noRange}},
    {EnemyHpLeast, Pick::Least, false, false, 1, {wholeSide, noRange, noRange}},
    {RandLine, Pick::Line, false, true, 1, {wholeSide, noRange, noRange}},
    {EnemyAll, Pick::All, false, true, 9, {wholeSide, noRange, noRange}},
    {RandFrontRange, Pick::Group, false, true, 1, {{1, 2}, {3, 6}, {7, 8}}},
    {RandMiddleRange, Pick::Group, false, true, 1, {{3, 6}, {1, 2}, {7, 8}}},
    {RandBackRange, Pick::Group, false, true, 1, {{7, 8}, {3, 6}, {1, 2}}},
    {FrontRow, Pick::Group, false, true, 1, {{10, 10}, {11, 12}, {13, 13}}},
    {FrontMiddleRow, Pick::Group, false, true, 1, {{11, 11}, {13, 13}, noRange}},
    {MiddleRow, Pick::Group, false, true, 1, {{11, 12}, noRange, noRange}},
    {BackRow, Pick::Group, false, true, 1, {{13, 13}, {11, 12}, {10, 10}}},
    {FriendHpLeast, Pick::Least, true, true, 1, {wholeSide, noRange, noRange}},
    {FriendHpLeast2, Pick::Least, true, true, 2, {wholeSide, noRange, noRange}},
    {FriendHpLeast3, Pick::Least, true, true, 3, {wholeSide, noRange, noRange}},
    {FriendHpLeast4, Pick::Least, true, true, 4, {wholeSide, noRange, noRange}},
    {FriendRand1, Pick::Random, true, true, 1, {wholeSide, noRange, noRange}},
    {FriendRand2, Pick::Random, true, true, 2, {wholeSide, noRange, noRange}},
    {FriendRand3, Pick::Random, true, true, 3, {wholeSide, noRange, noRange}},
    {FriendRand4, Pick::Random, true, true, 4, {wholeSide, noRange, noRange}},
    {OneSelf, Pick::Self, true, true, 1, {noRange, noRange, noRange}},
    {FriendAll, Pick::All, true, true, 9, {wholeSide, noRange, noRange}},
    {Chain2, Pick::Random, false, false, 2, {wholeSide, noRange, noRange}},
    {Chain3, Pick::Random, false, false, 3, {wholeSide, noRange, noRange}},
    {Chain4, Pick::Random, false, false, 4, {wholeSide, noRange, noRange}},
};

// Finds the fighters on one side of the field whom a skill can target.
struct Search {
    const SkillUse& use;
    const Rule& rule;
    int offset; // slot = position (1 to 9) + offset; 0 for slots 1 to 9, 9 for slots 10 to 18

    Search(const SkillUse& skillUse, const Rule& targetRule)
        : use(skillUse), rule(targetRule),
          offset(CardIndex.isOwn(use.index) == rule.ownSide ? 0 : CardIndex.selfMax) {}

    bool isValid(int slot) const {
        if (use.index != use.realsrcIdx && slot == use.realsrcIdx)
            return false; // the two differ only for a charmed caster, which never strikes itself
        const BattleHero* hero = HeroController_Get(slot);
        return hero && (rule.allowsInvisible || hero->getChoose()) && hero->getCurHp() > 0;
    }
    Slots validSlots(const Slots& positions) const {
        Slots slots;
        for (int position : positions)
            if (isValid(position + offset)) slots.push_back(position + offset);
        return slots;
    }
    Slots validSlots(SlotRange row) const {
        Slots slots;
        for (int slot = row.Begin + offset; slot <= row.End + offset; ++slot)
            if (isValid(slot)) slots.push_back(slot);
        return slots;
    }
};

// Returns a random index from 1 to n that is not in `picks`. Draws again if the index is taken. Don't do it
// in another way: all later random numbers of the battle would change.
int SkillManager_RandomPos(const Slots& picks, int n) {
    const auto taken = [&](int index) { return std::ranges::find(picks, index) != picks.end(); };
    while (BattleLogic->mainState != BATTLE_PROGRESS_STATE::AllOver) {
        const int index = MATH_RANDOM(1, n);
        if (!taken(index)) return index;
    }
    // Reached only if a replay has no random numbers left. The battle is over then, but the caller needs an
    // index: returns the first free one.
    int firstFree = 1;
    while (taken(firstFree)) ++firstFree;
    return firstFree;
}

std::optional<Slots> SkillManager_RandomTargetWithCount(const Search& search) {
    Slots candidates;
    for (const SlotRange row : search.rule.searchOrder)
        if (candidates.empty()) candidates = search.validSlots(row);
    if (candidates.empty()) return std::nullopt;
    const int n = static_cast<int>(candidates.size());
    Slots picks, targets;
    for (int i = 0; i < std::min(search.rule.count, n); ++i) {
        const int index = SkillManager_RandomPos(picks, n);
        picks.push_back(index);
        if (index >= 1 && index <= n) // a random number saved in a replay record can be out of range
            targets.push_back(candidates[index - 1]);
    }
    return targets;
}

// Returns a random index for a list with `count` elements. Uses a random number even if the list is empty:
// otherwise all later random numbers of the battle would change.
std::size_t randomIndex(std::size_t count) {
    return static_cast<std::size_t>(MATH_RANDOM(1, static_cast<int>(count)) - 1);
}

Slots lineTargets(const Search& search) {
    std::vector<Slots> found;
    for (const Slots& line : lines)
        if (Slots slots = search.validSlots(line); !slots.empty()) found.push_back(std::move(slots));
    const std::size_t chosen = randomIndex(found.size());
    return chosen < found.size() ? found[chosen] : Slots{};
}

Slots SkillManager_RandomRangeSkillByRange(const Search& search, std::optional<int>& rangePos) {
    for (const SlotRange groups : search.rule.searchOrder) {
        std::vector<std::pair<int, Slots>> found;
        for (int group = groups.Begin; group <= groups.End; ++group)
            if (Slots slots = search.validSlots(RangeGroups[group - 1]); !slots.empty())
                found.emplace_back(group, std::move(slots));
        if (found.empty()) continue;
        const std::size_t chosen = randomIndex(found.size());
        if (chosen >= found.size()) return {};
        rangePos = found[chosen].first;
        return found[chosen].second;
    }
    return {};
}

// Returns the slots of the weakest fighters, weakest first, at most `search.rule.count`. As on the game
// server, slots 1 to 9 are compared by the percentage of hp that is left, slots 10 to 18 by the hp.
Slots SkillManager_GetHpLeastSort(const Search& search) {
    Slots slots = search.validSlots(wholeSide);
    std::ranges::stable_sort(slots, {}, [](int slot) {
        const BattleHero& hero = *HeroController_Get(slot);
        return CardIndex.isOwn(slot) ? hero.getHpPercent() : double(hero.getCurHp());
    });
    if (static_cast<int>(slots.size()) > search.rule.count)
        slots.resize(static_cast<std::size_t>(search.rule.count));
    return slots;
}

constexpr double ATTACK_PRESENT_PROB = 0.85, ATTACK_FATAL_PROB = 0.15, CURE_FATAL_PROB = 0.15;
constexpr double ATTACK_FATAL_COEFFICIENT = 2; // damage factor of a critical hit

double roll() { return MATH_RANDOM(1, 10000) * 0.01; }
} // namespace

HitTarget SkillManager_SelectTarget(const SkillUse& use) {
    HitTarget target;
    target.srcIdx = use.index;
    const auto* skill = findRow<SkillRow>(use.skillId);
    const int code = skill ? skill->Target : 0;
    const auto rule = std::ranges::find(rules, code, &Rule::code);
    if (rule == std::end(rules)) {
        BattleLog_Once(LogLevel_Info, "error in SkillManager_SelectTarget(args), skillTarget is {}", code);
        return target;
    }
    const Search search(use, *rule);
    std::optional<Slots> slots;
    switch (rule->pick) {
    case Pick::Random:
        slots = SkillManager_RandomTargetWithCount(search);
        break;
    case Pick::Least:
        slots = SkillManager_GetHpLeastSort(search);
        break;
    case Pick::Line:
        slots = lineTargets(search);
        break;
    case Pick::Group:
        slots = SkillManager_RandomRangeSkillByRange(search, target.rangePos);
        break;
    case Pick::All:
        slots = search.validSlots(wholeSide);
        break;
    case Pick::Self:
        slots = Slots{use.realsrcIdx};
        break;
    }
    if (slots) target.dst = SkillManager_CalDamage(use.realsrcIdx, *slots, use.skillId);
    return target;
}

std::vector<TargetEntry> SkillManager_CalDamage(int casterSlot, const std::vector<int>& slots, int skillId) {
    std::vector<TargetEntry> targets;
    const auto* skill = findRow<SkillRow>(skillId);
    if (!skill) return targets;
    targets.reserve(slots.size());
    for (int slot : slots) {
        const DamageResult result = SkillManager_DamageFormula(casterSlot, slot, *skill);
        TargetEntry target;
        target.dstIdx = slot;
        target.damage = skill->Type == SKILL_TYPE::Cure ? result.damage : -result.damage;
        target.flag = result.flag;
        targets.push_back(target);
    }
    return targets;
}

DamageResult SkillManager_DamageFormula(int casterSlot, int targetSlot, const SkillRow& skill) {
    if (skill.Type == SKILL_TYPE::Buff || skill.Type == SKILL_TYPE::Relive ||
        skill.Type == SKILL_TYPE::Passive)
        return {0, EAttackResultType_None};
    const BattleHero* casterHero = HeroController_Get(casterSlot);
    const BattleHero* targetHero = HeroController_Get(targetSlot);
    if (!casterHero || !targetHero) return {0, EAttackResultType_None};
    Card& caster = *casterHero->card;
    const Card& target = *targetHero->card;
    caster.setSkillLevel();
    const int skillLevel = caster.getSkillLevel4Id(skill.Id);
    const int flag = SkillManager_CheckHedgeAndFatal(caster, target, skill.Type);
    if (flag == EAttackResultType_Hedge) return {0, flag};

    double attack = caster.getInt(Card_Attack), superAttack = caster.getInt(Card_SuperAttack);
    const int params[] = {skill.Param1, skill.Param2, skill.Param3, skill.Param4};
    for (std::size_t k = 0; k < skill.ParamEffect.size() && k < std::size(params); ++k) {
        const int affectedStat = skill.ParamEffect[k];
        if (affectedStat == 1)
            attack = SkillManager_GrowParam(attack, skillLevel, params[k]);
        else if (affectedStat == 2)
            superAttack = SkillManager_GrowParam(superAttack, skillLevel, params[k]);
        else if (affectedStat != 0)
            BattleLog_Once(LogLevel_Info, "skillConfig.paramEffect is undefined, k, v is {} {}", k + 1,
                           affectedStat);
    }
    const double defence = skill.Type == SKILL_TYPE::Physical ? target.getInt(Card_Defend)
                           : skill.Type == SKILL_TYPE::Magic  ? target.getInt(Card_SuperDefend)
                                                              : 0;
    // Keep the grouping of these operations. Any other one rounds differently, and battles would end
    // differently than on the game server.
    double amount =
        std::floor((attack * skill.AttackK * 0.01 + superAttack * skill.SuperAttackK * 0.01 - defence) *
                   (skill.Damage * 0.01));
    amount = std::max<double>(amount, skill.CountAttack);
    if (flag == EAttackResultType_Fatal) amount *= ATTACK_FATAL_COEFFICIENT;
    amount = std::max<double>(amount, caster.getInt(Card_Level));
    return {amount, flag};
}

int SkillManager_CheckHedgeAndFatal(const Card& caster, const Card& target, int skillType) {
    if (skillType == SKILL_TYPE::Cure)
        return roll() <= CURE_FATAL_PROB * 100 ? EAttackResultType_Fatal : EAttackResultType_Damage;
    const double present = std::max(1, caster.getInt(Card_Present)),
                 hedge = std::max(1, target.getInt(Card_Hedge));
    // Calls roll() even if the chance is above 100 percent and the result doesn't matter: otherwise all later
    // random numbers of the battle would change.
    const double hitRoll = roll();
    const double hitChance = present / hedge * (ATTACK_PRESENT_PROB * 100);
    if (hitChance < 100 && hitRoll >= hitChance) return EAttackResultType_Hedge;
    const double fatalRoll = roll();
    // If the target's toughness is 0, the division gives infinity, and the hit is always critical. If the
    // caster's critical rating is 0, too, it gives NaN, and the hit is never critical.
    const double fatalChance =
        double(caster.getInt(Card_Fatal)) / target.getInt(Card_Tough) * (ATTACK_FATAL_PROB * 100);
    return fatalChance >= 100 || fatalRoll < fatalChance ? EAttackResultType_Fatal : EAttackResultType_Damage;
}

double SkillManager_GrowParam(double stat, int skillLevel, int parameter) {
    if (parameter > 10000) return stat + stat * ((parameter - 10000) / 100.0) * skillLevel;
    return stat + double(parameter) * skillLevel;
}
