#include "client/Session/NetReceive.h"
#include "client/Session/ClientSession.h"
#include "client/Session/Login.h"
#include "client/Session/MessageList.h"
#include "client/Session/ServerList.h"
#include "core/Log.h"
#include "player/Net.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <span>

namespace {
struct Message {
    int id;
    const char* name;
    MessageReader* read;
};
#define READS(id, function) {id, #function, function},
constexpr Message outerMessages[] = {NET_MESSAGES(READS)};
constexpr Message LgcNet[] = {LGCNET_MESSAGES(READS)};

void dispatch(std::span<const Message> messages, Player& player, int id, CLgcIBuff& reader,
              std::size_t length) {
    const auto found =
        std::find_if(messages.begin(), messages.end(), [=](const Message& it) { return it.id == id; });
    if (found == messages.end())
        return Log_Once(LogLevel_Warning,
                        "Message " + std::to_string(id) + " came, which MessageList.h does not name.");
    const std::string name = found->name;
    Log_PrintEmphasis(name);
    found->read(player, id, reader, length);
    if (!reader.failed()) return;
    Log_Once(LogLevel_Error, name + " ended too early; it was dropped.");
    UIManager_UnLoad("Loading"); // the overlay may have been waiting for this message
}
} // namespace

void Net_MsgFunctionInit() {
    const auto client = Net->gameNetClient = GameNetClient::create();
    client->setRecvDataFunc(ClientSession_OnReceived);
    client->setSendDataFailureFunc(Login_NetCloseConnect4SendData);
    client->setConnectOKFunc(Login_NetConnectOK);
    client->setConnectErrorFunc(Login_NetConnectError);
    client->setConnectError4PlayStatusFunc(Login_NetConnectError4PlayStatus);
    client->setConnectCloseFunc(Login_NetCloseConnect);
}

void Net_Connect() {
    Net->gameNetClient->closesocket();
    ClientSession_GotoState(ConnectStateType_Unknow);
    if (const ServerRow* server = ServerList_Current())
        Net->gameNetClient->connectServer(server->Ip, server->Port);
    else
        StringEffecf_FloatWord(2016);
}

void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length) {
    dispatch(outerMessages, player, msgId, reader, length);
}

void Net_OnMsgId_Lgc_LogicServerNetHandle(Player& player, int, CLgcIBuff& reader, std::size_t length) {
    const int subId = reader.inputUShort();
    if (!reader.failed()) dispatch(LgcNet, player, subId, reader, length);
}

// Functions for messages that the client only logs.
#define LOGS(function)                                                                                       \
    void function(Player&, int id, CLgcIBuff&, std::size_t length) {                                         \
        Log_PrintEmphasis(id, static_cast<std::int64_t>(length));                                            \
    }
LOGS(Net_OnMsgId_Gateway_Handshake)
LOGS(Net_OnMsgId_Login_Login)
LOGS(Net_OnMsgId_Login_CreateActor)
LOGS(Net_OnMsgId_Login_LoginResponse)
LOGS(Net_OnMsgId_Common_CurServerTime)
LOGS(Net_OnMsgId_Entity_Rename)
LOGS(LgcNet_OnMsgId_Lgc_Entity_AddGold)
LOGS(LgcNet_OnMsgId_Lgc_Entity_ChangePortrait)
LOGS(LgcNet_OnMsgId_Lgc_Arena_Challenge)
LOGS(LgcNet_OnMsgId_Lgc_Arena_ChallengeFirstRankPrize)
LOGS(LgcNet_OnMsgId_Lgc_Arena_EveryDay21RankPrize)
LOGS(LgcNet_OnMsgId_Lgc_Arena_ChangePlayer)
LOGS(LgcNet_OnMsgId_Lgc_FortFieldPoint_CanChallenge)
LOGS(LgcNet_OnMsgId_lgc_ProtectXian_UpdateActor)
