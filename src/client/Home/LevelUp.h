// Shows the player's new level and the features that it unlocks. Opens right after the update that brought
// the level or, after a battle, at the end of the victory screen.
#pragma once
#include "ui/AccountState.h"

struct LevelUpState {
    bool needShowLevelUpAfterBattle = false; // a new level waits to be shown
    bool originData = true;                  // the values below are not set yet
    int captainLvOldVal = 0, curStaminaOldVal = 0, staminaLimitOldVal = 0, heroLvLimitOldVal = 0;
};
extern AccountState<LevelUpState> LevelUp;

void LevelUp_InitOrigin(); // sets the values to compare with, once after each login
void LevelUp_NeedShow(bool need);
void LevelUp_ShowAfterBattle(); // opens the screen, if a new level waits to be shown
