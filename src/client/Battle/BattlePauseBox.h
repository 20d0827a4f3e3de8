// The box of the pause button: give up, sound, go on. It also keeps the sound from before the battle: what the player
// switches here holds for this battle alone.
#pragma once
#include "engine/Node.h"

void BattlePauseBox_Show(const ScenePtr& battle); // the engine stands still already
void BattlePauseBox_Hide();
void BattlePauseBox_GetMusicState();    // before a battle's own music starts
void BattlePauseBox_ReturnMusicState(); // once the battle and its result screens are over
void BattlePauseBox_KeepMusicState();   // as it was set in the battle
