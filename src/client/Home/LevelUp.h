// Celebrates that the team's level has risen, and says what that has opened: right after the update that brought it or,
// from a fight, after the victory screen.
#pragma once
#include "ui/AccountState.h"

struct LevelUpState {
    bool needShowLevelUpAfterBattle = false; // a rise waits to be shown
    bool originData = true;                  // what the next rise is compared with is still to be taken:
    int captainLvOldVal = 0, curStaminaOldVal = 0, staminaLimitOldVal = 0, heroLvLimitOldVal = 0;
};
extern AccountState<LevelUpState> LevelUp;

void LevelUp_InitOrigin(); // once after each login
void LevelUp_NeedShow(bool need);
void LevelUp_ShowAfterBattle(); // if a rise waits
