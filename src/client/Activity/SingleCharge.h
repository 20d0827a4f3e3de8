// A panel of the activities screen: gifts for buying a certain number of diamonds in a single recharge.
#pragma once

void SingleCharge_Update();                  // updates the panel, if it is loaded
void SingleCharge_AcceptSucceed(int giftId); // call when the server has granted the gift: shows its contents
