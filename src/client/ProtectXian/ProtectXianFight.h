// The box that shows the next opponent in the gauntlet, and the fight against him.
#pragma once
#include "player/ProtectXianPart.h"
#include <map>
#include <vector>

// Stores which of the player's heroes can join the line-up, and opens the line-up screen.
void ProtectXianFight_setLineupCard(std::map<int, ProtectXianFightState::Hero> heroes);
// Stores what the opponent's heroes have left of their hp and anger after earlier fights.
void ProtectXianFight_setOtherLineupCard(std::map<int, ProtectXianFightState::FighterState> heroes);
struct FightStart {
    std::vector<CardAttrs> fighters; // the opponent's heroes; `pos`: the cell in his line-up, 1 to 9
    std::vector<int> skills;
    int stage = 0;
};
void ProtectXianFight_Start(const FightStart& fight);
// Saves the hp and anger of both sides for the next fight. Call it after the result screen.
void ProtectXianFight_CarryOver(bool won);
