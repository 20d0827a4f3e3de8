// The buffs of a card, and how many of each status and mark it carries.
#pragma once
#include "game/Battle/Buff.h"
#include <array>
#include <bitset>

class BuffPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Buff; }
    void init(Entity& owner) override;
    Card& getCard() const { return *mCard; }

    // The counters, by BuffEffectState_* (a status buff counts under its row's type). They may go below 0.
    using States = std::bitset<BuffEffectState_MAX + 1>;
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

    void update() { // one step
        if (++mStep >= mDueAt) updateDue();
    }
    int getStep() const { return mStep; }
    // Every buff may change the hp change before it is applied, then answer it.
    double onBeforeDamage(const DamageEvent& event);
    void onAfterDamage(const DamageEvent& event);

    // Refused when the row is missing or unusable, when an immunity or a stronger status stands against it,
    // or when a higher level of its kind is there.
    bool add(int buffId, const CardPtr& adder, const SkillRow* skill, double skillDamage = 0);
    void removebuffForHelpFul(bool helpful);
    void removebuffForBuffId(int buffId, const Card* adder);
    void removeBuffByType(int type);
    void removebuffForBuff(Buff& buff);
    bool isExist(int buffId) const;
    Buff* findBuff(int buffId, const Card* adder = nullptr) const; // of the same kind; no adder means any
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
    // Every walk goes in the order added and may close buffs on the way, also from inside another walk: a
    // closed buff is passed over, and dropped when nothing works on the list any more.
    template <class Work>
    void keepBuffsWhile(Work work) {
        ++mAtWork;
        work();
        if (--mAtWork == 0) std::erase_if(mBuffList, [](const auto& buff) { return buff->isClosed(); });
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
    int mAtWork = 0;
    int mStep = 0, mDueAt = 0; // the steps so far; the one in which the next buff is due
    std::array<std::int16_t, BuffEffectState_MAX + 1> mBuffEffectStates{};
    States mCarried; // whose counters are above 0
};
