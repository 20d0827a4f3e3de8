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
void ActivityNavigation_Refresh(); // while it is on show
