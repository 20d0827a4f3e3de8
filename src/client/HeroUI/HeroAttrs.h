// The five attributes that are shown for a hero: life, attack, magical attack, defence, magical defence.
#pragma once
#include "game/Entity/Card.h"
#include <array>
#include <string>
#include <vector>

using HeroAttrs = std::array<double, 5>;
HeroAttrs HeroUI_BaseAttrCalc(const Card& card); // the hero's attributes without any bonus
// The bonuses to the hero's attributes from equipment, advance levels (ranks) and seals (steps towards the
// next rank).
HeroAttrs HeroUI_PlusAttrCalc(const Card& card);
std::string HeroAttrs_GetName(std::size_t index);
// Returns a text like "生命+30" for each attribute that has risen.
std::vector<std::string> HeroAttrs_Gains(const HeroAttrs& before, const HeroAttrs& after,
                                         const char* sign = "+");
