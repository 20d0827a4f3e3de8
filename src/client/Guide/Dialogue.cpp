#include "client/Guide/Dialogue.h"

// There are no stories yet.
void Dialogue_ShowDialogue(int) {}
void Dialogue_Hide() {}
