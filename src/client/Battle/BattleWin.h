// The victory screen: stars, gains, drops, heroes who rise, one after the other; then it may be closed.
#pragma once
#include "game/GameDef.h"
#include <vector>

struct BattleReward {
    int barriertype = BATTLE_TYPE::Normal;
    int starflag = 0;
    bool fristflag = false; // the stage's first clear
    std::vector<int> item;  // an id for each piece
    int shopType = 0;       // the shop that the battle has opened (ShopType_...)
    // Only of the arena; for stages their row says it.
    int actorExp = 0, money = 0, gold = 0;
    int historyRank = 0, currentRank = 0;
};
void BattleWin_SetData(BattleReward reward); // after loading, before showing
