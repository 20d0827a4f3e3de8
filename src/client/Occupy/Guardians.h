// Shows the monsters that guard a place, the items that they drop, and the button that leads to the fight.
// Used by two screens whose layouts have the same widgets: for the treasure islands and for the territory.
#pragma once
#include "engine/Views.h"
#include "ui/HeroFigures.h"
#include <functional>

struct Guardians {
    NodePtr root, drop;
    std::shared_ptr<ListView> drops;
    HeroFigures figures;

    void bind(const NodePtr& screen, std::function<void()> fight, std::function<void()> close);
    // Shows the guardians of a place, which is the row `node` of cfg_occupy. `letters`: characters per line
    // of the place's description.
    void show(int node, int letters);
};
// Opens the line-up screen, from which the player starts the fight against the guardians. `lineup`: a
// LineupType. `resultsOf`: the BATTLE_TYPE whose result screens appear after the fight.
void Guardians_Fight(int node, int lineup, int resultsOf);
