// The pause menu of a battle: give up, switch the sound, continue. Also saves the sound settings before a
// battle and restores them afterwards, so that switching the sound here affects only the current battle.
#pragma once
#include "engine/Node.h"

void BattlePauseBox_Show(const ScenePtr& battle); // call with the engine already paused
void BattlePauseBox_Hide();
void BattlePauseBox_GetMusicState();    // saves the settings; call before the battle's music starts
void BattlePauseBox_ReturnMusicState(); // restores them, when the battle and its result screens are closed
void BattlePauseBox_KeepMusicState();   // instead of restoring: keeps the settings made in the battle
