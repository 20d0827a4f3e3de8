// The pause menu of a battle: give up, switch the sound, continue. Also saves the sound settings before a
// battle and restores them afterwards, so that switching the sound here affects only the current battle.
#pragma once
#include "engine/Node.h"

// Opens the menu over the battle's scene. Call it when the engine is already paused.
void BattlePauseBox_Show(const ScenePtr& battle);
void BattlePauseBox_Hide();
// Saves the sound settings. Call it before the battle's music starts.
void BattlePauseBox_GetMusicState();
// Restores the saved sound settings. Call it when the battle and its result screens are closed.
void BattlePauseBox_ReturnMusicState();
// Drops the saved sound settings, so that those that the player made during the battle stay.
void BattlePauseBox_KeepMusicState();
