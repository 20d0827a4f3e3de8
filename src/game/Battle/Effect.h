// One working piece of an effect buff, made from a row of the effect table. It follows the steps of its buff
// and may change or answer damage. EffectManager picks the class by the row's type.
#pragma once
#include "game/Battle/Buff.h"

class Effect {
  public:
    virtual ~Effect() = default;
    // False for a row that the class cannot use.
    virtual bool create(const EffectRow& row) {
        mEntry = &row;
        return true;
    }
    void onEffect(Buff& buff, int step); // EffectState_*; after a Destroy it does nothing more
    static constexpr int Never = 1 << 30;
    virtual int restAfter(int /*bout*/) const { return Never; } // steps until its next update does something
    virtual double onBeforeDamage(Buff&, const DamageEvent& event) { return event.change; }
    virtual void onAfterDamage(Buff&, const DamageEvent&) {}
    const EffectRow& getEntry() const { return *mEntry; }

  protected:
    virtual bool handle(Buff& buff, int step) = 0; // false for a step that the class ignores
    double amountAt(int level) const { return mEntry->Param3 + double(mEntry->Param5) * level; }

    const EffectRow* mEntry = nullptr;
    int mEffectState = 0; // the last step that was handled
};

// Changes a bonus of one stat while the buff lasts. What it adds is a matter of the classes below.
class EffectAttrChange : public Effect {
  public:
    bool create(const EffectRow& row) override { return canChange(row) && Effect::create(row); }
    static bool canChange(const EffectRow& row);
    static int slotOf(const EffectRow& row); // the card attribute that the row changes

  protected:
    bool handle(Buff& buff, int step) override;
    virtual double amount(Buff& buff) const = 0;
};

class EffectSkillLevelAttrChange : public EffectAttrChange { // by the adder's skill level
    double amount(Buff& buff) const override;
};
class EffectLevelAttrChange : public EffectAttrChange { // by the adder's card level
    double amount(Buff& buff) const override;
};
class EffectSimpleAttrChange : public EffectAttrChange {
  public:
    // Outside battle: what equipment, sets, stages and seals add to a card. No totals are worked out.
    static void onEquip(Card& card, int effectId);
    static void unEquip(Card& card, int effectId);

  protected:
    bool handle(Buff& buff, int step) override;
    double amount(Buff& buff) const override;
};
class EffectZM : public EffectSimpleAttrChange { // the same with a mark
    bool handle(Buff& buff, int step) override;
};

class EffectSpeed : public Effect {
  public:
    bool create(const EffectRow& row) override { return row.Param3 != 0 && Effect::create(row); }

  protected:
    bool handle(Buff& buff, int step) override;
};

class EffectHpChange : public Effect { // base of what moves hp by a flat amount or a share
  public:
    bool create(const EffectRow& row) override {
        return (row.Param1 == 0 || row.Param1 == 1) && row.Param3 != 0 && Effect::create(row);
    }
};
class EffectCXSS : public EffectHpChange { // damage or healing over time
    int restAfter(int bout) const override { return bout == 0 ? 1 : 15 - bout % 15; } // 0: permanent
    bool handle(Buff& buff, int step) override;
    void tick(Buff& buff);
};
class EffectSHFJ : public EffectHpChange { // extra damage when the buff comes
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
