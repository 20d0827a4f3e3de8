// How many of a hero's souls the player has, and how many he needs to summon the hero or for the next star.
#pragma once
#include "client/Barrier/Barrier.h"
#include "game/Entity/Card.h"

struct SoulGoal {
    int souls = 0, need = 0;
    double percent() const { return need > 0 ? 100.0 * souls / need : 100; }
};
SoulGoal SoulGoal_Of(const Card& card);
BarrierEntryInfo SoulGoal_ForStage(int guid); // tells the stage screen that the player wants these souls
