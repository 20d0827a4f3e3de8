// Creates the fighters of a battle, on their slots and with full hp, from
// heroes, monsters or computer opponents.
#pragma once
#include "game/Battle/HeroController.h"

// Puts a card on its slot, with full hp, no anger and no status from an earlier battle.
void BattleLineup_Ready(Card& card, int slot);
CardPtr BattleLineup_Copy(const Card& hero, int slot); // copies the hero with its present attributes
// A hero whose skills all have the same level. The other numbers are as for a player's
// hero: `advance` from 0, `star` from 1.
CardPtr BattleLineup_Hero(int slot, int hero, int level, int star, int advance, int skillLevel);
// One wave of a stage: nine monster ids for the slots from `firstSlot` on, 0 for an empty slot. Monsters
// start with the anger of their table row.
CardMap BattleLineup_Monsters(const std::vector<int>& group,
                              int firstSlot = HeroControllerState::CardIndex.enemy.Begin);
// The line-up of a computer opponent of the arena (a row of cfg_arenadummy), on the slots from
// `firstSlot` on. Empty if there is no such row.
CardMap BattleLineup_Dummy(int arenaDummy, int firstSlot);
