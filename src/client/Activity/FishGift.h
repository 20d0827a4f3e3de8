// The gifts of the first days, a panel of the activity hub.
#pragma once

void FishGift_Refresh();                    // while it is there
void FishGift_OpenFishGiftRespond(int day); // that day's gift has been taken: shows what was in it
