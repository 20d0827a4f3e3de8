// The sign-in calendar: a reward for each day of the month on which the player signs in.
#pragma once

// Call these when the server has replied to a sign-in, or to the claim of a loyalty reward (for many
// sign-ins). If the reward was granted, they show it.
void SignIn_DayAnswered(bool granted);
void SignIn_LoyaltyAnswered(bool granted);
int getDayCntByMonth(int month, int year); // 0: there is no such month
