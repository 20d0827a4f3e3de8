// The dialogue of the heroes when a stage's fight begins (cfg_dialogue). Each line is shown only once.
#pragma once

void Dialogue_ShowDialogue(int stage); // shown over the battle, which is paused meanwhile
void Dialogue_Hide();
void Dialogue_SetTouchEnabled(bool on); // pass false while a box covers the dialogue
