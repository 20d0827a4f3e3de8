// What can be improved on a hero. The hero list and its red dot on the home screen use HeroHints_Of(). The
// hero's own screen uses the last two functions, which count a skill only if there is enough gold for it.
#pragma once
#include "game/Entity/Card.h"

enum class SealState {
    AtTop, // the hero has the highest advance level, which has no seals
    Set,
    Ready,      // can be set now
    NeedsLevel, // there is material, but the hero's level is too low
    Gainable,   // stages already won drop the material
    Missing
};
SealState HeroHints_Seal(const Card& card, int slot); // slot: 1 to 5
bool HeroHints_AllSealsSet(const Card& card);

struct HeroHints {
    bool star = false, skill = false, seal = false;
    bool any() const { return star || skill || seal; }
};
HeroHints HeroHints_Of(const Card& card); // only for an owned hero

bool HeroHints_CanBeCalled(const Card& card); // has enough souls to be summoned, and isn't owned yet
bool HeroUI_IsCanPromote(const Card& card);   // can gain a star, an advance level or a seal
bool HeroUI_IsSkillCanUpdate(const Card& card);
