// Who dealt which damage in the last battle.
#pragma once

void BattleData_setParam(int battleType); // after loading, before showing
