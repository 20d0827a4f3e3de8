// The trials are special fights of three kinds, each of which is open on some days of the week. This file
// contains what their four screens share.
#pragma once
#include "engine/Widget.h"
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include "ui/HeroFigures.h"
#include <span>

struct VirtrialKind {
    int kind,          // the kind of trial, such as VIRTRIAL_STRONG
        firstRule,     // row of cfg_string with the first of three rules; the others follow it
        hero;          // id of the hero whose figure stands for this kind
    const char* title; // picture, without its ending "_on" or "_off"
    double size = 1;   // scale of the figure; below 1 for a wide one
};
constexpr VirtrialKind VirtrialKinds[] = {
    {VIRTRIAL_STRONG, 1055, 7, "Virtrial/button_strongincome"},
    {VIRTRIAL_LIMITS, 1058, 10, "Virtrial/button_limitchallenge"},
    {VIRTRIAL_GODDESS, 1061, 13, "Virtrial/button_godsecret", 0.86},
};

struct VirtrialState {
    int curBarrier = 0; // the kind of trial that the screen VirtrialMain shows; 0: none was chosen yet
};
extern AccountState<VirtrialState> Virtrial;

const VirtrialKind* Virtrial_Find(int kind); // null: there is no such kind of trial
int Virtrial_GetToday();                     // the only kind that is open today; 0: none, or more than one
void Virtrial_Open(int kind);                // opens the screen VirtrialMain for this kind
// Shows the figure of a hero for each kind of trial, on the nodes node_hero1, node_hero2 and so on. Call
// on.bind() with these nodes before.
void Virtrial_ShowHeroes(const NodePtr& root, HeroFigures& on, std::span<const VirtrialKind> kinds);
// Writes the three rules of a trial into the labels lab_rule1 to lab_rule3.
void Virtrial_ShowRules(const NodePtr& root, const VirtrialKind& kind);
