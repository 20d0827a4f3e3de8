// What a skill of a hero does at his level, beside the finger.
#pragma once
#include "engine/Types.h"
#include <string>
#include <vector>

struct SkillTipData {
    int guid = 0, slot = 0; // whose skill, 1 to 6
    bool whole = false; // with its name, what it costs, and what unlocks it: where the screen doesn't say so
    Vec2 finger{568, 320};
};
void SkillTip_SetData(const SkillTipData& data); // before it is shown

// What one more level adds to it, a line each; an empty one for what has no words.
std::vector<std::string> SkillTip_GetGains(int guid, int slot);

// 1 to 10, as the tables count them; 0 when there is none.
double SkillTip_GetCardCerternAttrVal(int guid, int number);
