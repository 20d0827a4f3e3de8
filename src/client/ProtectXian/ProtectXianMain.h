// The gauntlet: twelve stages, each against one opponent's line-up. All heroes but the leading one keep their
// hp from fight to fight. The screen shows the stages as the lamps of a lighthouse.
#pragma once
#include "ui/AccountState.h"
#include "ui/HeroHead.h"
#include <vector>

struct ProtectXianMainState {
    static constexpr int Stages = 12, Done = Stages + 1;
    int barrierid = 0;   // current stage, 1 to 12; Done: all are won; 0: not known yet
    int replaytimes = 0; // how often the player can start again from stage 1 today
    std::int64_t otherActorId = 0;
    int otherFlag = 0;                     // opponent is 1: a computer player of the arena, 0: a person
    bool hasPrize = false;                 // the chest of the stage that was won is still closed
    std::vector<HeroFace> tabPlayerLineup; // heroes of an opponent who is a player
    bool isOutdated = false;               // a new day has begun since the data arrived
};
extern AccountState<ProtectXianMainState> ProtectXianMain;

void ProtectXianMain_setData(int stage, int replays, std::int64_t opponent, int flag);
void ProtectXianMain_setUpdataInfo(int stage, int replays);
void ProtectXianMain_setPlayerLineup(std::vector<HeroFace> heroes);
void ProtectXianMain_Refresh();                      // redraws the screen, if it is shown
void ProtectXianMain_NewDay();                       // the screen asks the server again when it is shown next
std::vector<HeroFace> ProtectXianMain_GetOpponent(); // the opponent's heroes, in the order of their cells
void ProtectXianMain_OpenChest(); // call when the prize has arrived: plays the chest's opening
