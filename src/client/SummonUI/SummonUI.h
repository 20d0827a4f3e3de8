// The screen with the three boxes from which the player draws random heroes and items.
#pragma once

// Updates the prices, the countdowns to free draws and the numbers of free draws, if the screen is loaded.
void SummonUI_CdTimeUpdate();

// Returns true if the player has opened the box of this type with a tap. All boxes close again when the screen is
// shown the next time.
bool SummonUI_IsBoxOpen(int type);
