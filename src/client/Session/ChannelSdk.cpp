#include "client/Session/ChannelSdk.h"
#include "client/Session/AccountManage.h"
#include "client/Session/ChannelService.h"
#include "client/Session/ClientSession.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/ServerList.h"
#include "client/Session/Settings.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "ui/Loading.h"

namespace {
struct ChannelSdkState {
    bool isLoginOut = true; // nobody is logged in
};
RunState<ChannelSdkState> ChannelSdk;

// Returns to the login screen from any point of the game, even from a fight: the app store's service may
// switch the account at any moment.
void leaveGame() {
    if (Net->gameNetClient) ThirdPartSDK_ReturnToLogin(); // null before the login screen is open
}

void enterWith(const std::string& identity) {
    ChannelSdk->isLoginOut = false;
    NetUpdate_OnHttpRequestCompleted(true, "LOGINCHECK", identity, identity.size());
}

void onUserResult(int result, const std::string& message) {
    Log_PrintInfo("ChannelSdk user result", result);
    switch (result) {
    case ChannelResult_LoginSuccess:
        enterWith(message);
        ChannelService_Call("showToolBar");
        break;
    case ChannelResult_LoginFailed:
        NetUpdate_OnHttpRequestCompleted(false, "LOGINCHECK", "login failed.", 13);
        break;
    case ChannelResult_AccountSwitchSuccess:
        leaveGame();
        Loading_ShowUntilUnloaded();
        enterWith(message);
        break;
    case ChannelResult_LogoutSuccess:
        leaveGame();
        ChannelSdk->isLoginOut = true;
        ChannelSdk_Login();
        break;
    default: // InitSuccess: nothing to do, the player logs in later, on the login screen
        break;
    }
}

// Only logs the result, because the game server delivers the goods.
void onPayResult(int result) {
    static constexpr const char* resultNames[] = {
        "ready", "paid", "cancelled", "failed", "network error", "product information incomplete"};
    Log_PrintInfo("ChannelSdk payment:", resultNames[result]);
}
} // namespace

int Channel2pid(std::string_view channelId) {
    static constexpr std::pair<std::string_view, int> partners[] = {
        {"000116", 89},  {"000066", 93},  {"000005", 96}, {"000008", 94}, {"000286", 92},
        {"000023", 100}, {"000002", 101}, {"000247", 99}, {"110000", 91}, {"000078", 103},
        {"000009", 102}, {"000003", 90},  {"000020", 95}};
    for (const auto& [id, partner] : partners)
        if (id == channelId) return partner;
    return 123456789;
}

void ChannelSdk_Init() {
    ChannelService_Start(Settings.appKey, Settings.appSecret, Settings.privateKey, Settings.oauthLoginServer);
    Nimbus.parterId = Channel2pid(ChannelService->channelId);
    Log_PrintInfo("ChannelSdk_Init", ChannelService->channelId, Nimbus.parterId);
}

void ChannelSdk_SetCallFunction() {
    ChannelService->onUserResult = onUserResult;
    ChannelService->onPayResult = onPayResult;
}

void ChannelSdk_Login() {
    Log_PrintInfo("ChannelSdk_Login");
    if (ChannelSdk->isLoginOut || NetUpdate->identity.userid.empty())
        ChannelService_Login();
    else if (ClientSession_GetStateId() == ConnectStateType_Unknow) // the game connection had failed
        Net_Connect();
}

void ChannelSdk_Logout() {
    Log_PrintInfo("ChannelSdk_Logout");
    if (!ChannelService->functions.contains("logout")) return;
    ThirdPartSDK_ReturnToLogin();
    ChannelService_Call("logout");
}

void ChannelSdk_AccountSwitch() {
    Log_PrintInfo("ChannelSdk_AccountSwitch");
    leaveGame();
    if (ChannelService_Call("accountSwitch")) return;
    ChannelService_Call("logout");
    ChannelService_Login();
}

void ChannelSdk_CheckLogin() {
    Log_PrintInfo("ChannelSdk_CheckLogin");
    if (!ChannelService->loggedIn) ChannelSdk_Login();
}

void ChannelSdk_Pay(int rechargeId) {
    Log_PrintInfo("ChannelSdk_Pay", rechargeId);
    const CfgRow* product = GetEntry(cfg_recharge, rechargeId);
    const ServerRow* server = ServerList_Current();
    if (!product || !server) return Log_PrintError("ChannelSdk_Pay: no such product or server", rechargeId);
    const std::string price = std::to_string(product->getInt("ProductPrice"));
    // This app store expects the price as a number of products that cost 1 each.
    const bool isPaidByCount = ChannelService->channelId == "000020";
    ChannelService_Pay({{"Product_Count", isPaidByCount ? price : "1"},
                        {"Product_Price", isPaidByCount ? "1" : price},
                        {"Product_Id", std::to_string(rechargeId)},
                        {"Product_Name", isPaidByCount ? "0钻石" : product->getText("ProductName")},
                        {"Server_Id", std::to_string(server->ServerId)},
                        {"Role_Id", NetUpdate->identity.userid},
                        {"Role_Name", AccountManage->strLoginName}});
}

void ChannelSdk_ShutDown() { ChannelService_Call("exit"); }
