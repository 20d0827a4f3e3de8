// Where a battle is fought.
#pragma once
#include "engine/Node.h"
#include "game/GameDef.h"

struct BarrierRow;
class CfgRow;

// A row of cfg_battlescene, as it looks in that wave, or the mode's own ground; null: nowhere.
NodePtr Ground_Create(const CfgRow* place, int wave, int battleType);

// Behind everything on a screen, in place of the one before. `stage`: null is the first there is; `wave`: 0 is its last.
void Ground_Show(const NodePtr& root, const BarrierRow* stage, int battleType = BATTLE_TYPE::Normal,
                 int wave = 0);
