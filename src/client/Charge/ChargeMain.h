// What can be bought, the month card first.
#pragma once

void ChargeMain_RefreshPayInfo(); // draws the products anew, while it is there
bool ChargeMain_GetPayState();    // the last purchase that began there was the month card
