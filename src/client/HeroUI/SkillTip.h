// What a skill of a hero does at his level, beside the finger.
#pragma once
#include "engine/Types.h"
#include <string>
#include <vector>

// The line-up doesn't say a skill's name, what it costs and what unlocks it: there the tip does.
enum SkillTipCaller { SkillTipCaller_HeroUI, SkillTipCaller_Lineup };
// Both before it is shown.
void SkillTip_SetTouchPoint(Vec2 finger);
void SkillTip_SetCardGuidAndSkillIndex(int guid, int slot, SkillTipCaller caller); // slot: 1 to 6

// What one more level adds to it, a line each; an empty one for what has no words.
std::vector<std::string> SkillTip_GetGains(int guid, int slot);

// 1 to 10, as the tables count them; 0 when there is none.
double SkillTip_GetCardCerternAttrVal(int guid, int number);
