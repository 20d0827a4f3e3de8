// A buff changes a card (its carrier) for some time or permanently. There are two kinds. An effect buff runs
// effects, such as damage over time. A status buff, such as a stun, has no effects: BuffPart counts the
// status buffs of a card, and these counters decide what its fighter can do.
#pragma once
#include "game/Entity/Card.h"
#include <memory>
#include <vector>

class Effect;

// The hp change of a hit before it is applied; damage is negative.
struct DamageEvent {
    const SkillRow& skill;
    Card& attacker;
    Card& target;
    double change;
};

class Buff {
  public:
    Buff(const BuffRow& entry, BuffPart& part);
    ~Buff();
    // Initialises the buff. Returns false if its table row is invalid. `adder` is the card that gives the
    // buff, `skillDamage` the hp change of the hit that caused it, or 0.
    bool create(const CardPtr& adder, const SkillRow* skill, double skillDamage);
    void begin();
    // Runs the effects, or removes the buff if its time is over. Must be called when BuffPart::getStep() has
    // reached dueAt().
    void update();
    int dueAt() const { return mDueAt; }
    double onBeforeDamage(const DamageEvent& event);
    void onAfterDamage(const DamageEvent& event);
    void close();

    const BuffRow& getEntry() const { return mEntry; }
    const SkillRow* getSkillEntry() const { return mSkillEntry; }
    BuffPart& getBuffPart() const { return mBuffPart; }
    int getBuffExecBout() const; // steps since the buff began; always 0 for a permanent buff
    double getSkillDamage() const { return mSkillDamage; }
    int getId() const { return mEntry.Id; }
    int getTypeId() const { return buffIdToTypeId(mEntry.Id); }
    int getLevel() const { return mEntry.Id % 10; }
    CardPtr getAdder() const { return mAdder.lock(); }
    bool isOverlapped() const { return mEntry.Overlapped == 1; }
    bool isHelpful() const { return mEntry.Helpful == 1; }
    bool isBoutBuff() const { return mEntry.Bouts == -1; } // true for a permanent buff
    bool isStatus() const { return mEntry.Type >= BuffType_BuffStatusType; }
    bool isClosed() const { return mClosed; }
    bool like(int buffId) const { return buffIdToTypeId(buffId) == getTypeId(); }
    static int buffIdToTypeId(int buffId) { return buffId / 10; }

  private:
    void tellEffects(int phase);

    const BuffRow& mEntry;
    BuffPart& mBuffPart;
    // The card that gave the buff. Usually only a weak pointer refers to it, because two cards could
    // otherwise keep each other in memory for ever. But a buff on a player's card can outlive the battle and
    // still need the monster that gave it: then mKeptAdder keeps the monster in memory.
    std::weak_ptr<Card> mAdder;
    CardPtr mKeptAdder;
    const SkillRow* mSkillEntry = nullptr;
    double mSkillDamage = 0;
    int mBeganAt;   // value of BuffPart::getStep() when the buff began
    int mDueAt = 0; // value of BuffPart::getStep() at which update() has something to do next
    int mLimit = 0; // how many steps the buff lasts, if it is not permanent
    bool mClosed = false;
    std::vector<std::unique_ptr<Effect>> mEffectList;
};
