#include "client/Guide/BattleDemo.h"

AccountState<BattleDemoState> BattleDemo;

void BattleDemo_SetPlayerState(bool isNew) { BattleDemo->isNewPlayer = isNew; }
