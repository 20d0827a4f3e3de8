// The account of a direct login: the box in which its name and password are written.
#pragma once
#include "ui/AccountState.h"
#include <string>

struct AccountManageState {
    std::string strLoginName, strPassword; // the password stays here
};
extern RunState<AccountManageState> AccountManage;
