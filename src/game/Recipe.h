// Recipes: the materials of an item, and whether a bag has enough of them. Used by the compose
// screen, the marks in the hero lists and the local server. The bag is passed as a function
// that returns how many of an item it has.
#pragma once
#include "game/Goods.h"
#include <functional>
#include <map>
#include <optional>
#include <vector>

using BagCount = std::function<int(int itemId)>;

bool Recipe_Has(int itemId); // true if cfg_complexitem has the item; it has some base materials, too
// Materials for one piece. Empty for a base material, which stages drop.
std::vector<ItemCount> Recipe_Materials(int itemId);

int Recipe_Fragments(int itemId); // fragments needed for one piece; 0 if it has no materials

// Returns the items that composing `count` pieces takes from the bag: item id and count. Missing materials
// are composed, too, if the bag has what they need. No value if something is still missing.
std::optional<std::map<int, int>> Recipe_Take(int itemId, int count, const BagCount& bag);

// True if a stage that the player has already passed drops the missing base material. If several materials of
// a recipe are missing, checks only the first one.
bool Recipe_CanBeGained(int itemId, const BagCount& bag, int lastStage, int lastEliteStage);
