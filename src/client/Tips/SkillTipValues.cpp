#include "client/Tips/SkillTipValues.h"
#include "core/Log.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"
#include "ui/StringEffect.h"
#include <cmath>

namespace {
struct Amount {
    double value = 0;
    bool percent = false;
};
constexpr double shareUnit = 10000; // the tables give shares in ten-thousandths

// Returns the value of one of the hero's attributes. `number` is the attribute's number in the design tables,
// 1 to 10. Returns 0 if there is no such attribute.
double SkillTip_GetCardCerternAttrVal(const Card& card, int number) {
    static constexpr int attrs[] = {Card_MaxHP_B,       Card_Attack_B,  Card_SuperAttack_B, Card_Defend_B,
                                    Card_SuperDefend_B, Card_Present_B, Card_Hedge_B,       Card_Fatal_B,
                                    Card_Tough_B,       Card_Cure_B};
    return number >= 1 && number <= std::ssize(attrs) ? card.getInt(attrs[number - 1]) : 0;
}

// The texts about a buff show only its first effect.
const EffectRow* firstEffectOf(int buffId) {
    const auto* buff = findRow<BuffRow>(buffId);
    const auto* effect =
        buff && !buff->EffectList.empty() ? findRow<EffectRow>(buff->EffectList[0]) : nullptr;
    if (!effect) Log_PrintError("There is no effect of the buff", buffId);
    return effect;
}

// Returns the number that a skill's description shows for a buff: Param3 of its effect, plus Param5 per level.
// Param1 is 0 for a plain number and 1 for a percentage.
Amount SkillTip_CalcBufferValue(const Card& card, int buffId, int skillLevel) {
    const EffectRow* effect = firstEffectOf(buffId);
    if (!effect) return {};
    const auto atLevel = [&](int level) {
        return effect->Param3 + effect->Param5 * static_cast<double>(level);
    };
    const auto ofAttr = [&](int level) {
        return effect->Param1 == 0
                   ? atLevel(level)
                   : SkillTip_GetCardCerternAttrVal(card, effect->Param2) * (1 + atLevel(level) / shareUnit);
    };
    double value = 0;
    switch (effect->Type) {
    case EffectType_SkillLevelAttrChange:
        value = ofAttr(skillLevel);
        break;
    case EffectType_LevelAttrChange:
        value = ofAttr(card.getInt(Card_Level));
        break;
    case EffectType_SimpleAttrChange:
    case EffectType_ZM:
        value = effect->Param3;
        break;
    case EffectType_Speed:
        value = std::abs(effect->Param3 / shareUnit);
        break;
    case EffectType_CXSS:
    case EffectType_SHFT:
    case EffectType_SHFJ:
    case EffectType_XX:
    case EffectType_FH:
        value = atLevel(skillLevel) / (effect->Param1 == 0 ? 1 : shareUnit);
        break;
    case EffectType_SHXS:
        value = std::abs(effect->Param3) + std::abs(effect->Param5) * static_cast<double>(skillLevel);
        break;
    }
    return effect->Param1 == 1 ? Amount{value * 100, true} : Amount{value, false};
}

// Returns the damage that each level of the skill adds; the skill's full damage is this value times its
// level. Empty if the hero's table row has no attack factors for his number of stars.
std::optional<double> damagePerLevel(const Card& card, const SkillRow& skill) {
    // From 10000 on, Param1 means a part of the hero's own attack factor: 10000 is 0 %, 12500 is 25 % of it.
    // Param2 then means the same for his factor of magical attacks.
    const double attack = skill.AttackK / 100.0, magic = skill.SuperAttackK / 100.0;
    if (skill.Param1 < shareUnit) return (skill.Param1 * attack + skill.Param2 * magic) * skill.Damage / 100;
    const HeroRow& hero = *card.getHeroEntry();
    const auto star = static_cast<std::size_t>(card.getInt(Card_StarLevel)) - 1;
    if (star >= hero.AttackK.size() || star >= hero.SuperAttackK.size()) return std::nullopt;
    const auto share = [](int parameter) { return (parameter - shareUnit) / shareUnit; };
    return (share(skill.Param1) * hero.AttackK[star] * attack +
            share(skill.Param2) * hero.SuperAttackK[star] * magic) *
           skill.Damage / 100;
}

std::string amountText(Amount amount) {
    const bool isInteger = std::abs(amount.value - std::round(amount.value)) < 1e-9;
    return formatText(isInteger ? "%.0f" : "%.1f", amount.value) + (amount.percent ? "%" : "");
}

// Returns the id of the text which says that an attribute rises or falls. The text for falling has the next
// id after the one for rising.
int textIdOfAttr(int number, bool up) {
    constexpr int defence = 4, ofDefence = 4093, first = 4101;
    const int upId = number == defence ? ofDefence : first + 2 * (number - (number > defence ? 2 : 1));
    return up ? upId : upId + 1;
}

std::string gainOfBuff(const Card& card, int buffId) {
    const EffectRow* effect = firstEffectOf(buffId);
    if (!effect) return "";
    const bool plain = effect->Param1 == 0;
    double value = effect->Param5 / (plain ? 1 : shareUnit);
    int textId = 0;
    switch (effect->Type) {
    case EffectType_SkillLevelAttrChange:
        if (!plain) value *= SkillTip_GetCardCerternAttrVal(card, effect->Param2);
        textId = textIdOfAttr(effect->Param2, effect->Param3 > 0);
        break;
    case EffectType_CXSS:
        textId = effect->Param3 > 0 ? 4090 : 4089;
        break;
    case EffectType_SHFT:
        textId = 4099;
        break;
    case EffectType_SHFJ:
        textId = 4091;
        break;
    case EffectType_XX:
        textId = 4092;
        break;
    case EffectType_FH:
        textId = 4100;
        break;
    case EffectType_SHXS:
        value = effect->Param5;
        if (effect->Param2 == 1 || effect->Param2 == 2) textId = 4095 + effect->Param2;
        break;
    case EffectType_Speed:
        textId = 4095;
        break;
    }
    const Amount amount = effect->Param1 == 1 ? Amount{value * 100, true} : Amount{value, false};
    const auto line = textId != 0 ? StringEffect_GetWords(textId, {amountText(amount)}) : std::nullopt;
    return line ? line->text : "";
}

// The kinds of values in a skill's description, with their numbers in the column DescType of the skill table.
enum DescType { Damage = 1, Resisted, Buff };
} // namespace

std::string SkillTip_CalcSkillValue(const std::string& pattern, const Card& card, const SkillRow& skill,
                                    int level) {
    constexpr std::size_t maxValues = 6;
    Value::List values;
    std::size_t buff = 0;
    for (const int kind : skill.DescType) {
        Amount amount;
        if (kind == Damage) {
            const auto damage = damagePerLevel(card, skill);
            if (!damage) {
                Log_PrintError("SkillTip_CalcSkillValue,ERROR AttackK config,mCurCardGuid=", card.getGuid());
                return pattern;
            }
            amount.value = level * *damage;
        } else if (kind == Resisted) {
            amount.value = level + skill.LevelMax;
        } else if (kind == Buff && buff < skill.Buff.size()) {
            amount = SkillTip_CalcBufferValue(card, skill.Buff[buff++], level);
        }
        values.push_back(amountText(amount));
    }
    return values.empty() || values.size() > maxValues ? pattern : formatText(pattern, values);
}

std::vector<std::string> SkillTip_GetGains(const Card& card, const SkillRow& skill) {
    std::vector<std::string> gains;
    std::size_t buff = 0;
    for (const int kind : skill.DescType) {
        std::optional<StringWords> words;
        if (kind == Damage)
            words = StringEffect_GetWords(skill.Type == SKILL_TYPE::Cure ? 4087 : 4086,
                                          {amountText({damagePerLevel(card, skill).value_or(0)})});
        if (kind == Resisted) words = StringEffect_GetWords(4088);
        if (kind == Buff && buff < skill.Buff.size())
            gains.push_back(gainOfBuff(card, skill.Buff[buff++]));
        else
            gains.push_back(words ? words->text : "");
    }
    return gains;
}
