// A tooltip beside the touch that describes a monster of a stage.
#pragma once
#include "engine/Widget.h"

void BarrierMonsterTips_OpensOn(const NodePtr& head, int monsterId); // `head` must be a widget
void BarrierMonsterTips_SetData(Vec2 finger, int monsterId);         // call before showing the tip
