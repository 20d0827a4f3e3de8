#include "client/Login/Login.h"
#include "client/Common/UIManager.h"
#include "client/Guide/BattleDemo.h"
#include "client/Login/ServerList.h"
#include "client/MsgBox/NetException.h"
#include "client/Net/ClientSession.h"
#include "client/Net/EntityClient.h"
#include "client/Platform/Analytics.h"
#include "core/Log.h"

void Login_EnterGame() {
    UIManager_UnLoad("Loading");
    BattleDemo_SetPlayerState(false); // there is no tutorial battle yet
    Login_EnterHome();
}

void Login_EnterHome() {
    const auto player = getHero();
    const ServerRow* server = ServerList_Current();
    if (player && server)
        Analytics_SetAccount({std::to_string(player->getActorId()), player->getName(),
                              player->getInt(Player_God_Level), server->Id + server->Name});
    UIManager_Show("Home");
}

// --- the game connection

static void showNetException() {
    if (!UIManager_LoadLayer("NetException")) return;
    NetException_SetData(NetException_EXCEPTION);
    UIManager_ShowLayerOnRunningScene("NetException");
}

void Login_NetConnectOK() { UIManager_UnLoad("NetException"); }

void Login_NetConnectError(int code) {
    Log_PrintError("Login_NetConnectError", code);
    ClientSession_GotoState(ConnectStateType_Unknow);
    showNetException();
}

void Login_NetCloseConnect4SendData() {
    Log_PrintError("Login_NetCloseConnect4SendData");
    ClientSession_GotoState(ConnectStateType_Unknow);
    showNetException();
}

void Login_NetConnectError4PlayStatus() {
    Log_PrintError("Login_NetConnectError4PlayStatus");
    showNetException();
}

// In play the next request tells the player. Before it nothing is sent, and nothing else would.
void Login_NetCloseConnect() {
    Log_PrintError("Login_NetCloseConnect");
    if (ClientSession_GetStateId() == ConnectStateType_Play) return;
    ClientSession_GotoState(ConnectStateType_Unknow);
    showNetException();
}
