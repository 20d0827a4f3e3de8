// The screen that shows the chosen stage (BarrierChoice.h) before the fight.
#pragma once

void Barrier_Update(); // updates the screen, if it is open
