// Fills lists of the stages that drop a certain thing: souls (items that summon a hero), materials or
// fragments. The layout of a row is HeroUI/BarrierCell.
#pragma once
#include "client/StageData/BarrierChoice.h"
#include "engine/Views.h"
#include <functional>
#include <vector>

// Called when the player taps a stage with three stars. Returns which item he wants to win there; the fields
// for the stage may stay empty, because the caller sets them.
using StageTarget = std::function<BarrierEntryInfo()>;

// What the row of a stage shows if the player has only one or two stars there. Arrow: an arrow at the right
// end. Chapter: the name of the stage's chapter (for materials of a recipe). Souls: both (for SoulList.h).
enum class StageHint { Arrow, Chapter, Souls };

// Fills the list with a row for each stage. A tap on a stage with three stars opens it, and `target` says
// which item the player wants there. With one or two stars, a message box first says that he can't repeat
// this stage without fighting, and asks whether he wants to fight. Without stars, the stage stays closed, and
// a text says which level the player needs or that he hasn't got there yet.
void StageSource_Fill(ListView& list, const std::vector<int>& stages, const StageTarget& target = {},
                      StageHint hint = StageHint::Arrow);
// Fills the row of one stage, for callers that create the rows themselves. A tap on `touch` opens the stage.
void StageSource_FillRow(const NodePtr& row, const WidgetPtr& touch, int id, const StageTarget& target,
                         StageHint hint);
void StageSource_Refresh(); // updates all filled rows; call it when attempts or stars of a stage have changed
