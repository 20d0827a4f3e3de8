// The hub of the activities: its entries at the side, the panel of one of them beside them.
#pragma once

enum Activity : int {
    Activity_None,
    Activity_Growth,
    Activity_FishGift,
    Activity_SingleCharge,
    Activity_Expectation1,
    Activity_Expectation2
};
// The hub on that activity, wherever the player is. Where he looks at it already, it is only drawn anew.
void ActivityNavigation_Open(Activity activity);
void ActivityNavigation_Refresh(); // its entries, while it is there
