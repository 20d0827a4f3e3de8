// The screen where players buy diamonds for real money. Its first product is the month card, which gives some
// diamonds every day for 30 days.
#pragma once

void ChargeMain_RefreshPayInfo(); // updates the products, if the screen is loaded
bool ChargeMain_GetPayState();    // true if the last purchase on this screen was the month card
