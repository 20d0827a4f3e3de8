// Tells the player that the team's level has risen, right after the update that brought it or, from a fight,
// after the victory screen.
#pragma once
#include "client/Common/AccountState.h"

struct LevelUpState {
    bool needShowLevelUpAfterBattle = false; // a rise waits to be shown
};
extern AccountState<LevelUpState> LevelUp;

void LevelUp_NeedShow(bool need);
