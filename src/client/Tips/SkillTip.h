// The tooltip that explains what a hero's skill does at its current level.
#pragma once
#include "engine/Types.h"

// The screen that opens the tooltip. On the line-up screen the tooltip also shows the skill's name, its cost
// and what unlocks it.
enum SkillTipCaller { SkillTipCaller_HeroUI, SkillTipCaller_Lineup };
// These set where the tooltip opens, and which skill of which hero it explains (`slot`: 1 to 6). Call both
// before showing the tooltip.
void SkillTip_SetTouchPoint(Vec2 touchPoint);
void SkillTip_SetCardGuidAndSkillIndex(int guid, int slot, SkillTipCaller caller);
