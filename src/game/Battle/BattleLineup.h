// Fighters for a battle, made from the design tables: on their slots, with full hp.
#pragma once
#include "game/Battle/HeroController.h"

// Onto its slot, with full hp, no anger and no effect of an earlier fight.
void BattleLineup_Ready(Card& card, int slot);
CardPtr BattleLineup_Copy(const Card& hero, int slot); // as it is now
// A hero with all its skills at one level; level, star and advance level as a player has them.
CardPtr BattleLineup_Hero(int slot, int hero, int level, int star, int advance, int skillLevel);
// A stage's wave: nine monster ids for the slots from the first one on, 0 an empty place. Monsters bring their first
// anger along.
CardMap BattleLineup_Monsters(const std::vector<int>& group,
                              int firstSlot = HeroControllerState::CardIndex.enemy.Begin);
// A computer opponent of the arena, on the slots from the first one on; empty when there is no such row.
CardMap BattleLineup_Dummy(int arenaDummy, int firstSlot);
