// The skills of a card. After a hit, it rolls whether the skill also puts its buffs on the target.
#pragma once
#include "game/Battle/HitTarget.h"
#include "game/Entity/Card.h"

class SkillPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Skill; }
    void init(Entity& owner) override { mCard = static_cast<Card*>(&owner); }
    const SkillRow* getEntry(int skillId) const { return findRow<SkillRow>(skillId); }
    // Draws one random number for the whole list of buffs, but no number if the skill has no buffs or the
    // target cannot carry any.
    void checkBuffProb(const SkillRow* skill, const TargetEntry& hit);

  private:
    Card* mCard = nullptr;
};
