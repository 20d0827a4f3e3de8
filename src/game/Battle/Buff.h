// One timed or permanent modifier on a card. An effect buff drives effects; a status buff has none and is
// only counted, so that its carrier knows what it may do.
#pragma once
#include "game/Entity/Card.h"
#include <memory>
#include <vector>

class Effect;

// One hit's hp change on its way: below 0 damage.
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
    // False for a row that cannot be used. skillDamage: the hit's hp change that brought the buff, 0 for
    // none.
    bool create(const CardPtr& adder, const SkillRow* skill, double skillDamage);
    void begin();
    void update(); // in a step of its carrier in which it is due
    int dueAt() const { return mDueAt; }
    double onBeforeDamage(const DamageEvent& event);
    void onAfterDamage(const DamageEvent& event);
    void close();

    const BuffRow& getEntry() const { return mEntry; }
    const SkillRow* getSkillEntry() const { return mSkillEntry; }
    BuffPart& getBuffPart() const { return mBuffPart; }
    int getBuffExecBout() const; // steps so far; a permanent buff stays at 0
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
    // A buff can outlive its battle on a player's card, with the monster that gave it. Only such a buff keeps
    // its adder alive: cards that hold each other would never go.
    std::weak_ptr<Card> mAdder;
    CardPtr mKeptAdder;
    const SkillRow* mSkillEntry = nullptr;
    double mSkillDamage = 0;
    int mBeganAt;   // the carrier's step
    int mDueAt = 0; // the one in which it next ticks or ends, from its first on
    int mLimit = 0; // steps that a timed buff lasts
    bool mClosed = false;
    std::vector<std::unique_ptr<Effect>> mEffectList;
};
