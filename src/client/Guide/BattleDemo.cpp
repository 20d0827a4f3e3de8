#include "client/Guide/BattleDemo.h"

AccountState<BattleDemoState> BattleDemo;

void BattleDemo_SetPlayerState(bool isNew) { BattleDemo->isNewPlayer = isNew; }

bool BattleDemo_ShowBattleDemo(BattleDemoHandler, int) { return false; } // its steps have not been built yet
