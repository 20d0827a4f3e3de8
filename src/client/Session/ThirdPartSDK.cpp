#include "client/Session/ThirdPartSDK.h"
#include "client/Session/AccountManage.h"
#include "client/Session/ChannelSdk.h"
#include "client/Session/ClientSession.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/PlatformNet.h"
#include "client/Session/SessionMoment.h"
#include "client/Session/UserInfo.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/Entity/EntityManager.h"
#include "player/Analytics.h"
#include "player/Net.h"
#include "ui/AudioManager.h"
#include "ui/Loading.h"
#include "ui/UIManager.h"

namespace {
void loginDirectly() {
    const std::string& enteredName = AccountManage->strLoginName;
    const std::string name = enteredName.empty() ? g_saveUserInfo.UserName : enteredName;
    if (name.empty()) return UIManager_Show("AccountManage");
    NetUpdate->identity.userid = name;
    Net_Connect();
}

void callIfSet(void (*function)()) {
    if (function) function();
}

struct PlatformCalls {
    void (*init)();
    void (*setCallFunction)();
    void (*login)();
    void (*logout)();
    void (*accountSwitch)();
    void (*checkLogin)();
    void (*pay)(int rechargeId);
    void (*shutDown)();
};
constexpr PlatformCalls platforms[] = {
    {nullptr, nullptr, loginDirectly, ThirdPartSDK_ReturnToLogin, nullptr, nullptr, PlatformNet_RequestPay,
     nullptr},
    {nullptr, nullptr, PlatformNet_Login, PlatformNet_Logout, PlatformNet_Logout, nullptr,
     PlatformNet_RequestPay, PlatformNet_Exit},
    {ChannelSdk_Init, ChannelSdk_SetCallFunction, ChannelSdk_Login, ChannelSdk_Logout,
     ChannelSdk_AccountSwitch, ChannelSdk_CheckLogin, ChannelSdk_Pay, ChannelSdk_ShutDown},
};

struct ThirdPartSDKState {
    int platform = Platform_WIN;
};
RunState<ThirdPartSDKState> ThirdPartSDK;

const PlatformCalls& calls() { return platforms[ThirdPartSDK->platform]; }
} // namespace

void ThirdPartSDK_Init(int platform) {
    Log_PrintInfo("ThirdPartSDK_Init", platform);
    if (platform < Platform_WIN || platform > Platform_USECHANNELSDK) return;
    ThirdPartSDK->platform = platform;
    Analytics_SetState(platform != Platform_WIN);
    callIfSet(calls().init);
    ThirdPartSDK_SetCallFunction();
}

void ThirdPartSDK_Login() {
    Loading_ShowUntilUnloaded();
    calls().login();
}

void ThirdPartSDK_Logout() {
    UIManager_UnLoad("Loading");
    UIManager_Show("Loading");
    calls().logout();
}

void ThirdPartSDK_AccountSwitch() { callIfSet(calls().accountSwitch); }
void ThirdPartSDK_CheckLogin() { callIfSet(calls().checkLogin); }
void ThirdPartSDK_SetCallFunction() { callIfSet(calls().setCallFunction); }
void ThirdPartSDK_Pay(int rechargeId) { calls().pay(rechargeId); }
void ThirdPartSDK_ShutDown() { callIfSet(calls().shutDown); }

void ThirdPartSDK_ReturnToLogin() {
    SessionMoment_Report(SessionMoment::Leaves); // first: a battle still sends its result
    Net->gameNetClient->setFlag(1);
    ClientSession_GotoState(ConnectStateType_Unknow);
    KillAllTimer();
    AudioManager.stopBgMusic();
    UIManager_Clean();
    // UIManager_Clean() leaves these boxes open. A logout can also come from the app store's own window, while
    // any of them is open.
    for (const char* box : {"Loading", "NetException"}) UIManager_UnLoad(box);
    UIManager_Hide("ServerList");
    resetStates(Lifetime::Account);
    EntityManager = {};
    Net->gameNetClient->closesocket();
    NetUpdate_ForgetLogin();
    UIManager_Show("Login");
}
