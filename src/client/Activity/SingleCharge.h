// The gifts for single recharges, a panel of the activities screen.
#pragma once

void SingleCharge_Update();                  // updates the panel, if it is loaded
void SingleCharge_AcceptSucceed(int giftId); // call when the gift was taken: shows its contents
