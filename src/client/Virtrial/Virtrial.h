// What the four screens of the trials share: who stands for a kind, and the kind that is shown.
#pragma once
#include "engine/Widget.h"
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include "ui/Stands.h"
#include <span>

struct VirtrialKind {
    int kind, firstRule, hero; // its three rules follow each other in cfg_string
    const char* title;         // a picture; with _on or _off behind it
    double size = 1;           // of the hero: whoever reaches far to both sides is smaller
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
int Virtrial_GetToday();                     // the one kind that is open; 0: none, or more than one
void Virtrial_Open(int kind);                // shows VirtrialMain with it
// On node_hero1 and the following ones, to which `on` is bound.
void Virtrial_ShowHeroes(const NodePtr& root, Stands& on, std::span<const VirtrialKind> kinds);
void Virtrial_ShowRules(const NodePtr& root, const VirtrialKind& kind); // lab_rule1 to lab_rule3
