/*
 * Runs a single buff through its life: BuffPart calls create(), then begin(), then update()
 * whenever the buff is due, and finally close(). A status buff only raises a state counter in
 * BuffPart and lowers it at the end, while an effect buff passes each phase and the damage of hits
 * to its effects. close() marks the buff as closed, but BuffPart deletes it later, when no loop
 * over its list is running.
 */
#include "game/Battle/Buff.h"
#include "core/Log.h"
#include "game/Battle/BattleHero.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/EffectManager.h"
#include <cmath>
#include <fmt/format.h>

Buff::Buff(const BuffRow& entry, BuffPart& part) : mEntry(entry), mBuffPart(part), mBeganAt(part.getStep()) {}
Buff::~Buff() = default;

bool Buff::create(const CardPtr& adder, const SkillRow* skill, double skillDamage) {
    // Bouts must be positive, or -1 for a permanent buff.
    if (mEntry.Bouts <= 0 && !isBoutBuff()) return false;
    if (mEntry.Id < 0) return false;
    mLimit = static_cast<int>(std::floor(mEntry.Bouts / Battle_FrameRate));
    mAdder = adder;
    if (adder && adder->getFlag() != CardType_Actor && mBuffPart.getCard().getFlag() == CardType_Actor)
        mKeptAdder = adder;
    mSkillEntry = skill;
    mSkillDamage = skillDamage;
    return true;
}

void Buff::begin() {
    if (isStatus()) {
        mBuffPart.addBuffEffectState(mEntry.Type);
        if (auto* hero = mBuffPart.getCard().getBattleHero()) hero->buffCallback(mEntry, EffectState_Create);
        return;
    }
    for (int id : mEntry.EffectList) {
        auto effect = EffectManager_CreateEffect(id);
        if (!effect) {
            Log_Once(LogLevel_Error, fmt::format("error effect.Id {} can't be create", id));
            return;
        }
        // Goes on even if this effect kills the fighter: the buff's other effects begin, too.
        effect->onEffect(*this, EffectState_Create);
        mEffectList.push_back(std::move(effect));
    }
}

void Buff::tellEffects(int phase) {
    for (const auto& effect : mEffectList) effect->onEffect(*this, phase);
}

int Buff::getBuffExecBout() const { return isBoutBuff() ? 0 : mBuffPart.getStep() - mBeganAt; }

void Buff::update() {
    const int bout = getBuffExecBout();
    if (bout > mLimit && !isBoutBuff()) return mBuffPart.removebuffForBuff(*this);
    tellEffects(EffectState_Update);
    // With mLimit 30 and a start at step 100, the update at step 101 has bout 1 and 31 - 1 = 30
    // steps left. So the buff is due at step 131 at the latest, where bout 31 exceeds the limit.
    // An effect that needs an earlier update brings this forward.
    int stepsLeft = isBoutBuff() ? Effect::Never : mLimit + 1 - bout;
    for (const auto& effect : mEffectList) stepsLeft = std::min(stepsLeft, effect->stepsUntilUpdate(bout));
    mDueAt = mBuffPart.getStep() + stepsLeft;
}

double Buff::onBeforeDamage(const DamageEvent& event) {
    DamageEvent current = event;
    // Each effect gets the change that the previous one has left, so the order in EffectList
    // matters.
    for (const auto& effect : mEffectList) current.change = effect->onBeforeDamage(*this, current);
    return current.change;
}

void Buff::onAfterDamage(const DamageEvent& event) {
    for (const auto& effect : mEffectList) {
        if (mClosed) return; // an effect has killed the fighter, which ended this buff
        effect->onAfterDamage(*this, event);
    }
}

void Buff::close() {
    // Set before the effects end, so that a removal triggered by them skips this buff instead of
    // closing it twice.
    mClosed = true;
    if (!isStatus()) {
        // Ends the effects, but doesn't clear mEffectList: a caller may be iterating over it.
        tellEffects(EffectState_Destroy);
        return;
    }
    mBuffPart.removeBuffEffectState(mEntry.Type);
    if (auto* hero = mBuffPart.getCard().getBattleHero()) hero->buffCallback(mEntry, EffectState_Destroy);
}
