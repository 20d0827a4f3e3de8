#include "client/Session/PlatformNet.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/PlatformManager.h"
#include "client/Session/Settings.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Log.h"
#include "core/Text.h"
#include "engine/Http.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

namespace {
struct PlatformNetState {
    int Status = 0; // SDKStatus of the last login or logout
};
RunState<PlatformNetState> PlatformNet;
} // namespace

void PlatformNet_Login() { PlatformManager_Login(); }
void PlatformNet_Logout() { PlatformManager_Logout(); }

void PlatformNet_RequestPay(int) { StringEffecf_FloatWord4String("该功能暂未开放！"); }

void PlatformNet_LoginStatus(int status) {
    PlatformNet->Status = status;
    if (status != SDKStatus_SUCCESS) return;
    const std::string url = Settings.tokenUrl + "?sessionid=" + percentEncode(PlatformManager->sessionId) +
                            "&pid=" + std::to_string(Nimbus.parterId);
    if (httpRequest("LOGINCHECK", url, "", kHttpGet)) return Log_PrintEmphasis("请求成功！");
    Log_PrintEmphasis("请求失败！");
    NetUpdate_OnHttpRequestCompleted(false, "LOGINCHECK", "", 0);
}

void PlatformNet_LoginoutStatus(int status) {
    PlatformNet->Status = status;
    if (status != SDKStatus_SUCCESS) return;
    ThirdPartSDK_ReturnToLogin();
    ThirdPartSDK_Login();
}

void PlatformNet_Exit() { UIManager_UnLoad("Loading"); }

void PlatformNet_Retry() {
    if (PlatformNet->Status == SDKStatus_LOGIN_ERROR) PlatformNet_Login();
    if (PlatformNet->Status == SDKStatus_LOGINOUT_ERROR) PlatformNet_Logout();
}
