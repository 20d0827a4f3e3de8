// A tooltip that describes a monster of a stage. It appears beside the finger.
#pragma once
#include "engine/Widget.h"

// Makes the tooltip open when the player touches the widget `head`, the monster's portrait.
void BarrierMonsterTips_OpenOnTouch(const NodePtr& head, int monsterId);
// Sets the monster that the tooltip describes, and the position of the finger. Call it before showing the
// tooltip.
void BarrierMonsterTips_SetData(Vec2 finger, int monsterId);
