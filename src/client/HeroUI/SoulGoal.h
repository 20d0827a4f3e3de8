// Souls are items: a number of them summons a hero or, if the player already owns him, gives him another
// star. Calculates how many souls of a hero the player has, and how many he needs.
#pragma once
#include "client/StageData/BarrierChoice.h"
#include "game/Entity/Card.h"

struct SoulGoal {
    int souls = 0, need = 0;
    double percent() const { return need > 0 ? 100.0 * souls / need : 100; }
};
SoulGoal SoulGoal_Of(const Card& card);
// Returns the item "souls of this hero", how many the player has, and how many he needs. After a sweep for
// them, the screen with the rewards (Reward.h) says how many are missing.
BarrierEntryInfo SoulGoal_ForStage(int guid);
