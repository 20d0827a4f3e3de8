#include "server/LogicServer.h"
#include "game/MsgId.h"

static CLgcOBuff message(int id) { return CLgcOBuff().outputMsgHead(id); }

LogicServer::LogicServer() {
    net.onConnect = [this](int client) {
        lastClient = client;
        net.send(client, message(MsgId_Gateway_Handshake));
        switchState(client, ConnectStateType_Login);
    };
    net.onMessage = [this](int client, int id, CLgcIBuff& reader) {
        if (id == MsgId_Login_Login) login(client, reader);
        if (id == MsgId_Login_CreateActor) createActor(client, reader);
        if (id == MsgId_Lgc_LogicServerNetHandle && reader.inputUShort() == MsgId_Lineup_SaveToServer)
            saveLineup(client, reader);
    };
    net.onClose = [this](int client) { userIds.erase(client); };
}

void LogicServer::switchState(int client, int state) {
    net.send(client, message(MsgId_Login_SwitchState).outputInt(state));
}

void LogicServer::login(int client, CLgcIBuff& reader) {
    reader.inputUInt(); // the way to log in
    const std::string userId = reader.inputString();
    const std::int64_t time = reader.inputUInt();
    const std::string digest = reader.inputString();
    const std::int64_t partnerId = reader.inputUInt();
    if (reader.failed() || digest != CLgcOBuff::digest(time, partnerId, userId)) {
        net.send(client, message(MsgId_Login_LoginResponse).outputInt(LoginCode_Refused));
        return;
    }
    userIds[client] = userId;
    Account& account = accounts[userId];
    if (account.name.empty())
        switchState(client, ConnectStateType_CreateActor);
    else
        enter(client, account);
}

void LogicServer::createActor(int client, CLgcIBuff& reader) {
    reader.inputByte();
    const int sex = reader.inputChar();
    reader.inputByte();
    const std::string name = reader.inputString();
    if (reader.failed() || !userIds.contains(client)) return;
    if (refusesNames || name.empty()) {
        net.send(client,
                 message(MsgId_Login_LoginResponse).outputInt(1).outputString("这个名字已经有人用了"));
        return;
    }
    Account& account = accounts[userIds[client]];
    account.name = name;
    account.attrs[Player_God_Sex] = sex;
    account.actorId = static_cast<int>(accounts.size());
    enter(client, account);
}

void LogicServer::enter(int client, const Account& account) {
    for (int state : waitingStates) switchState(client, state);
    switchState(client, ConnectStateType_Build);
    for (const CLgcOBuff& told : account.everything()) net.send(client, told);
    switchState(client, ConnectStateType_Play);
}

void LogicServer::saveLineup(int client, CLgcIBuff& reader) {
    AccountLineup lineup;
    for (int& hero : lineup.heroes) {
        reader.inputByte(); // the cell: they come in order
        hero = static_cast<int>(reader.inputUInt());
    }
    for (int& skill : lineup.skills) skill = static_cast<int>(reader.inputUInt());
    const int kind = reader.inputByte();
    if (reader.failed() || kind >= LineupType::LINEUPMAX || !userIds.contains(client)) return;
    Account& account = accounts[userIds[client]];
    account.lineups[static_cast<std::size_t>(kind)] = lineup;
    net.send(client, account.lineupList());
}
