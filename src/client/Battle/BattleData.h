// The damage list of the last battle: how much each fighter has dealt.
#pragma once

void BattleData_setParam(int battleType); // call after loading, before showing the screen
