// The gauntlet: a lighthouse with twelve lamps, and who holds the next one. What is known of it outlives the screens.
#pragma once
#include "ui/AccountState.h"
#include "ui/HeroHead.h"
#include <vector>

struct ProtectXianMainState {
    static constexpr int Stages = 12, Done = Stages + 1;
    int barrierid = 0;   // 1 to 12, Done behind the last one; 0: the server has not been asked
    int replaytimes = 0; // how often it may be begun anew today
    std::int64_t otherActorId = 0;
    int otherFlag = 0;                     // 1: one of the arena's own fighters, 0: a player
    bool hasPrize = false;                 // the chest of the stage that was won is still closed
    std::vector<HeroFace> tabPlayerLineup; // of an opponent who is a player
    bool isOfYesterday = false;            // all of this
};
extern AccountState<ProtectXianMainState> ProtectXianMain;

void ProtectXianMain_setData(int stage, int replays, std::int64_t opponent, int flag);
void ProtectXianMain_setUpdataInfo(int stage, int replays);
void ProtectXianMain_setPlayerLineup(std::vector<HeroFace> heroes);
void ProtectXianMain_Refresh();                      // while it is shown
void ProtectXianMain_NewDay();                       // has begun: it asks the server when it is seen
std::vector<HeroFace> ProtectXianMain_GetOpponent(); // the heroes, in the order of their cells
void ProtectXianMain_OpenChest();                    // it has given what it held
