// The box where the player enters name and password for a login without a platform.
#pragma once
#include "ui/AccountState.h"
#include <string>

struct AccountManageState {
    std::string strLoginName, strPassword; // the password is neither sent nor saved
};
extern RunState<AccountManageState> AccountManage;
