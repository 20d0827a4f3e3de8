// The three boxes from which the player summons heroes.
#pragma once

void SummonUI_CdTimeUpdate(); // updates prices, countdowns and counts, if the screen is loaded
