#include "server/LogicServer.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/TipPlaces.h"
#include "server/Corps.h"
#include <algorithm>
#include <utility>

static CLgcOBuff message(int id) { return CLgcOBuff().outputMsgHead(id); }

int ServerRandom::operator()(int a, int b) {
    if (next.empty()) return static_cast<int>(source.rand(a, b));
    const int given = next.front();
    next.pop_front();
    return given;
}

void Caller::send(const CLgcOBuff& message) const {
    if (client) server.deliver(client, message);
}

void Caller::refuse(int stringId, std::string_view value) const {
    send(message(MsgId_Common_SystemTips)
             .outputInt(TipType_Operate)
             .outputInt(InfoPos_CenterTip)
             .outputInt(stringId)
             .outputString(value));
}

void Caller::sendChanges() const {
    const auto receiver = server.clients.find(client);
    if (receiver == server.clients.end()) return;
    const Account lastSent = std::exchange(receiver->second.lastSent, account);
    Caller self = *this;
    for (const ServerFeature* feature : serverFeatures())
        if (feature->sendChanges) feature->sendChanges(self, lastSent);
}

static void enterAll(Caller& caller) {
    for (const ServerFeature* feature : serverFeatures())
        if (feature->enter) feature->enter(caller);
}

std::vector<CLgcOBuff> messagesOnEnter(Account account) {
    std::vector<CLgcOBuff> all;
    LogicServer server;
    server.deliver = [&](int, const CLgcOBuff& message) { all.push_back(message); };
    Caller caller{server, account, 1};
    enterAll(caller);
    return all;
}

std::int64_t Caller::now() const { return server.clock(); }
int Caller::random(int a, int b) const { return server.random(a, b); }

// Returns the time. If a client runs in this process, uses its clock, so that a test sets the time of both.
static std::int64_t wallTime() {
    static const Clocks own = Clocks::system();
    return TimerHandler.scheduler ? TimerHandler.scheduler->clocks().wall() : own.wall();
}

LogicServer::LogicServer() : clock(wallTime) {
    const auto add = [](auto& all, const std::vector<ServerFeature::Entry>& entries) {
        for (const auto& [id, request] : entries)
            if (!all.emplace(id, request).second) Log_PrintError("Two features handle the request", id);
    };
    for (const ServerFeature* feature : serverFeatures()) {
        add(requests, feature->requests);
        add(outer, feature->outer);
    }
    deliver = [this](int client, const CLgcOBuff& sent) { net.send(client, sent); };
    net.onPoll = [this] { passTime(); };
    net.onConnect = [this](int client) {
        lastClient = client;
        net.send(client, message(MsgId_Gateway_Handshake));
        switchState(client, ConnectStateType_Login);
    };
    net.onMessage = [this](int client, int id, CLgcIBuff& reader) { receive(client, id, reader); };
    net.onClose = [this](int client) {
        if (const auto gone = clients.extract(client))
            account(gone.mapped().user).of<Presence>().offlineSince = clock();
    };
}

Account& LogicServer::account(const std::string& user) {
    const auto found = accounts.find(user);
    return found == accounts.end() ? accounts.emplace(user, createAccount(user)).first->second
                                   : found->second;
}

bool LogicServer::knowsName(const std::string& actor) {
    // Creates the sample accounts: their names are taken even before their first login.
    for (const char* user : {"1001", "1002", "full"}) account(user);
    return std::ranges::any_of(accounts, [&](const auto& each) { return each.second.name == actor; });
}

std::vector<Caller> LogicServer::online() {
    std::vector<Caller> all;
    for (const auto& [id, client] : clients)
        if (client.inGame) all.push_back({*this, account(client.user), id});
    return all;
}

std::vector<Caller> LogicServer::allAccounts() {
    std::vector<Caller> all;
    for (auto& [user, each] : accounts) {
        const auto client = std::ranges::find_if(clients, [&name = user](const auto& connection) {
            return connection.second.inGame && connection.second.user == name;
        });
        all.push_back({*this, each, client == clients.end() ? 0 : client->first});
    }
    return all;
}

void LogicServer::switchState(int client, int state) {
    net.send(client, message(MsgId_Login_SwitchState).outputInt(state));
}

void LogicServer::receive(int client, int id, CLgcIBuff& reader) {
    if (id == MsgId_Login_Login) return login(client, reader);
    if (id == MsgId_Login_CreateActor) return createActor(client, reader);
    const auto sender = clients.find(client);
    if (sender == clients.end() || !sender->second.inGame) return;
    const bool isInEnvelope = id == MsgId_Lgc_LogicServerNetHandle;
    const int number = isInEnvelope ? reader.inputUShort() : id;
    const auto& handlers = isInEnvelope ? requests : outer;
    const auto found = handlers.find(number);
    if (found == handlers.end())
        return Log_Once(LogLevel_Warning, "The local server doesn't know the request " +
                                              std::to_string(number) +
                                              (isInEnvelope ? " (in an envelope message)." : "."));
    Caller caller{*this, account(sender->second.user), client};
    found->second(caller, reader);
}

void LogicServer::login(int client, CLgcIBuff& reader) {
    reader.inputUInt(); // skips the kind of login: all are handled alike
    const std::string user = reader.inputString();
    const std::int64_t time = reader.inputUInt();
    const std::string digest = reader.inputString();
    const std::int64_t partnerId = reader.inputUInt();
    if (reader.failed() || digest != CLgcOBuff::digest(time, partnerId, user)) {
        net.send(client, message(MsgId_Login_LoginResponse).outputInt(LoginCode_Refused));
        return;
    }
    const auto older = std::ranges::find_if(clients, [&](const auto& connection) {
        return connection.second.user == user && connection.first != client;
    });
    // Closes an older connection of the same user. It may have broken without the server noticing.
    if (older != clients.end()) net.close(older->first);
    clients[client] = {.user = user, .lastSent = {}};
    if (account(user).name.empty())
        switchState(client, ConnectStateType_CreateActor);
    else
        enter(client, user);
}

void LogicServer::createActor(int client, CLgcIBuff& reader) {
    reader.inputByte();
    const int sex = reader.inputChar();
    reader.inputByte();
    const std::string name = reader.inputString();
    const auto sender = clients.find(client);
    if (reader.failed() || sender == clients.end()) return;
    if (refusesNames || name.empty()) {
        net.send(client,
                 message(MsgId_Login_LoginResponse).outputInt(1).outputString("这个名字已经有人用了"));
        return;
    }
    Account& created = account(sender->second.user);
    if (!created.name.empty()) return;
    created.name = name;
    created.attrs[Player_God_Sex] = sex;
    created.actorId = ++lastActorId;
    enter(client, sender->second.user);
}

void LogicServer::enter(int client, const std::string& user) {
    for (int state : waitingStates) switchState(client, state);
    switchState(client, ConnectStateType_Build);
    Caller caller{*this, account(user), client};
    enterAll(caller);
    clients[client] = {.user = user, .inGame = true, .lastSent = caller.account};
    switchState(client, ConnectStateType_Play);
}

void LogicServer::passTime() {
    if (const std::int64_t now = clock(); std::exchange(lastPassTime, now) != now)
        for (Caller& caller : online())
            for (const ServerFeature* feature : serverFeatures())
                if (feature->eachSecond) feature->eachSecond(caller);
    const std::int64_t day = startOfDay(clock());
    const std::int64_t before = std::exchange(lastDay, day);
    // After the server's start `before` is 0, and a test may set the clock back. Neither begins a new day.
    if (before == 0 || day <= before) return;
    for (Caller& caller : allAccounts()) {
        for (const ServerFeature* feature : serverFeatures())
            if (feature->newDay) feature->newDay(caller);
        caller.sendChanges();
    }
}
