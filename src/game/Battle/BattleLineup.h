// Creates the cards of the fighters in a battle, with their slots and full hp, from heroes, monsters or
// computer opponents.
#pragma once
#include "game/Battle/HeroController.h"

// Prepares a card for a battle: sets its slot, restores full hp, and removes the anger and the statuses of an
// earlier battle.
void BattleLineup_PrepareCard(Card& card, int slot);
CardPtr BattleLineup_Copy(const Card& hero, int slot); // returns a copy of the card, ready for a battle
// Creates a hero without equipment. All his skills have the level `skillLevel`. `advance`, his advance level
// (rank), counts from 0, `star` from 1.
CardPtr BattleLineup_Hero(int slot, int heroId, int level, int star, int advance, int skillLevel);
// Creates one wave of monsters. `group` has nine monster ids for the slots from `firstSlot` on, 0 for an
// empty slot. Monsters start with the anger of their table row.
CardMap BattleLineup_Monsters(const std::vector<int>& group,
                              int firstSlot = HeroControllerState::CardIndex.enemy.Begin);
// Creates the heroes of a computer opponent of the arena (a row of cfg_arenadummy), on the slots from
// `firstSlot` on. Empty if there is no such row.
CardMap BattleLineup_Dummy(int arenaDummy, int firstSlot);
