// A tooltip that describes a monster of a stage. It appears beside the finger.
#pragma once
#include "engine/Widget.h"

void BarrierMonsterTips_OpensOn(const NodePtr& head, int monsterId); // a touch of the widget `head` opens it
void BarrierMonsterTips_SetData(Vec2 finger, int monsterId);         // call before showing the tooltip
