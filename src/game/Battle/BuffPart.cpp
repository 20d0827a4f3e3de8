/*
 * Keeps the buffs of one card in the order of their arrival and decides which new ones it accepts.
 * Each turn advances a step counter, but the buffs are looked through only when the earliest due
 * step is reached. Removals only close buffs, which leave the list when the outermost loop ends,
 * so effects may add or remove buffs while the list is being walked.
 */
#include "game/Battle/BuffPart.h"
#include "game/Battle/BattleHero.h"
#include "game/Battle/Effect.h"

void BuffPart::init(Entity& owner) {
    mCard = dynamic_cast<Card*>(&owner); // null for the player, whose buff part is not used
    initBuffEffectState();
}

void BuffPart::count(int key, int change) {
    if (key < 0 || key > BuffEffectState_MAX) return;
    mBuffEffectStates[key] += static_cast<std::int16_t>(change);
    // With two buffs of one state the counter is 2; when one ends, 1 is left and the bit stays
    // set.
    mCarried[key] = mBuffEffectStates[key] > 0;
}

void BuffPart::updateDue() {
    mDueAt = Effect::Never;
    walk([this](Buff& buff) {
        if (buff.dueAt() <= mStep) buff.update();
        // Read after update(), which moves the due step: if one buff moves from step 10 to 25 and
        // another is due at 18, the next pass is at 18.
        mDueAt = std::min(mDueAt, buff.dueAt());
    });
}

double BuffPart::onBeforeDamage(const DamageEvent& event) {
    DamageEvent current = event;
    walk([&](Buff& buff) {
        // Passes on the change left by the earlier buffs: two matching EffectSHXS shields with 30
        // and 50 points left turn -100 into -70, then -20.
        if (buff.getEntry().Type == 0) current.change = buff.onBeforeDamage(current);
    });
    return current.change;
}

void BuffPart::onAfterDamage(const DamageEvent& event) {
    walk([&](Buff& buff) {
        if (buff.getEntry().Type == 0) buff.onAfterDamage(event);
    });
}

bool BuffPart::add(int buffId, const CardPtr& adder, const SkillRow* skill, double skillDamage) {
    const auto* row = findRow<BuffRow>(buffId);
    if (!row) return false;
    if (row->Type >= BuffType_BuffStatusType && row->Helpful == 0 &&
        isExistBuffEffectState(BuffEffectState_BuffMYKZ)) {
        if (auto* hero = mCard->getBattleHero()) hero->ShowText(ShowTextType::MYKZ);
        return false;
    }
    const bool isPetrified = isExistBuffEffectState(BuffEffectState_BuffSH);
    if (row->Type == BuffType_BuffStatusBF && isPetrified) return false;
    if (row->Type == BuffType_BuffStatusFK && (isPetrified || isExistBuffEffectState(BuffEffectState_BuffBF)))
        return false;

    // The last digit of an id is the level: if the card has 1234, 1232 is refused, while 1234 or
    // 1235 replaces it. With any other value of Overlapped, the new buff is added beside the old
    // ones.
    Buff* existing = row->Overlapped == 0 ? findBuff(buffId) : nullptr;
    if (existing && buffId % 10 < existing->getLevel()) return false;
    auto buff = std::make_unique<Buff>(*row, *this);
    if (!buff->create(adder, skill, skillDamage)) return false;
    // Only after create() has succeeded, so that an invalid row leaves the old buff in place.
    if (existing) removebuffForBuff(*existing);
    mBuffList.push_back(std::move(buff));
    // Makes the next update() look through the list, because the new buff has no due step yet.
    mDueAt = 0;
    // begin() may kill the fighter and thereby end the new buff, so keepBuffsWhile() keeps the buff in memory
    // until begin() has returned.
    keepBuffsWhile([&added = *mBuffList.back()] { added.begin(); });
    return true;
}

void BuffPart::removebuffForHelpFul(bool helpful) {
    removeIf([=](const Buff& buff) { return buff.isHelpful() == helpful; });
}

// Removes only the first match, whatever its level; further overlapping buffs of this kind stay.
void BuffPart::removebuffForBuffId(int buffId, const Card* adder) {
    if (Buff* buff = findBuff(buffId, adder)) removebuffForBuff(*buff);
}

void BuffPart::removeBuffByType(int type) {
    removeIf([=](const Buff& buff) { return buff.getEntry().Type == type; });
}

void BuffPart::removebuffForBuff(Buff& removed) {
    removeIf([&](const Buff& buff) { return &buff == &removed; });
}

// Compares the whole id including the level, unlike findBuff().
bool BuffPart::isExist(int buffId) const {
    for (const auto& buff : mBuffList)
        if (!buff->isClosed() && buff->getId() == buffId) return true;
    return false;
}

Buff* BuffPart::findBuff(int buffId, const Card* adder) const {
    for (const auto& buff : mBuffList)
        if (!buff->isClosed() && buff->like(buffId) && (!adder || buff->getAdder().get() == adder))
            return buff.get();
    return nullptr;
}
