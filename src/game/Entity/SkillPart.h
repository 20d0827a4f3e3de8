// The part of a card that deals with its skills: after a hit, it decides at random whether the target also
// gets the buffs of the skill.
#pragma once
#include "game/Battle/HitTarget.h"
#include "game/Entity/Card.h"

class SkillPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Skill; }
    void init(Entity& owner) override { mCard = static_cast<Card*>(&owner); }
    const SkillRow* getEntry(int skillId) const { return findRow<SkillRow>(skillId); }
    // Puts the skill's buffs on the target of a hit, with the probability BuffProb of the skill. Uses one
    // random number for all buffs together, and none if the skill has no buffs or the target cannot carry
    // any.
    void checkBuffProb(const SkillRow* skill, const TargetEntry& hit);

  private:
    Card* mCard = nullptr;
};
