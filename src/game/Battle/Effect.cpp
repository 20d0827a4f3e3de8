#include "game/Battle/Effect.h"
#include "game/Battle/BattleHero.h"
#include "game/Battle/BuffPart.h"
#include <cmath>

namespace {
Card& carrier(const Buff& buff) { return buff.getBuffPart().getCard(); }
int skillId(const Buff& buff) { return buff.getSkillEntry() ? buff.getSkillEntry()->Id : 0; }
int ownerSkillLevel(const Buff& buff) { return carrier(buff).getSkillLevel4Id(skillId(buff)); }
int adderSkillLevel(const Buff& buff) {
    const CardPtr adder = buff.getAdder();
    return adder ? adder->getSkillLevel4Id(skillId(buff)) : 0;
}

// Counts the active effects of one kind on a card: adds 1 to the counter `key` (a BuffEffectState) when an
// effect begins, and subtracts 1 when it ends. Returns false if the effect is only updated.
bool countActive(Buff& buff, int phase, int key) {
    if (phase == EffectState_Create) buff.getBuffPart().addBuffEffectState(key);
    if (phase == EffectState_Destroy) buff.getBuffPart().removeBuffEffectState(key);
    return phase != EffectState_Update;
}

// Shows a change of hp that was already applied to the card. The fighter dies if no hp are left.
void showHpChange(Card& card, double damage, double delay = 0) {
    if (auto* hero = card.getBattleHero())
        hero->AddHp({damage, EAttackResultType_Damage}, true, false, delay);
}
} // namespace

void Effect::onEffect(Buff& buff, int phase) {
    if (mEffectState == EffectState_Destroy || !handle(buff, phase)) return;
    if (mEffectState == EffectState_Destroy) return; // the effect killed the fighter, which ended the buff
    mEffectState = phase;
    if (auto* hero = carrier(buff).getBattleHero()) hero->buffCallback(buff.getEntry(), phase);
}

bool EffectAttrChange::canChange(const EffectRow& row) {
    // Param2 is the number of the stat, from 1 to 10. Param1 is 0 for a flat amount and 1 for a percentage.
    // Stat 10, healing power, can't change by a percentage.
    return (row.Param1 == 0 || row.Param1 == 1) && row.Param3 != 0 && row.Param2 >= 1 &&
           row.Param2 <= 10 - row.Param1;
}

int EffectAttrChange::attributeOf(const EffectRow& row) {
    return (row.Param1 == 0 ? Card_MaxHP_Plus_V : Card_MaxHP_Plus_P) + row.Param2 - 1;
}

bool EffectAttrChange::handle(Buff& buff, int phase) {
    if (phase == EffectState_Update) return false;
    const auto change = static_cast<std::int64_t>(amount(buff));
    carrier(buff).updateInt(attributeOf(*mEntry), phase == EffectState_Create ? change : -change);
    carrier(buff).endCalc();
    return true;
}

double EffectSkillLevelAttrChange::amount(Buff& buff) const {
    const CardPtr adder = buff.getAdder();
    return amountAt(adder && adder->isMonsterCard() ? adder->getInt(Card_Level) : adderSkillLevel(buff));
}
double EffectLevelAttrChange::amount(Buff& buff) const {
    const CardPtr adder = buff.getAdder();
    return amountAt(adder ? adder->getInt(Card_Level) : 0);
}
double EffectSimpleAttrChange::amount(Buff&) const { return mEntry->Param3; }

bool EffectSimpleAttrChange::handle(Buff& buff, int phase) {
    if (mEntry->Param2 <= 9) return EffectAttrChange::handle(buff, phase);
    // Stat 10, healing power, doesn't change in a battle. But the result is true when the buff begins or
    // ends, so that the fighter displays the buff.
    return phase != EffectState_Update;
}

void EffectSimpleAttrChange::onEquip(Card& card, int effectId) {
    const auto* row = findRow<EffectRow>(effectId);
    if (row && canChange(*row)) card.updateInt(attributeOf(*row), row->Param3);
}

void EffectSimpleAttrChange::unEquip(Card& card, int effectId) {
    const auto* row = findRow<EffectRow>(effectId);
    if (row && canChange(*row) && row->Param2 <= 9)
        card.updateInt(attributeOf(*row), -std::int64_t{row->Param3});
}

bool EffectZM::handle(Buff& buff, int phase) {
    return countActive(buff, phase, BuffEffectState_EffectZM) && EffectSimpleAttrChange::handle(buff, phase);
}

bool EffectSpeed::handle(Buff& buff, int phase) {
    if (!countActive(buff, phase, BuffEffectState_EffectSpeed)) return false;
    auto* hero = carrier(buff).getBattleHero();
    if (!hero) return true;
    if (phase == EffectState_Create) {
        const double factor = 1 - mEntry->Param3 * 0.0001;
        hero->SetAccelerate(hero->GetAccelerate() * factor);
        hero->ShowText(factor > 1 ? ShowTextType::JIASU : ShowTextType::JIANSU);
    } else
        hero->SetAccelerate(1); // back to normal speed, even if other speed effects are still active
    return true;
}

bool EffectCXSS::handle(Buff& buff, int phase) {
    if (!countActive(buff, phase, BuffEffectState_EffectCXSS)) tick(buff);
    return true;
}

void EffectCXSS::tick(Buff& buff) {
    Card& card = carrier(buff);
    const double steps = std::floor(buff.getEntry().Bouts / Battle_FrameRate);
    const double ticks = std::max(1.0, std::floor(steps / 15));
    // Here damage is positive and healing negative, the other way round than in getSkillDamage().
    double amount = amountAt(adderSkillLevel(buff));
    if (mEntry->Param1 == 1)
        amount = mEntry->Param3 > 0 ? -(buff.getSkillDamage() * amount * 0.0001)
                                    : card.getMaxHp() * amount * 0.0001;
    const double change = amount > 0 ? -std::floor(amount / ticks) : std::floor(-amount / ticks);
    card.addHp(change, buff.getAdder().get());
    showHpChange(card, change);
}

bool EffectSHFJ::handle(Buff& buff, int phase) {
    if (phase != EffectState_Create) return phase == EffectState_Destroy;
    const double base = amountAt(adderSkillLevel(buff));
    const double amount = mEntry->Param1 == 1 ? -buff.getSkillDamage() * (base * 0.0001) : base;
    const double change = -std::floor(amount);
    carrier(buff).addHp(change, buff.getAdder().get());
    showHpChange(carrier(buff), change, 0.25);
    return true;
}

bool EffectFH::handle(Buff& buff, int phase) {
    if (phase != EffectState_Create) return phase == EffectState_Destroy;
    Card& card = carrier(buff);
    double gain = std::floor(amountAt(ownerSkillLevel(buff)));
    if (mEntry->Param1 == 1)
        gain = std::max(1.0, std::floor(amountAt(ownerSkillLevel(buff)) * 0.0001 * card.getMaxHp()));
    card.addHp(gain);
    showHpChange(card, gain);
    if (auto* hero = card.getBattleHero()) hero->setSurvivalState(HERO_SURVIVAL_STATE::Live);
    return true;
}

bool EffectSHXS::handle(Buff& buff, int phase) {
    if (!countActive(buff, phase, BuffEffectState_EffectSHXS)) return false;
    if (phase == EffectState_Create) mTotal = amountAt(adderSkillLevel(buff));
    return true;
}

double EffectSHXS::onBeforeDamage(Buff& buff, const DamageEvent& event) {
    const double shieldLeft = mTotal - mUsed, damage = -event.change;
    if (event.target.getPos() != carrier(buff).getPos() || shieldLeft <= 0 || damage < 0) return event.change;
    if (mEntry->Param2 != event.skill.Type || (mEntry->Param2 != 1 && mEntry->Param2 != 2))
        return event.change;
    if (damage <= shieldLeft) {
        mUsed += damage;
        return 0;
    }
    mUsed = mTotal;
    return -(damage - shieldLeft);
}

bool EffectSHFT::handle(Buff& buff, int phase) {
    return countActive(buff, phase, BuffEffectState_EffectSHFT);
}

void EffectSHFT::onAfterDamage(Buff& buff, const DamageEvent& event) {
    if (event.target.getPos() != carrier(buff).getPos()) return;
    const double base = amountAt(ownerSkillLevel(buff));
    const double amount = mEntry->Param1 == 1 ? std::abs(event.change) * base * 0.0001 : base;
    const double change = -std::floor(amount);
    event.attacker.addHp(change, &carrier(buff));
    showHpChange(event.attacker, change);
}

bool EffectXX::handle(Buff& buff, int phase) { return countActive(buff, phase, BuffEffectState_EffectXX); }

void EffectXX::onAfterDamage(Buff& buff, const DamageEvent& event) {
    if (event.attacker.getPos() != carrier(buff).getPos()) return;
    const double base = amountAt(ownerSkillLevel(buff));
    const double gain = std::floor(mEntry->Param1 == 1 ? std::abs(event.change) * base * 0.0001 : base);
    event.attacker.addHp(gain);
    showHpChange(event.attacker, gain);
}
