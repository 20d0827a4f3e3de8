// The dialogue of the heroes when a stage's fight begins (cfg_dialogue). Each line is shown only once.
#pragma once

void Dialogue_ShowDialogue(int stage); // pauses the battle, and shows the dialogue over it
void Dialogue_Hide();
void Dialogue_SetTouchEnabled(bool on); // pass false to ignore taps while the exit dialog is open
