// The screen that shows the player's new level and the features that it unlocks. It opens as soon as the
// server has sent the new level or, after a battle, at the end of the victory screen.
#pragma once
#include "ui/AccountState.h"

struct LevelUpState {
    bool needShowLevelUpAfterBattle = false; // a new level waits to be shown
    bool originData = true;                  // captainLvOldVal is not set yet
    int captainLvOldVal = 0;                 // the player's level when the screen was last shown
};
extern AccountState<LevelUpState> LevelUp;

// Stores the player's level, which the screen shows as the old one at the next new level. Only the first call after
// each login does anything.
void LevelUp_InitOrigin();
void LevelUp_NeedShow(bool need);
void LevelUp_ShowAfterBattle(); // opens the screen, if a new level waits to be shown
