// What a hero could do next. The hero list and the hub's dot ask for all of it at once, his own screen looks closer: there
// gold counts, too.
#pragma once
#include "game/Entity/Card.h"

enum class SealState {
    AtTop, // his stage has none
    Set,
    Ready,      // one tap away
    NeedsLevel, // the material is there
    Gainable,   // stages that have been passed drop it
    Missing
};
SealState HeroHints_Seal(const Card& card, int slot); // 1 to 5
bool HeroHints_AllSealsSet(const Card& card);

struct HeroHints {
    bool star = false, skill = false, seal = false;
    bool any() const { return star || skill || seal; }
};
HeroHints HeroHints_Of(const Card& card); // of an owned one

bool HeroHints_CanBeCalled(const Card& card); // not owned, but there are souls enough
bool HeroUI_IsCanPromote(const Card& card);   // a star, a stage or a seal
bool HeroUI_IsSkillCanUpdate(const Card& card);
