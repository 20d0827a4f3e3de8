// Stands in for the platform's login service, which does not exist here. It logs in at once; after a logout it
// first behaves like a player who closes its window, so that the login screen can be seen.
#pragma once
#include "client/Settings.h"
#include "ui/AccountState.h"
#include <string>

struct PlatformManagerState {
    std::string account = Settings.account; // who logs in next
    int loginStatus = 1;                    // SDKStatus: what the next logins end with
    std::string sessionId;                  // of the one who is logged in
    bool closesNextWindow = false;
};
extern RunState<PlatformManagerState> PlatformManager;

// The answers come in the next frame, to PlatformNet_LoginStatus, _LoginoutStatus and _Exit.
void PlatformManager_Login();
void PlatformManager_Logout();
