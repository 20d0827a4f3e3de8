// The dialog that lists how much damage each fighter has dealt in the last battle.
#pragma once

// Sets the type of the last battle (BATTLE_TYPE): it decides whether the enemies are shown as heroes or as
// monsters. Call it after loading the screen and before showing it.
void BattleData_setParam(int battleType);
