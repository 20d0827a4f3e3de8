// The victory screen: shows stars, rewards, drops and levelled-up heroes in turn, then can be closed.
#pragma once
#include "game/GameDef.h"
#include <vector>

struct BattleReward {
    int barriertype = BATTLE_TYPE::Normal;
    int starflag = 0;
    bool fristflag = false; // the stage's first clear
    std::vector<int> item;  // ids of the won items; an id occurs once for each piece
    int shopType = 0;       // ShopType_... of a shop discovered in the battle, or 0
    // Set only for the arena. For a stage, these rewards come from its table row.
    int actorExp = 0, money = 0, gold = 0;
    bool isBestRank = false; // the player has reached his best rank in the arena
};
// Sets the rewards that the screen shows. Call it after loading the screen and before showing it.
void BattleWin_SetData(BattleReward reward);
