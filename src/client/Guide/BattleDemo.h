// The battle in which a new player learns to fight.
#pragma once
#include "client/Common/AccountState.h"

struct BattleDemoState {
    bool isNewPlayer = false; // the first entry into the game begins with it
};
extern AccountState<BattleDemoState> BattleDemo;

void BattleDemo_SetPlayerState(bool isNew);
