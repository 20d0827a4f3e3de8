// The screen of the activities: a list of them, and the panel of the chosen activity beside it.
#pragma once

enum Activity : int {
    Activity_None,
    Activity_Growth,
    Activity_FishGift,
    Activity_SingleCharge,
    Activity_Expectation1,
    Activity_Expectation2
};
void ActivityNavigation_Refresh(); // updates the list, if the screen is shown
