// Shared by the four screens of the trials: the kinds of trials, and the kind that is shown.
#pragma once
#include "engine/Widget.h"
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include "ui/Stands.h"
#include <span>

struct VirtrialKind {
    int kind, firstRule, hero; // firstRule is the first of three consecutive rows of cfg_string
    const char* title;         // picture, without its ending "_on" or "_off"
    double size = 1;           // scale of the hero; below 1 for a wide figure
};
constexpr VirtrialKind VirtrialKinds[] = {
    {VIRTRIAL_STRONG, 1055, 7, "Virtrial/button_strongincome"},
    {VIRTRIAL_LIMITS, 1058, 10, "Virtrial/button_limitchallenge"},
    {VIRTRIAL_GODDESS, 1061, 13, "Virtrial/button_godsecret", 0.86},
};

struct VirtrialState {
    int curBarrier = 0; // the kind that VirtrialMain shows
};
extern AccountState<VirtrialState> Virtrial;

const VirtrialKind* Virtrial_Find(int kind); // null: there is no such kind, or none was chosen yet
int Virtrial_GetToday();                     // the only kind that is open today; 0: none, or more than one
void Virtrial_Open(int kind);                // shows VirtrialMain with this kind
// Shows one hero for each kind, on node_hero1 and the following nodes. `on` must be bound to these nodes.
void Virtrial_ShowHeroes(const NodePtr& root, Stands& on, std::span<const VirtrialKind> kinds);
void Virtrial_ShowRules(const NodePtr& root, const VirtrialKind& kind); // in lab_rule1 to lab_rule3
