// What the heroes say to each other when a stage's fight begins, each line once (cfg_dialogue).
#pragma once

void Dialogue_ShowDialogue(int stage); // over the battle, whose clock stands meanwhile
void Dialogue_Hide();
void Dialogue_SetTouchEnabled(bool on); // off while a box lies over it
