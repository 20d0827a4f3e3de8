// The skills of a card: it rolls whether a skill that landed puts its buffs on the target.
#pragma once
#include "game/Battle/HitTarget.h"
#include "game/Entity/Card.h"

class SkillPart : public EntityPart {
  public:
    int getId() const override { return EntityPartType_Skill; }
    void init(Entity& owner) override { mCard = static_cast<Card*>(&owner); }
    const SkillRow* getEntry(int skillId) const { return findRow<SkillRow>(skillId); }
    // One draw, for the whole list of buffs, when the skill has any and the target can carry them.
    void checkBuffProb(const SkillRow* skill, const TargetEntry& hit);

  private:
    Card* mCard = nullptr;
};
