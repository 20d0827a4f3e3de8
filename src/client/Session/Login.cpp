#include "client/Session/Login.h"
#include "client/Session/ClientSession.h"
#include "client/Session/NetException.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/ServerList.h"
#include "client/Session/SessionMoment.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Log.h"
#include "player/Analytics.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct BulletinState {
    bool isShow = false; // the announcement was already shown in this run
};
RunState<BulletinState> Bulletin;

struct Widgets {
    WidgetPtr server, enter;
    std::shared_ptr<Label> version;
};
ScreenLayer<Widgets> layer;

NodePtr Login_Load() {
    return layer.load("Login/Login", [](Widgets& ui, const NodePtr& root) {
        ui.server = onClick(root, "image_choose_server_bg", [] { UIManager_Show("ServerList"); });
        ui.enter = onClick(root, "button_enter_game", ThirdPartSDK_Login);
        ui.version = find<Label>(root, "text_version");
    });
}

void Login_SetCurrentServer() {
    constexpr int versionText = 2001;
    layer->version->setText(StringEffect_GetText(versionText) + std::to_string(Nimbus.gameVersion));
    UIManager_LoadLayer("ServerList"); // when first loaded, it selects the server of the last login
    const ServerRow* server = ServerList_Current();
    if (!server) return;
    const bool open = server->Status != ServerStatus_Closed;
    ServerList_Describe(layer->server, *server, {177, 177, 177});
    layer->enter->setBright(open);
    layer->enter->setEnabled(open);
}
} // namespace

void Login_Show() {
    if (!layer) return;
    Login_SetCurrentServer();
    if (!std::exchange(Bulletin->isShow, true)) UIManager_Show("Bulletin");
}

void Login_SetCovered(bool covered) {
    if (!layer) return;
    for (const char* name : {"node_title", "panel_login_bg"}) find(layer.root(), name)->setVisible(!covered);
}
extern const ScreenCode Screen_Login{.load = Login_Load, .show = Login_Show};

void Login_EnterGame() {
    UIManager_UnLoad("Loading");
    SessionMoment_Report(SessionMoment::Entered);
}

void Login_EnterHome() {
    const auto player = getHero();
    const ServerRow* server = ServerList_Current();
    if (server)
        Analytics_SetAccount({std::to_string(player->getActorId()), player->getName(),
                              player->getInt(Player_God_Level), server->Id + server->Name});
    UIManager_Show("Home");
}

// --- Callbacks of the game connection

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

// Handles a closed connection. If the player is in the game, the network-error box opens only when his next
// request fails. But if he is still logging in or waits for a reply, the game may send no further request
// that could fail, so the box opens immediately.
void Login_NetCloseConnect() {
    Log_PrintError("Login_NetCloseConnect");
    if (ClientSession_GetStateId() == ConnectStateType_Play && !Net->gameNetClient->isWaitingForReply())
        return;
    ClientSession_GotoState(ConnectStateType_Unknow);
    showNetException();
}
