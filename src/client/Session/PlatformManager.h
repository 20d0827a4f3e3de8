// Simulates the login service of the platform on which the game runs, because there is no real one here. It
// logs the player in without asking for a name. Only the first login after a logout is cancelled, as if the
// player had closed the service's window, so that the login screen stays open.
#pragma once
#include "client/Session/Settings.h"
#include "ui/AccountState.h"
#include <string>

struct PlatformManagerState {
    std::string account = Settings.account; // the account that the next login uses
    int loginStatus = 1;                    // the result that the next logins report (SDKStatus)
    std::string sessionId;                  // id of the current session; empty after a logout
    bool closesNextWindow = false;
};
extern RunState<PlatformManagerState> PlatformManager;

// The results come in the next frame, through PlatformNet_LoginStatus, _LoginoutStatus and _Exit.
void PlatformManager_Login();
void PlatformManager_Logout();
