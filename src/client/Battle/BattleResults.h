// What victory and defeat have in common: the ground of the fight behind them, and the way back to where it began.
#pragma once
#include "client/Battle/BattleWin.h"
#include "engine/Node.h"

struct BarrierRow;

const BarrierRow* BattleResults_Stage(int battleType); // that was fought; null for the others
// Behind everything; 0: as it looks in the last wave.
void BattleResults_ShowGround(const NodePtr& root, int battleType, int wave = 0);
void BattleResults_ShowData(int battleType); // who dealt which damage
void BattleResults_ShowVictory(BattleReward reward);
void BattleResults_ShowDefeat(int battleType);
void BattleResults_Dawn(); // over the screen that comes back; taps go through it
void BattleResults_GoBack(int battleType, bool won);
