// The numbers in the texts about a hero's skills.
#pragma once
#include "game/Entity/Card.h"
#include <string>
#include <vector>

// Inserts the skill's values at this level into `pattern`, the second part of its description.
std::string SkillTip_CalcSkillValue(const std::string& pattern, const Card& card, const SkillRow& skill,
                                    int level);

// Returns what one more level of the skill adds: a line of text for each of its effects, empty if the effect
// has no text.
std::vector<std::string> SkillTip_GetGains(const Card& card, const SkillRow& skill);
