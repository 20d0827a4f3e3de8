// The mailbox, with a tab for unread letters and one for read letters.
#pragma once
#include "ui/AccountState.h"

struct MailMainState {
    int sign = 0; // the tab: 0 unread, 1 read
};
extern AccountState<MailMainState> MailMain;

void MailMain_Refresh(); // updates the list of letters, if the screen is loaded
