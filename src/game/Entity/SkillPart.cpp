#include "game/Entity/SkillPart.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"

void SkillPart::checkBuffProb(const SkillRow* skill, const TargetEntry& hit) {
    if (!skill) {
        Log_PrintError("SkillPart:checkBuffProb SkillConfig is nil");
        return;
    }
    if (skill->Buff.empty() || skill->Buff.front() == 0) return;
    const BattleHero* target = HeroController_Get(hit.dstIdx);
    const CardPtr card = target ? target->card : nullptr;
    if (!card || !card->skillPart() || !card->buffPart()) return;

    // If the target's level is above the skill's level + LevelMax, the buffs become less probable, but never
    // less than half as probable.
    double factor = 1;
    if (skill->Target < 500) {
        const double level = mCard->getSkillLevel4Id(skill->Id), maxLevel = level + skill->LevelMax;
        factor = 1 - (card->getInt(Card_Level) - level - skill->LevelMax) * 3 / maxLevel;
        if (!(factor >= 0.5)) factor = 0.5; // not `factor < 0.5`, which would let NaN pass
        if (factor > 1) factor = 1;
    }
    if (MATH_RANDOM(1, 10000) > factor * skill->BuffProb) return;
    const auto adder = std::static_pointer_cast<Card>(mCard->shared_from_this());
    for (int buff : skill->Buff) card->buffPart()->add(buff, adder, skill, hit.damage);
}
