// Finds out what the player can improve on a hero. The hero list and its red dot on the home screen use
// HeroHints_Of(). The hero's own screen uses HeroUI_IsCanPromote() and HeroUI_IsSkillCanUpdate(); only the
// last one also checks whether the player has enough gold.
#pragma once
#include "game/Entity/Card.h"

// The state of one of a hero's five seals. A seal is an upgrade that costs an item and raises the hero's
// attributes; with all five, he can reach the next advance level (rank).
enum class SealState {
    AtTop,      // the hero has the highest advance level, which has no seals
    Set,        // the hero already has the seal
    Ready,      // the player has the item that the seal costs, or the materials to make that item
    NeedsLevel, // as Ready, but the hero's level is too low
    Gainable,   // the item is missing, but stages that the player has won drop it or the material for it
    Missing     // the item is missing, and the player can't win it yet
};
SealState HeroHints_Seal(const Card& card, int slot); // slot: 1 to 5
bool HeroHints_AllSealsSet(const Card& card);

struct HeroHints { // what the player can improve now
    bool star = false, skill = false, seal = false;
    bool any() const { return star || skill || seal; }
};
HeroHints HeroHints_Of(const Card& card); // checks what can be improved now; the player must own the hero

// True if the player doesn't own the hero yet, but has enough souls to summon him. Souls are items, and each
// hero has his own.
bool HeroHints_CanBeSummoned(const Card& card);
// True if the player can upgrade the hero now: give him a star or a seal (see above), or raise his rank.
bool HeroUI_IsCanPromote(const Card& card);
bool HeroUI_IsSkillCanUpdate(const Card& card); // true if the player can upgrade and pay for any skill
