// The calendar of the sign-in.
#pragma once

void SignIn_Refresh();                     // while it is on show
int getDayCntByMonth(int month, int year); // 0: there is no such month
