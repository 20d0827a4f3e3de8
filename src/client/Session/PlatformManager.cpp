#include "client/Session/PlatformManager.h"
#include "client/Session/PlatformNet.h"
#include "core/Scheduler.h"
#include <utility>

RunState<PlatformManagerState> PlatformManager;

void PlatformManager_Login() {
    scheduleOnce(0, [] {
        if (std::exchange(PlatformManager->closesNextWindow, false)) return PlatformNet_Exit();
        const int status = PlatformManager->loginStatus;
        if (status == SDKStatus_SUCCESS) PlatformManager->sessionId = PlatformManager->account;
        PlatformNet_LoginStatus(status);
        if (status != SDKStatus_SUCCESS) PlatformNet_Exit();
    });
}

void PlatformManager_Logout() {
    scheduleOnce(0, [] {
        PlatformManager->sessionId.clear();
        PlatformManager->closesNextWindow = true;
        PlatformNet_LoginoutStatus(SDKStatus_SUCCESS);
    });
}
