// A panel of the activities screen: gifts for buying a certain number of diamonds in a single recharge.
#pragma once

void SingleCharge_Update();                  // updates the panel, if it is loaded
void SingleCharge_AcceptSucceed(int giftId); // shows the contents of a gift that the server has granted
