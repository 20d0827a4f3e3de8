// The buffs of a card, and counters of its statuses and effect marks.
#pragma once
#include "game/Battle/Buff.h"
#include <array>
#include <bitset>

class BuffPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Buff; }
    void init(Entity& owner) override;
    Card& getCard() const { return *mCard; }

    using States = std::bitset<BuffEffectState_MAX + 1>; // a set of BuffEffectState_*
    // Each state has a counter, which may fall below 0. `key` is a BuffEffectState_*; for a status buff that
    // is the type in its table row.
    void initBuffEffectState() {
        mBuffEffectStates.fill(0);
        mCarried.reset();
    }
    void addBuffEffectState(int key) { count(key, 1); }
    void removeBuffEffectState(int key) { count(key, -1); }
    bool isExistBuffEffectState(int key) const {
        return key >= 0 && key <= BuffEffectState_MAX && mCarried[key];
    }
    bool carriesAny(const States& of) const { return (mCarried & of).any(); }

    void update() { // called in each turn of the card's fighter
        if (++mStep >= mDueAt) updateDue();
    }
    int getStep() const { return mStep; }
    // Before damage is applied, each buff may change it; afterwards each buff may react to it.
    double onBeforeDamage(const DamageEvent& event);
    void onAfterDamage(const DamageEvent& event);

    // False if the row is missing or unusable, if an immunity or a stronger status prevents the buff, or if
    // the card has a higher level of the same buff.
    bool add(int buffId, const CardPtr& adder, const SkillRow* skill, double skillDamage = 0);
    void removebuffForHelpFul(bool helpful);
    void removebuffForBuffId(int buffId, const Card* adder);
    void removeBuffByType(int type);
    void removebuffForBuff(Buff& buff);
    bool isExist(int buffId) const;
    // Finds a buff of the same kind, at any level. If `adder` is not null, only one that this card has given.
    Buff* findBuff(int buffId, const Card* adder = nullptr) const;
    std::size_t count() const { return mBuffList.size(); }
    template <class Test>
    void removeIf(Test test) {
        walk([&](Buff& buff) {
            if (test(buff)) buff.close();
        });
    }

  private:
    void count(int key, int change);
    void updateDue();
    // Loops over the buffs go in the order in which they were added. They may close buffs and may be nested:
    // a closed buff is skipped, and removed when the outermost loop has ended.
    template <class Work>
    void keepBuffsWhile(Work work) {
        ++mLoopDepth;
        work();
        if (--mLoopDepth == 0) std::erase_if(mBuffList, [](const auto& buff) { return buff->isClosed(); });
    }
    template <class Visit>
    void walk(Visit visit) {
        if (mBuffList.empty()) return;
        keepBuffsWhile([&] {
            for (std::size_t i = 0; i < mBuffList.size(); ++i)
                if (!mBuffList[i]->isClosed()) visit(*mBuffList[i]);
        });
    }

    Card* mCard = nullptr;
    std::vector<std::unique_ptr<Buff>> mBuffList;
    int mLoopDepth = 0;
    int mStep = 0, mDueAt = 0; // the card's steps so far; the step in which the next buff is due
    std::array<std::int16_t, BuffEffectState_MAX + 1> mBuffEffectStates{};
    States mCarried; // the states whose counters are above 0
};
