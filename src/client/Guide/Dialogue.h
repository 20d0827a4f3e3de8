// What the heroes say to each other when a stage's fight begins.
#pragma once

void Dialogue_ShowDialogue(int stage); // over the battle, whose clock stands meanwhile
void Dialogue_Hide();
