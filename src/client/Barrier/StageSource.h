// Stages that drop something, as the lists of sources show them: of a hero's souls, of materials and of fragments. The
// rows are HeroUI/BarrierCell.
#pragma once
#include "client/Barrier/Barrier.h"
#include "engine/Views.h"
#include <functional>
#include <vector>

// What the player came for, asked when he goes there.
using StageTarget = std::function<BarrierEntryInfo()>;

// What a stage won with one or two stars shows besides its state: the way there, among recipes its chapter, in the list of
// souls both.
enum class StageHint { Arrow, Chapter, Souls };

// A row for each stage, with its state; a tap goes there, asks first, or says what is missing. Only a stage won with
// three stars is told of the target.
void StageSource_Fill(ListView& list, const std::vector<int>& stages, const StageTarget& target = {},
                      StageHint hint = StageHint::Arrow);
// One row, in a grid of the caller's.
void StageSource_FillRow(const NodePtr& row, const WidgetPtr& touch, int id, const StageTarget& target,
                         StageHint hint);
void StageSource_Refresh(); // the stages of all lists have changed
