// Functions for the victory and the defeat screen: the battlefield as their background, and the return to the
// screen where the battle was started.
#pragma once
#include "client/Battle/BattleWin.h"
#include "engine/Node.h"

struct BarrierRow;

// Returns the table row of the stage that was fought. Null if the battle had no stage.
const BarrierRow* BattleResults_Stage(int battleType);
// Adds the battlefield as the background of a screen. `wave` 0: as it looks in the last wave.
void BattleResults_ShowGround(const NodePtr& root, int battleType, int wave = 0);
void BattleResults_ShowData(int battleType); // opens the list of the damage that each fighter has dealt
void BattleResults_ShowVictory(BattleReward reward);
void BattleResults_ShowDefeat(int battleType);
void BattleResults_FadeIn(); // covers the screen with a dark overlay that fades out; taps pass through it
void BattleResults_GoBack(int battleType, bool won); // opens the screen where the battle was started
