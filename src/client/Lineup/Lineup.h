// Before each fight of the player's: whom he takes along, and which two skills of the leading hero. The line-up of its
// kind is saved, then the fight is asked for.
#pragma once
#include "game/GameDef.h"
#include <functional>
#include <map>

// What the screen before it hands over.
struct LineupEntryInfo {
    int type = LineupType::LEVEL;                         // which line-up
    int barrierId = 0, barriertype = BATTLE_TYPE::Normal; // the stage to be fought
    // Or what else asks for a fight, once the line-up is saved; it ends the wait (Loading). With neither of them the
    // line-up is only saved, and the screen closes.
    std::function<void()> fight = {};
    // In the gauntlet who may come, by guid, and how he came out of the last fight.
    struct Wounds {
        double hpPercent = 100, mpPercent = 0;
    };
    std::map<int, Wounds> wounds = {};
};
void Lineup_SetData(const LineupEntryInfo& entry); // before it is shown
int Lineup_GetType(); // the last one that was shown: with it the player went into his fight
