#include "client/Home/LevelUp.h"

AccountState<LevelUpState> LevelUp;

void LevelUp_NeedShow(bool need) { LevelUp->needShowLevelUpAfterBattle = need; }
