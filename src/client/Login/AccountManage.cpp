#include "client/Login/AccountManage.h"

RunState<AccountManageState> AccountManage;
