// The gifts of the first days, a panel of the activities screen.
#pragma once

void FishGift_Refresh();                    // updates the panel, if it is loaded
void FishGift_OpenFishGiftRespond(int day); // shows the contents of a gift that the server has granted
