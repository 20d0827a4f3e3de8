// The background of a battle.
#pragma once
#include "engine/Node.h"
#include "game/GameDef.h"

struct BarrierRow;
class CfgRow;

// Creates the background of a wave (1 to 3): the one in row `place` of cfg_battlescene, or the fixed one of
// some battle types. Without `place`, always returns null.
NodePtr Ground_Create(const CfgRow* place, int wave, int battleType);

// Puts a battle's background behind everything on a screen and removes the previous one. If `stage` is null,
// uses the background in row 1 of cfg_battlescene. `wave` 0: shows the stage's last wave.
void Ground_Show(const NodePtr& root, const BarrierRow* stage, int battleType = BATTLE_TYPE::Normal,
                 int wave = 0);
