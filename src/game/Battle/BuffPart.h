// All buffs of one card. Also counts how many of them cause each state, such as a stun.
#pragma once
#include "game/Battle/Buff.h"
#include <array>
#include <bitset>

class BuffPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Buff; }
    void init(Entity& owner) override;
    Card& getCard() const { return *mCard; }

    using States = std::bitset<BuffEffectState_MAX + 1>;
    // These functions count the buffs of the card that cause a state, such as a stun. `key` is a
    // BuffEffectState_*, or a BuffType_BuffStatus*: the numbers are the same. The counters may fall below 0,
    // see CardBuffPart_OnFightEnd().
    void initBuffEffectState() {
        mBuffEffectStates.fill(0);
        mCarried.reset();
    }
    void addBuffEffectState(int key) { count(key, 1); }
    void removeBuffEffectState(int key) { count(key, -1); }
    bool isExistBuffEffectState(int key) const {
        return key >= 0 && key <= BuffEffectState_MAX && mCarried[key];
    }
    bool carriesAny(const States& states) const { return (mCarried & states).any(); }

    void update() { // updates the buffs that are due; called in each turn of the fighter with this card
        if (++mStep >= mDueAt) updateDue();
    }
    int getStep() const { return mStep; } // how many turns the fighter with this card has had
    // Called before and after damage is applied: first each buff may change the damage, then each buff may
    // react to it.
    double onBeforeDamage(const DamageEvent& event);
    void onAfterDamage(const DamageEvent& event);

    // Gives the card a buff. `adder` is the card that causes it. Returns false if the buff's table row is
    // missing or invalid, if an immunity or a stronger status prevents the buff, or if the card already has a
    // higher level of it.
    bool add(int buffId, const CardPtr& adder, const SkillRow* skill, double skillDamage = 0);
    void removebuffForHelpFul(bool helpful);
    void removebuffForBuffId(int buffId, const Card* adder);
    void removeBuffByType(int type);
    void removebuffForBuff(Buff& buff);
    bool isExist(int buffId) const;
    // Finds a buff of the same kind as `buffId`, at any level. If `adder` is not null, finds only a buff that
    // the card `adder` has caused.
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
    // Calls `work`, which may close buffs and may itself call this function. Closed buffs stay in the list
    // until the outermost call ends, so that no loop over the list breaks.
    template <class Work>
    void keepBuffsWhile(Work work) {
        ++mLoopDepth;
        work();
        if (--mLoopDepth == 0) std::erase_if(mBuffList, [](const auto& buff) { return buff->isClosed(); });
    }
    // Calls `visit` for each buff that is not closed, in the order in which the buffs were added.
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
    int mStep = 0,  // how many turns the fighter with this card has had
        mDueAt = 0; // value of mStep at which a buff must be updated next
    std::array<std::int16_t, BuffEffectState_MAX + 1> mBuffEffectStates{};
    States mCarried; // all states whose counter in mBuffEffectStates is above 0
};
