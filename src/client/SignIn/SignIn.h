// The calendar of the sign-in.
#pragma once

void SignIn_DayAnswered(bool granted); // by the server: what was won is shown
void SignIn_LoyaltyAnswered(bool granted);
int getDayCntByMonth(int month, int year); // 0: there is no such month
