// The next opponent of the gauntlet, and what both sides carry from fight to fight.
#pragma once
#include "game/Entity/Card.h"
#include "ui/AccountState.h"
#include <map>
#include <vector>

struct ProtectXianFightState {
    struct Hero { // mp is anger
        int hasHp = 0, maxHp = 0, hasMp = 0, maxMp = 100;
    };
    struct Survivor { // perhaps with no hit points left
        int pos = 0, guid = 0, hasHp = 0, hasMp = 0;
    };
    std::map<int, Hero> tabCanLineup;    // own heroes who may come, by guid
    CardMap tabMyCard, tabOtherCard;     // of the fight that is or was on, by slot
    std::vector<Survivor> tabRetMy;      // how the last one left the own heroes
    std::map<int, Survivor> tabRetOther; // and the opponent's, by hero
};
extern AccountState<ProtectXianFightState> ProtectXianFight;

// Lets the player choose among them.
void ProtectXianFight_setLineupCard(std::map<int, ProtectXianFightState::Hero> heroes);
void ProtectXianFight_setOtherLineupCard(std::map<int, ProtectXianFightState::Survivor> heroes);
struct FightStart {
    std::vector<CardAttrs> fighters; // on their own side's cells
    std::vector<int> skills;
    int stage = 0;
};
void ProtectXianFight_Start(const FightStart& fight);
void ProtectXianFight_CarryOver(bool won); // after the result has been shown
