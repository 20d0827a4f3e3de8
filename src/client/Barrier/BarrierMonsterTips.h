// Whom one will meet on a stage, beside the finger that lies on him.
#pragma once
#include "engine/Widget.h"

void BarrierMonsterTips_OpensOn(const NodePtr& head, int monsterId); // a widget, as those of Common/HeroHead
void BarrierMonsterTips_SetData(Vec2 finger, int monsterId);         // before it is shown
