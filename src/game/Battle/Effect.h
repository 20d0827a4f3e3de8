// One effect of a buff, created from a row of cfg_effect. It acts when its buff begins, updates or ends, and
// may change damage or react to it. EffectManager picks the class by the row's type. The buff's adder is the
// card that gave the buff, its carrier the card that has it.
#pragma once
#include "game/Battle/Buff.h"

class Effect {
  public:
    virtual ~Effect() = default;
    // False if the class cannot use the row.
    virtual bool create(const EffectRow& row) {
        mEntry = &row;
        return true;
    }
    void onEffect(Buff& buff, int step); // `step` is EffectState_*; after Destroy it does nothing
    static constexpr int Never = 1 << 30;
    // Steps until the next update in which the effect does something. `bout`: steps since the buff began.
    virtual int restAfter(int /*bout*/) const { return Never; }
    virtual double onBeforeDamage(Buff&, const DamageEvent& event) { return event.change; }
    virtual void onAfterDamage(Buff&, const DamageEvent&) {}
    const EffectRow& getEntry() const { return *mEntry; }

  protected:
    virtual bool handle(Buff& buff, int step) = 0; // false for a step that the class ignores
    double amountAt(int level) const { return mEntry->Param3 + double(mEntry->Param5) * level; }

    const EffectRow* mEntry = nullptr;
    int mEffectState = 0; // the last step that was handled
};

// Changes the bonus of one stat while the buff lasts. The derived classes decide by how much.
class EffectAttrChange : public Effect {
  public:
    bool create(const EffectRow& row) override { return canChange(row) && Effect::create(row); }
    static bool canChange(const EffectRow& row);
    static int slotOf(const EffectRow& row); // the card attribute that the row changes

  protected:
    bool handle(Buff& buff, int step) override;
    virtual double amount(Buff& buff) const = 0;
};

class EffectSkillLevelAttrChange : public EffectAttrChange { // amount grows with the adder's skill level
    double amount(Buff& buff) const override;
};
class EffectLevelAttrChange : public EffectAttrChange { // amount grows with the adder's card level
    double amount(Buff& buff) const override;
};
class EffectSimpleAttrChange : public EffectAttrChange { // fixed amount
  public:
    // Used outside battle, for equipment, equipment sets, advance levels and seals. They change the bonus of
    // a card, but don't work out its totals again.
    static void onEquip(Card& card, int effectId);
    static void unEquip(Card& card, int effectId);

  protected:
    bool handle(Buff& buff, int step) override;
    double amount(Buff& buff) const override;
};
class EffectZM : public EffectSimpleAttrChange { // also marks its carrier: BuffEffectState_EffectZM
    bool handle(Buff& buff, int step) override;
};

class EffectSpeed : public Effect {
  public:
    bool create(const EffectRow& row) override { return row.Param3 != 0 && Effect::create(row); }

  protected:
    bool handle(Buff& buff, int step) override;
};

class EffectHpChange : public Effect { // base class: changes hp by a flat amount or a percentage
  public:
    bool create(const EffectRow& row) override {
        return (row.Param1 == 0 || row.Param1 == 1) && row.Param3 != 0 && Effect::create(row);
    }
};
class EffectCXSS : public EffectHpChange { // damage or healing over time
    // `bout` is always 0 for a permanent buff, which ticks in every step.
    int restAfter(int bout) const override { return bout == 0 ? 1 : 15 - bout % 15; }
    bool handle(Buff& buff, int step) override;
    void tick(Buff& buff);
};
class EffectSHFJ : public EffectHpChange { // extra damage when the buff begins
    bool handle(Buff& buff, int step) override;
};
class EffectFH : public EffectHpChange { // revival
    bool handle(Buff& buff, int step) override;
};

class EffectSHXS : public Effect { // a shield against one kind of damage
  public:
    double onBeforeDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int step) override;

  private:
    double mTotal = 0, mUsed = 0;
};
class EffectSHFT : public Effect { // reflection
  public:
    void onAfterDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int step) override;
};
class EffectXX : public Effect { // life steal
  public:
    void onAfterDamage(Buff& buff, const DamageEvent& event) override;

  protected:
    bool handle(Buff& buff, int step) override;
};
