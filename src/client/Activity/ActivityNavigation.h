// The screen for gifts and offers (activities): a list of them, and the panel of the chosen one beside it.
#pragma once

enum Activity : int {
    Activity_None,
    Activity_Growth,
    Activity_FishGift, // gifts for the first days after a game server has opened
    Activity_SingleCharge,
    Activity_Expectation1, // this one and the next are placeholders for future activities
    Activity_Expectation2
};
void ActivityNavigation_Refresh(); // updates the list, if the screen is shown
