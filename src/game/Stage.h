// What can be fought, by the kind of battle (BATTLE_TYPE): each kind has a number space of its own.
#pragma once
#include "game/Scp/Rows.h"
#include <functional>

// The row whose monsters are fought and whose gains are won. Trials are named by their row of cfg_virtrialbarrier.
// Null: there is no such stage, or the kind fights players.
const BarrierRow* findStage(int battleType, int id);

// What a win drops, an item id for each piece. `random` answers a number from its first to its last.
std::vector<int> drawDrops(const BarrierRow& stage, bool firstPerfectWin,
                           const std::function<int(int, int)>& random);
