// The calendar of the sign-in.
#pragma once

void SignIn_Refresh();                     // while it is on show
void SignIn_Answered(bool granted);        // by the server: what was won is shown
int getDayCntByMonth(int month, int year); // 0: there is no such month
