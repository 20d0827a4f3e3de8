// The products that the player can buy, the month card first.
#pragma once

void ChargeMain_RefreshPayInfo(); // updates the products, if the screen is loaded
bool ChargeMain_GetPayState();    // true if the last purchase on this screen was the month card
