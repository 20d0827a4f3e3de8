// The guardians of a place, their drops, and the way into the fight. Used for the treasure islands and for
// the territory, whose layouts have the same widgets.
#pragma once
#include "engine/Views.h"
#include "ui/Stands.h"
#include <functional>

struct Guardians {
    NodePtr root, drop;
    std::shared_ptr<ListView> drops;
    Stands figures;

    void bind(const NodePtr& screen, std::function<void()> fight, std::function<void()> close);
    void show(int node, int letters); // node: row of cfg_occupy; letters: characters per line of the text
};
// Opens the line-up screen for the fight. `lineup` is a LineupType, `resultsOf` the BATTLE_TYPE as which the
// result screens treat the fight.
void Guardians_Fight(int node, int lineup, int resultsOf);
