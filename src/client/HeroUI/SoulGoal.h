// Calculates how many of a hero's souls the player has, and how many he needs: to summon the hero or, if he
// already owns him, for the hero's next star.
#pragma once
#include "client/Barrier/Barrier.h"
#include "game/Entity/Card.h"

struct SoulGoal {
    int souls = 0, need = 0;
    double percent() const { return need > 0 ? 100.0 * souls / need : 100; }
};
SoulGoal SoulGoal_Of(const Card& card);
// Returns the item "souls of this hero", how many of it the player has, and how many he needs. The stage
// screen shows them when he opens a stage to win these souls.
BarrierEntryInfo SoulGoal_ForStage(int guid);
