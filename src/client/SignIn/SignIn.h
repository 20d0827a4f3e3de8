// The sign-in calendar: a reward for each day of the month on which the player signs in.
#pragma once

void SignIn_DayAnswered(bool granted); // call when the server has replied: shows the reward if it was granted
void SignIn_LoyaltyAnswered(bool granted);
int getDayCntByMonth(int month, int year); // 0: there is no such month
