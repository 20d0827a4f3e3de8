// The main screen of the gauntlet: twelve fights in a row, each against another opponent's heroes. Between
// the fights only the leading hero recovers. The screen shows the fights as the lamps of a lighthouse.
#pragma once
#include "ui/AccountState.h"
#include "ui/HeroHead.h"
#include <vector>

struct ProtectXianMainState {
    static constexpr int StageCount = 12, AllWon = StageCount + 1;
    int barrierid = 0;   // current stage, 1 to 12, or AllWon; 0: not known yet
    int replaytimes = 0; // how often the player can start again from stage 1 today
    std::int64_t otherActorId = 0;
    int otherFlag = 0;                     // 1: the opponent is a computer player of the arena; 0: a person
    bool hasPrize = false;                 // the chest for the last victory is still closed
    std::vector<HeroFace> tabPlayerLineup; // the opponent's heroes, if he is a person
    bool isOutdated = false;               // a new day has begun since the data arrived
};
extern AccountState<ProtectXianMainState> ProtectXianMain;

void ProtectXianMain_setData(int stage, int replays, std::int64_t opponent, int flag);
void ProtectXianMain_setUpdataInfo(int stage, int replays);
void ProtectXianMain_setPlayerLineup(std::vector<HeroFace> heroes);
void ProtectXianMain_Refresh(); // redraws the screen, if it is shown
// Requests the state of the gauntlet (a series of fights) again: at once if the screen is shown, otherwise
// when it is shown next. Call it when a new day begins.
void ProtectXianMain_NewDay();
std::vector<HeroFace> ProtectXianMain_GetOpponent(); // the opponent's heroes, in line-up order
void ProtectXianMain_OpenChest(); // plays the opening of the chest; call when its contents have arrived
