// The gifts for single recharges, a panel of the activity hub.
#pragma once

void SingleCharge_Update();                  // while it is there
void SingleCharge_AcceptSucceed(int giftId); // shows what was in it
