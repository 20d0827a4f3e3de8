// Who guards a place, what he drops, and the fight against him: on the islands and in the territory. The layouts have the
// same widgets.
#pragma once
#include "engine/Views.h"
#include "ui/Stands.h"
#include <functional>

struct Guardians {
    NodePtr root, drop;
    std::shared_ptr<ListView> drops;
    Stands figures;

    void bind(const NodePtr& screen, std::function<void()> fight, std::function<void()> close);
    void show(int node, int letters); // a row of cfg_occupy; how many letters a line of its words has
};
// With the heroes of that line-up (LineupType). The screens after the fight take it for one of that BATTLE_TYPE.
void Guardians_Fight(int node, int lineup, int resultsOf);
