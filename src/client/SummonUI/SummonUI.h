// The screen with the three boxes from which the player draws random heroes and items.
#pragma once

// Updates the prices, the countdowns to free draws and the numbers of free draws, if the screen is loaded.
void SummonUI_CdTimeUpdate();
