// A panel of the activities screen: a gift for each of the first days after a game server has opened.
#pragma once

void FishGift_Refresh();                    // updates the panel, if it is loaded
void FishGift_OpenFishGiftRespond(int day); // shows the contents of a gift that the server has granted
