// The five attributes that the screens about one hero speak of: life, attack and defence, plain and magical.
#pragma once
#include "game/Entity/Card.h"
#include <array>
#include <string>
#include <vector>

using HeroAttrs = std::array<double, 5>;
HeroAttrs HeroUI_BaseAttrCalc(const Card& card);
HeroAttrs HeroUI_PlusAttrCalc(const Card& card); // what seals, stages and equipment add
std::string HeroAttrs_GetName(std::size_t index);
// A line for each that rose: "生命+30".
std::vector<std::string> HeroAttrs_Gains(const HeroAttrs& before, const HeroAttrs& after,
                                         const char* sign = "+");
