// The gifts of the first days, a panel of the activities screen.
#pragma once

void FishGift_Refresh();                    // updates the panel, if it is loaded
void FishGift_OpenFishGiftRespond(int day); // call when the server has granted the gift: shows its contents
