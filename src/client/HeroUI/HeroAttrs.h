// The five attributes that are shown for a hero: life, attack, magical attack, defence, magical defence.
#pragma once
#include "game/Entity/Card.h"
#include <array>
#include <string>
#include <vector>

using HeroAttrs = std::array<double, 5>;
HeroAttrs HeroUI_BaseAttrCalc(const Card& card);
HeroAttrs HeroUI_PlusAttrCalc(const Card& card); // what seals, advance levels and equipment add
std::string HeroAttrs_GetName(std::size_t index);
// One line for each attribute that has risen: "生命+30".
std::vector<std::string> HeroAttrs_Gains(const HeroAttrs& before, const HeroAttrs& after,
                                         const char* sign = "+");
