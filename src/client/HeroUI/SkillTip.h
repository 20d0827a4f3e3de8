// A tooltip beside the touch: what a hero's skill does at its current level.
#pragma once
#include "engine/Types.h"
#include <string>
#include <vector>

// Opened from the line-up, the tip also shows the skill's name, its cost and what unlocks it.
enum SkillTipCaller { SkillTipCaller_HeroUI, SkillTipCaller_Lineup };
// Call both before showing the tip.
void SkillTip_SetTouchPoint(Vec2 finger);
void SkillTip_SetCardGuidAndSkillIndex(int guid, int slot, SkillTipCaller caller); // slot: 1 to 6

// What one more level of the skill adds, one line per effect. The line is empty if the effect has no text.
std::vector<std::string> SkillTip_GetGains(int guid, int slot);

// The hero's value of an attribute, numbered 1 to 10 as in the tables; 0 if there is none.
double SkillTip_GetCardCerternAttrVal(int guid, int number);
