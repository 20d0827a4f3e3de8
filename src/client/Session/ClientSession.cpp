#include "client/Session/ClientSession.h"
#include "client/Session/CreateActorInfo.h"
#include "client/Session/Login.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/ServerList.h"
#include "client/Session/SessionMoment.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Session/UserInfo.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/Entity/EntityManager.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/Loading.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

namespace {
struct ClientSessionState {
    int state = ConnectStateType_Unknow;
    int refusedNames = 0;         // how many names the server has refused for a new player's character
    bool hasPlayerRecord = false; // the player record has arrived since the login
    int watchTimer = 0,           // id of the timer with which watchConnection() checks the connection
        silentChecks = 0;         // how many of its checks there were since the server's last message
};
RunState<ClientSessionState> ClientSession;

constexpr int RefusedNameLimit = 5;
constexpr const char* PasswordPlaceholder = "1"; // the platform has already authenticated the user

// Ends a failed login: closes the connection and shows the reason. A player who was already in the game
// returns to the login screen.
void endFailedLogin(std::string_view reason) {
    if (Net->gameNetClient->getFlag() == 2) ThirdPartSDK_ReturnToLogin();
    Net->gameNetClient->closesocket();
    ClientSession_GotoState(ConnectStateType_Unknow);
    StringEffecf_FloatWord4String(reason);
}

// --- Login

void ConnectState_Login_Login() {
    ClientSession->hasPlayerRecord = false;
    if (!Net->gameNetClient->didConnected()) return Log_PrintError("ConnectState_Login_Login:connect error");
    const std::string userId = NetUpdate->identity.userid;
    if (userId.empty() || userId == "null") {
        Log_PrintEmphasis("请先登录平台");
        return ThirdPartSDK_Login();
    }
    const ServerRow* server = ServerList_Current();
    if (!server) return;
    if (const auto last = UserInfo_LastLogin(); last && last->UserName != userId)
        resetStates(Lifetime::Account); // a failed login of another user may have left data behind
    const std::int64_t now = TimerHandler.scheduler->clocks().wall();
    CLgcOBuff message;
    message.outputMsgHead(MsgId_Login_Login, 0).outputUInt(LoginMode_Web).outputString(userId);
    message.outputUInt(now).outputMD5(now, Nimbus.parterId, userId).outputUInt(Nimbus.parterId);
    message.outputString("w5").outputString(PasswordPlaceholder);
    message.outputUInt(now).outputInt(NetUpdate->identity.non_kid);
    for (int i = 0; i < 3; ++i) message.outputUInt(server->WorldId);
    Net_Send(message);
    UserInfo_Write({userId, PasswordPlaceholder, ServerList->currentIndex, server->WorldId, server->Ip});
    ServerList->lastIndex = ServerList->currentIndex;
}

void onLoginAnswer(int msgId, CLgcIBuff& reader, std::size_t) {
    if (msgId == MsgId_Login_LoginResponse && reader.inputInt() == LoginCode_Refused)
        endFailedLogin("登录失败，请重新登录");
}

// --- CreateActor

bool requestCreateActor(int sex, const std::string& name) { // false: the request wasn't sent
    if (ClientSession->state != ConnectStateType_CreateActor || name.empty()) return false;
    CLgcOBuff message;
    message.outputMsgHead(MsgId_Login_CreateActor);
    Net_Send(message.outputByte(0).outputChar(sex).outputByte(0).outputString(name).outputInt(0));
    return true;
}

void ConnectState_CreateActor_CreateActor() {
    Log_PrintEmphasis(__func__);
    if (!Net->gameNetClient->didConnected()) return;
    const auto [name, sex] = CreateActorInfo_GetActorInfo();
    Log_PrintEmphasis("CreateActorInfo_RandomName strName = ", name);
    if (!requestCreateActor(sex, name)) Log_PrintEmphasis("CreateActorInfo_RandomName error");
}

void enterCreateActor() {
    ClientSession->refusedNames = 0;
    ConnectState_CreateActor_CreateActor();
}

// Tries another random name after the server has refused one for the new character. (If it accepts the name,
// it only switches the session's state.) After five refusals, tells the player that the server is full.
void onCreateActorAnswer(int msgId, CLgcIBuff& reader, std::size_t) {
    if (msgId != MsgId_Login_LoginResponse) return;
    reader.inputInt();
    Log_PrintEmphasis("MsgId_Login_LoginResponse = ", reader.inputString());
    CreateActorInfo->name.clear();
    if (++ClientSession->refusedNames < RefusedNameLimit) return ConnectState_CreateActor_CreateActor();
    endFailedLogin("这个服务器人满了，换一个试试吧");
}

// --- Build and Play

void passToReader(int msgId, CLgcIBuff& reader, std::size_t length) {
    if (hasPlayer()) Net_OnReceivedEx(*getHero(), msgId, reader, length);
}

// True after a reconnect: the player was in the game when the connection broke.
bool wasPlaying() { return Net->gameNetClient && Net->gameNetClient->getFlag() >= 2; }

void buildPlayer(int msgId, CLgcIBuff& reader, std::size_t length) {
    if (msgId != MsgId_Entity_CreatePlayer) return passToReader(msgId, reader, length);
    const auto player = EntityManager_NewPerson<Player>(reader, static_cast<int>(length)), before = getHero();
    if (!player) return Log_PrintError("The player record ended too early; it was dropped.");
    if (wasPlaying() && player->getActorId() == before->getActorId()) player->takeOver(*before);
    EntityClient_SetHero(player);
    ClientSession->hasPlayerRecord = true;
}

// Notices a server process that hangs: it sends nothing, but doesn't close the connection either. While a
// request is unanswered, asks the server for its time every 10 s, and treats the connection as lost at the
// third check without any message.
void watchConnection() {
    constexpr double interval = 10'000;
    KillTimer(ClientSession->watchTimer);
    ClientSession->watchTimer = SetTimerEx(
        {},
        [](const Value&) {
            // Starts a new timer each time. A repeating timer would fire many times at once after the device
            // has slept, to catch up, and the connection would seem lost.
            watchConnection();
            constexpr int maxSilentChecks = 3;
            GameNetClient& client = *Net->gameNetClient;
            if (ClientSession->state != ConnectStateType_Play || !client.isWaitingForReply()) return;
            if (++ClientSession->silentChecks < maxSilentChecks) return getHero()->lgcRequestNowTime(0);
            client.closesocket();
            Login_NetCloseConnect4SendData();
        },
        interval);
}

void enterPlay() {
    GameNetClient& client = *Net->gameNetClient;
    if (!client.didConnected()) return;
    if (!ClientSession->hasPlayerRecord && !wasPlaying()) { // the home screen needs a player record
        client.closesocket();
        return Login_NetConnectError(0);
    }
    const bool reconnected = wasPlaying();
    client.setFlag(2);
    watchConnection();
    if (hasPlayer()) getHero()->requestInitialData();
    if (!reconnected) return Login_EnterGame();
    Net->handledRequest = Net->lastRequest; // replies to older requests are lost
    ClientSession_AllowRetries();
    UIManager_UnLoad("Loading");
    SessionMoment_Report(SessionMoment::Reconnected); // last, because it may open that overlay again
}

// --- all states

struct ConnectState {
    const char* name;
    void (*onEnter)() = nullptr;
    // Handles every message except MsgId_Login_SwitchState.
    void (*onReceived)(int msgId, CLgcIBuff& reader, std::size_t length) = nullptr;
    bool mayBeSilent = false; // the connection has no timeout in this state
};
constexpr ConnectState ConnectState_Unknow{"Init"};
constexpr ConnectState ConnectState_Login{"Login", ConnectState_Login_Login, onLoginAnswer};
constexpr ConnectState ConnectState_CreateActor{"Create Actor", enterCreateActor, onCreateActorAnswer};
constexpr ConnectState ConnectState_Queue{.name = "Queue", .mayBeSilent = true};
constexpr ConnectState ConnectState_Wait{.name = "Wait", .mayBeSilent = true};
constexpr ConnectState ConnectState_Build{"Build", nullptr, buildPlayer};
constexpr ConnectState ConnectState_Play{"Play", enterPlay, passToReader, true};
constexpr ConnectState ConnectState_Logout{"Logout"};
constexpr ConnectState states[ConnectStateType_Max] = {
    ConnectState_Unknow, ConnectState_Login, ConnectState_CreateActor, ConnectState_Queue,
    ConnectState_Wait,   ConnectState_Build, ConnectState_Play,        ConnectState_Logout};

void onRecv_MsgId_Login_SwitchState(CLgcIBuff& reader) {
    const int next = reader.inputInt(), state = ClientSession->state;
    if (state == ConnectStateType_Login || state == ConnectStateType_CreateActor) {
        Log_PrintEmphasis("stateType = ", next);
        if (next == ConnectStateType_CreateActor && next == state)
            Log_PrintEmphasis("ConnectState_CreateActor::onReceived");
        if (next == state) return;
    }
    if (reader.failed() || next < 0 || next >= ConnectStateType_Logout) return;
    Log_PrintEmphasis(std::string("_____________Switch State to ") + states[next].name);
    if (next == ConnectStateType_Unknow || next == state) return;
    // The server ends the state CreateActor when it has created a new player's character.
    if (state == ConnectStateType_CreateActor) SessionMoment_Report(SessionMoment::ActorCreated);
    const bool queues = next == ConnectStateType_Queue || next == ConnectStateType_Wait;
    if (state == ConnectStateType_Play || (queues && wasPlaying()))
        // Blocks touches until the Play state returns, because the server doesn't answer the screens'
        // requests in other states.
        Loading_ShowUntilUnloaded();
    ClientSession_GotoState(next);
}
} // namespace

void ClientSession_OnReceived(int msgId, CLgcIBuff& reader, std::size_t length) {
    ClientSession->silentChecks = 0;
    if (msgId == MsgId_Login_SwitchState) return onRecv_MsgId_Login_SwitchState(reader);
    if (const auto receive = states[ClientSession->state].onReceived) receive(msgId, reader, length);
}

void ClientSession_GotoState(int id) {
    if (id < 0 || id >= ConnectStateType_Max || id == ClientSession->state) return;
    ClientSession->state = id;
    if (Net->gameNetClient) Net->gameNetClient->setMayBeSilent(states[id].mayBeSilent);
    if (const auto enter = states[id].onEnter) enter();
}

int ClientSession_GetStateId() { return ClientSession->state; }

void ClientSession_AllowRetries() {
    Net->refusedRequest = Net->lastRequest;
    for (const char* screen : {"ExpConversion", "ChangeName"}) UIManager_Refresh(screen);
}
