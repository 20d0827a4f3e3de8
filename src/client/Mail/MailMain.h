// The mailbox, with a tab for what is unread and one for what was read.
#pragma once
#include "ui/AccountState.h"

struct MailMainState {
    int sign = 0; // the tab: 0 unread, 1 read
};
extern AccountState<MailMainState> MailMain;

void MailMain_Refresh(); // shows the unread letters anew, while that is the open tab
