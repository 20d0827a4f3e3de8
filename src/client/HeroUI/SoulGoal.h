// What the souls of a hero are collected for: to call him, then for his next star.
#pragma once
#include "client/Barrier/Barrier.h"
#include "game/Entity/Card.h"

struct SoulGoal {
    int souls = 0, need = 0;
    double percent() const { return need > 0 ? 100.0 * souls / need : 100; }
};
SoulGoal SoulGoal_Of(const Card& card);
BarrierEntryInfo SoulGoal_ForStage(int guid); // what whoever goes to a stage for them hands over
