// Lists of stages that drop something: a hero's souls, materials or fragments. The layout of a row is
// HeroUI/BarrierCell.
#pragma once
#include "client/Barrier/Barrier.h"
#include "engine/Views.h"
#include <functional>
#include <vector>

// Returns the item that the player wants; called when he taps a stage.
using StageTarget = std::function<BarrierEntryInfo()>;

// What the row of a stage with one or two stars shows besides its state: an arrow, the chapter (in recipes),
// or both (in the list of souls).
enum class StageHint { Arrow, Chapter, Souls };

// Fills the list with a row for each stage. A tap on a stage with three stars opens it. With one or two
// stars, a message box first asks whether to open it, because it can't be swept (repeated without fighting).
// Without stars, it stays closed, and a text says which level the player needs or that he hasn't got there
// yet. `target` is called only for a stage with three stars.
void StageSource_Fill(ListView& list, const std::vector<int>& stages, const StageTarget& target = {},
                      StageHint hint = StageHint::Arrow);
// Fills a single row, for callers with a grid of their own.
void StageSource_FillRow(const NodePtr& row, const WidgetPtr& touch, int id, const StageTarget& target,
                         StageHint hint);
void StageSource_Refresh(); // updates the rows of all lists, after stages have changed
