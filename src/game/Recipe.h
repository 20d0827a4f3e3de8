// What it takes to make things out of what lies in a bag. Compose button, the marks of the hero lists and the local
// server ask here. The bag comes in as a function: how many of an item there are.
#pragma once
#include "game/Goods.h"
#include <functional>
#include <map>
#include <optional>
#include <vector>

using BagCount = std::function<int(int itemId)>;

bool Recipe_Has(int itemId); // a row, though perhaps one of a base material
// For one piece; none: a base material, which stages drop.
std::vector<ItemCount> Recipe_Materials(int itemId);

int Recipe_Fragments(int itemId); // so many of its fragments make it; 0: it isn't made of any

// What making so many takes out of the bag, where what is short is made of its own materials. Nothing: it can't be done.
std::optional<std::map<int, int>> Recipe_Take(int itemId, int count, const BagCount& bag);

// Can stages that have been passed drop what is missing? Of a thing that is made, its first short material decides.
bool Recipe_CanBeGained(int itemId, const BagCount& bag, int lastStage, int lastEliteStage);
