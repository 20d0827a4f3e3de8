// The tooltip that explains what a hero's skill does at its current level.
#pragma once
#include "engine/Types.h"
#include <string>
#include <vector>

// The screen that opens the tooltip. On the line-up screen the tooltip also shows the skill's name, its cost
// and what unlocks it.
enum SkillTipCaller { SkillTipCaller_HeroUI, SkillTipCaller_Lineup };
// These set where the tooltip opens, and which skill of which hero it explains (`slot`: 1 to 6). Call both
// before showing the tooltip.
void SkillTip_SetTouchPoint(Vec2 touchPoint);
void SkillTip_SetCardGuidAndSkillIndex(int guid, int slot, SkillTipCaller caller);

// Returns what one more level of the skill adds: a line of text for each of its effects, empty if the effect
// has no text.
std::vector<std::string> SkillTip_GetGains(int guid, int slot);

// Returns the value of one of the hero's attributes. `number` is the attribute's number in the design tables,
// 1 to 10. Returns 0 if there is no such hero or attribute.
double SkillTip_GetCardCerternAttrVal(int guid, int number);
