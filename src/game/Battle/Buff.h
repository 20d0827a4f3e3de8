// One timed or permanent modifier on a card, its carrier. An effect buff runs effects. A status buff has no
// effects: BuffPart counts the status buffs, and these counters decide what the carrier may do.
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
    // False if the row cannot be used. `adder`: the card that gives the buff. `skillDamage`: hp change of the
    // hit that caused the buff, or 0.
    bool create(const CardPtr& adder, const SkillRow* skill, double skillDamage);
    void begin();
    void update(); // called in each step of the carrier in which the buff is due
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
    bool isBoutBuff() const { return mEntry.Bouts == -1; } // permanent
    bool isStatus() const { return mEntry.Type >= BuffType_BuffStatusType; }
    bool isClosed() const { return mClosed; }
    bool like(int buffId) const { return buffIdToTypeId(buffId) == getTypeId(); }
    static int buffIdToTypeId(int buffId) { return buffId / 10; }

  private:
    void tellEffects(int step);

    const BuffRow& mEntry;
    BuffPart& mBuffPart;
    // A buff on a player's card can outlive the battle and still need the monster that gave it. Only such a
    // buff keeps its adder alive: otherwise two cards could keep each other alive for ever.
    std::weak_ptr<Card> mAdder;
    CardPtr mKeptAdder;
    const SkillRow* mSkillEntry = nullptr;
    double mSkillDamage = 0;
    int mBeganAt;   // the carrier's step in which the buff began
    int mDueAt = 0; // the carrier's step in which the buff next ticks or ends
    int mLimit = 0; // steps that a timed buff lasts
    bool mClosed = false;
    std::vector<std::unique_ptr<Effect>> mEffectList;
};
