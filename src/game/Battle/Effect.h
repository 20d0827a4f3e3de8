// One effect of a buff, created from a row of cfg_effect. It acts when its buff begins, updates or ends, and
// may change damage or react to it. EffectManager picks the class by the row's type. The buff's adder is the
// card that gave the buff, its carrier the card that has it.
#pragma once
#include "game/Battle/Buff.h"

class Effect {
  public:
    virtual ~Effect() = default;
    // Initialises the effect with its row of cfg_effect. Returns false if the row is invalid for this class.
    virtual bool create(const EffectRow& row) {
        mEntry = &row;
        return true;
    }
    // Tells the effect that its buff begins, updates or ends (`phase`, an EffectState_*). Does nothing after
    // the end.
    void onEffect(Buff& buff, int phase);
    static constexpr int Never = 1 << 30;
    // Returns the number of steps until the effect needs its next update. `bout` is the number of steps since
    // the buff began.
    virtual int stepsUntilUpdate(int /*bout*/) const { return Never; }
    virtual double onBeforeDamage(Buff&, const DamageEvent& event) { return event.change; }
    virtual void onAfterDamage(Buff&, const DamageEvent&) {}
    const EffectRow& getEntry() const { return *mEntry; }

  protected:
    // Derived classes implement the effect here. `phase` tells whether the buff begins, updates or ends
    // (EffectState_*). Returns false if the effect does nothing in this phase.
    virtual bool handle(Buff& buff, int phase) = 0;
    double amountAt(int level) const { return mEntry->Param3 + double(mEntry->Param5) * level; }

    const EffectRow* mEntry = nullptr;
    int mEffectState = 0; // what the effect did last: begin, update or end (EffectState_*); 0: nothing yet
};

// Changes one stat of the card while the buff lasts. The derived classes decide by how much. No table may lower a
// stat, or tools/data_check reports it: a bonus stops at 0, but the end of the buff takes the whole change back.
class EffectAttrChange : public Effect {
  public:
    bool create(const EffectRow& row) override { return canChange(row) && Effect::create(row); }
    static bool canChange(const EffectRow& row);
    static int attributeOf(const EffectRow& row); // the card attribute that the row changes

  protected:
    bool handle(Buff& buff, int phase) override;
    virtual double amount(Buff& buff) const = 0;
};

// Changes a stat by an amount that grows with the level of the skill that gave the buff. If a monster cast
// this skill, the monster's own level counts.
class EffectSkillLevelAttrChange : public EffectAttrChange {
    double amount(Buff& buff) const override;
};
// Changes a stat by an amount that grows with the level of the card that gave the buff.
class EffectLevelAttrChange : public EffectAttrChange {
    double amount(Buff& buff) const override;
};
class EffectSimpleAttrChange : public EffectAttrChange { // changes a stat by a fixed amount
  public:
    // These two apply or remove an effect outside battle: for equipment, and for the improvements of a hero
    // (advance level and seals). They only change the bonus of a stat: call Card::endCalc() afterwards to
    // update the totals.
    static void onEquip(Card& card, int effectId);
    static void unEquip(Card& card, int effectId);

  protected:
    bool handle(Buff& buff, int phase) override;
    double amount(Buff& buff) const override;
};
// Changes a stat by a fixed amount. The card's BuffPart also counts how many of these effects are active
// (BuffEffectState_EffectZM).
class EffectZM : public EffectSimpleAttrChange {
    bool handle(Buff& buff, int phase) override;
};

class EffectSpeed : public Effect {
  public:
    bool create(const EffectRow& row) override { return row.Param3 != 0 && Effect::create(row); }

  protected:
    bool handle(Buff& buff, int phase) override;
};

class EffectHpChange : public Effect { // base class: changes hp by a flat amount or a percentage
  public:
    bool create(const EffectRow& row) override {
        return (row.Param1 == 0 || row.Param1 == 1) && row.Param3 != 0 && Effect::create(row);
    }
};
class EffectCXSS : public EffectHpChange { // damage or healing over time
    // Returns the steps until the next damage or healing, which comes in the steps 1, 15, 30, 45 ... or, if
    // the buff is permanent, in every step: `bout` is then always 0.
    int stepsUntilUpdate(int bout) const override { return bout == 0 ? 1 : 15 - bout % 15; }
    bool handle(Buff& buff, int phase) override;
    void tick(Buff& buff);
};
class EffectSHFJ : public EffectHpChange { // damages the buff's carrier once, when the buff begins
    bool handle(Buff& buff, int phase) override;
};
class EffectFH : public EffectHpChange { // revives the fighter with some hp
    bool handle(Buff& buff, int phase) override;
};

// A shield that absorbs an amount of damage, either only physical or only magic damage.
class EffectSHXS : public Effect {
  public:
    double onBeforeDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int phase) override;

  private:
    double mTotal = 0, mUsed = 0;
};
class EffectSHFT : public Effect { // reflects damage: the attacker loses hp, too
  public:
    void onAfterDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int phase) override;
};
class EffectXX : public Effect { // life steal: the attacker gains hp
  public:
    void onAfterDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int phase) override;
};
