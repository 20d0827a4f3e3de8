// What victory and defeat have in common: the ground of the fight behind them, and the way back to where it began.
#pragma once
#include "engine/Node.h"

struct BarrierRow;

const BarrierRow* BattleResults_Stage(int battleType);              // that was fought; null for the others
void BattleResults_ShowGround(const NodePtr& root, int battleType); // of its last wave, behind everything
void BattleResults_ShowData(int battleType);                        // who dealt which damage
void BattleResults_GoBack(int battleType, bool won);
