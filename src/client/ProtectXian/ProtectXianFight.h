// The box that shows the next opponent in the gauntlet, a series of fights. Heroes start each fight with the
// hp and anger that they had after the last one; ProtectXianFightState stores these values for both sides.
#pragma once
#include "game/Entity/Card.h"
#include "ui/AccountState.h"
#include <map>
#include <vector>

struct ProtectXianFightState {
    // hasHp and hasMp are what a hero has left after a fight; 0 hp: he has fallen. Mp is his anger, which his
    // ultimate attack costs.
    struct Hero {
        int hasHp = 0, maxHp = 0, hasMp = 0, maxMp = 100;
    };
    struct FighterState {
        int pos = 0, guid = 0, hasHp = 0, hasMp = 0;
    };
    std::map<int, Hero> tabCanLineup;        // the player's heroes who can join the line-up, by guid
    CardMap tabMyCard, tabOtherCard;         // both sides of the current or last fight, by slot
    std::vector<FighterState> tabRetMy;      // the player's heroes after the last fight
    std::map<int, FighterState> tabRetOther; // the opponent's heroes after earlier fights, by hero id
};
extern AccountState<ProtectXianFightState> ProtectXianFight;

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
