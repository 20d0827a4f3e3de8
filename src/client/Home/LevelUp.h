// The screen that shows the player's new level and the features that it unlocks. It opens as soon as the
// server has sent the new level or, after a battle, at the end of the victory screen.
#pragma once
#include "ui/AccountState.h"

struct LevelUpState {
    bool needShowLevelUpAfterBattle = false; // a new level waits to be shown
    bool originData = true;                  // the values below are not set yet
    int captainLvOldVal = 0, curStaminaOldVal = 0, staminaLimitOldVal = 0, heroLvLimitOldVal = 0;
};
extern AccountState<LevelUpState> LevelUp;

// Stores the player's level, stamina, full stamina and the level limit of his heroes. At the next new level,
// the screen shows these as the old values, then stores the new ones. So only the first call after each login
// does anything.
void LevelUp_InitOrigin();
void LevelUp_NeedShow(bool need);
void LevelUp_ShowAfterBattle(); // opens the screen, if a new level waits to be shown
