// Creates the battle cards of an account's heroes, with all their bonuses, and computes their power.
#pragma once
#include "game/Entity/Card.h"
#include "server/Account.h"

// Returns the heroes of a line-up with full hp, by their slot in the battle. `lineup` is a LineupType; its
// first cell becomes slot `firstSlot`.
CardMap Fighters_Of(const Account& account, int lineup, int firstSlot = 1);
CardPtr Fighters_ForHero(const Account& account, int hero); // null if the account doesn't own the hero
int Fighters_Power(const CardMap& side);
void Fighters_ScaleTo(CardMap& side, int power); // changes hp, attack and defence by the same percentage
int Fighters_Power(const Account& account);      // the power that other players see: that of the main line-up
