// The portraits that a player can choose. Some are free; for the others he needs the hero, with this advance
// level.
#pragma once

constexpr bool Portrait_IsFree(int heroId) { return heroId >= 1 && heroId <= 5; }
constexpr int Portrait_AdvanceLevel = 4;
