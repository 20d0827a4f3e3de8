// Recipes: the materials from which an item is composed, and whether the player's bag has enough of them. The
// client and the local server (src/server) both use this. The bag is passed as a function that returns how
// many pieces of an item it has.
#pragma once
#include "game/Goods.h"
#include <functional>
#include <map>
#include <optional>
#include <vector>

using BagCount = std::function<int(int itemId)>;

// True if cfg_complexitem has a row for the item. Some items with a row have no materials, so they can't be
// composed.
bool Recipe_Exists(int itemId);
// Returns the materials for one piece of the item. Empty if it can't be composed.
std::vector<ItemCount> Recipe_Materials(int itemId);

int Recipe_Fragments(int itemId); // how many fragments make up the item; 0: it can't be composed

// Returns what composing `count` pieces of an item would take from the bag, as item id -> count. Missing
// materials are composed, too, if possible. No value if something is still missing.
std::optional<std::map<int, int>> Recipe_ItemsNeeded(int itemId, int count, const BagCount& bag);

// Finds the material that the player lacks for a recipe. Returns true if he can win it in a stage that he has
// already passed. If several materials are missing, checks only the first one.
bool Recipe_CanWinMissingMaterial(int itemId, const BagCount& bag, int lastStage, int lastEliteStage);
