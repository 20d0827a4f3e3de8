// The next opponent of the gauntlet, and the hp and anger that both sides keep from fight to fight.
#pragma once
#include "game/Entity/Card.h"
#include "ui/AccountState.h"
#include <map>
#include <vector>

struct ProtectXianFightState {
    struct Hero { // mp is anger
        int hasHp = 0, maxHp = 0, hasMp = 0, maxMp = 100;
    };
    struct Survivor { // hasHp is 0 for a fallen hero
        int pos = 0, guid = 0, hasHp = 0, hasMp = 0;
    };
    std::map<int, Hero> tabCanLineup;    // own heroes who can join the line-up, by guid
    CardMap tabMyCard, tabOtherCard;     // fighters of the current or last fight, by slot
    std::vector<Survivor> tabRetMy;      // own heroes after the last fight
    std::map<int, Survivor> tabRetOther; // the opponent's heroes after earlier fights, by hero id
};
extern AccountState<ProtectXianFightState> ProtectXianFight;

// Stores the heroes who can join, and opens the line-up screen.
void ProtectXianFight_setLineupCard(std::map<int, ProtectXianFightState::Hero> heroes);
void ProtectXianFight_setOtherLineupCard(std::map<int, ProtectXianFightState::Survivor> heroes);
struct FightStart {
    std::vector<CardAttrs> fighters; // the opponent's heroes; `pos` is the cell on their own side
    std::vector<int> skills;
    int stage = 0;
};
void ProtectXianFight_Start(const FightStart& fight);
// Call after the result screen: keeps both sides' hp and anger for the next fight.
void ProtectXianFight_CarryOver(bool won);
