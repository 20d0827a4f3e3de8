// The box where the player enters name and password. It is only used if no login service, such as that of an
// app store, identifies him.
#pragma once
#include "ui/AccountState.h"
#include <string>

struct AccountManageState {
    std::string strLoginName, strPassword; // the password is neither sent nor saved
};
extern RunState<AccountManageState> AccountManage;
