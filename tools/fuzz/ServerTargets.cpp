/*
 * Runs the client against a local server whose handlers are replaced, so that the input goes over
 * the connection as raw bytes. session() does this on the first game connection and then checks
 * that a normal login still works; update() does it on the update connection and checks which
 * files are left. The seeds are streams of well-formed messages, partly taken from the local
 * server's own replies and partly put together here.
 */
#include "ServerTargets.h"
#include "client/Nimbus.h"
#include "client/Session/ClientSession.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/Settings.h"
#include "client/Session/Update.h"
#include "ClientStand.h"
#include "core/Digest.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "server/GameServer.h"
#include "server/SampleModeMessages.h"
#include "ui/StartScene.h"
#include "ui/UIManager.h"
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

namespace {
Bytes stream(const std::vector<CLgcOBuff>& messages) {
    Bytes all;
    for (const CLgcOBuff& message : messages)
        for (std::uint8_t byte : message.message()) all.push_back(byte);
    return all;
}

// Returns a copy, so callers can append fields directly to the result.
CLgcOBuff head(int id) { return CLgcOBuff().outputMsgHead(id); }

// Returns the messages that the local server sends after a login, and its replies to all requests. Sends each
// request several times, each time with another number in all its fields.
std::vector<CLgcOBuff> answers() {
    std::vector<CLgcOBuff> all = messagesOnEnter(createAccount("1001"));
    LogicServer server;
    server.enter(1, "1001");
    // Set only after enter(), so that what enter() sends isn't collected: messagesOnEnter() has
    // already supplied the messages after a login.
    server.deliver = [&](int, const CLgcOBuff& message) { all.push_back(message); };
    Caller caller = server.online().front();
    for (const ServerFeature* feature : serverFeatures())
        for (const auto& entry : feature->requests)
            for (const int number : {0, 1, 2, 35, 2001}) {
                CLgcOBuff fields;
                // Enough numbers for requests with many fields; a request needn't read them all.
                for (int i = 0; i < 24; ++i) fields.outputInt(number);
                CLgcIBuff reader(fields.payload());
                entry.request(caller, reader);
                caller.sendChanges();
            }
    return all;
}
} // namespace

void session(std::span<const std::uint8_t> input) {
    if (input.empty()) return;
    ClientStand stand;
    Net_MsgFunctionInit();
    StartScene_End();
    UIManager_Show("Login");
    LogicServer& logic = stand.server.logic;
    // Kept for the second connection, which must be an ordinary one.
    const auto friendly = logic.net.onConnect;
    logic.net.onConnect = [&](int client) {
        // Sets the state before the bytes are sent, so the client handles them in that state.
        ClientSession_GotoState(input[0] % ConnectStateType_Max);
        logic.net.sendRaw(client, input.subspan(1));
    };
    NetUpdate->identity.userid = "1001";
    Net_Connect();
    stand.run(4);
    logic.net.onConnect = friendly;
    // Set again, since the messages may have changed it.
    NetUpdate->identity.userid = "1001";
    Net_Connect();
    stand.run(8);
    if (ClientSession_GetStateId() != ConnectStateType_Play) std::abort();
}

std::vector<Bytes> sessionSeeds() {
    std::vector<CLgcOBuff> entry = {head(MsgId_Gateway_Handshake)};
    // For each state on the way into the game: a switch to it, then a login response with 1 and
    // "x".
    for (int state : {ConnectStateType_Login, ConnectStateType_CreateActor, ConnectStateType_Build}) {
        entry.push_back(head(MsgId_Login_SwitchState).outputInt(state));
        entry.push_back(head(MsgId_Login_LoginResponse).outputInt(1).outputString("x"));
    }
    Harness::findProjectFiles();
    initcfg(); // the tables are loaded only once, because these targets don't change them
    std::vector<CLgcOBuff> build = answers();
    build.push_back(head(MsgId_Login_SwitchState).outputInt(ConnectStateType_Play));
    entry.insert(entry.end(), build.begin(), build.end());
    // Adds a message for each id that the client may handle. Its small numbers are valid as counts, as flags
    // and as short texts.
    std::vector<CLgcOBuff> updates = build;
    updates.push_back(
        createAccount("1001").playerUpdate({Player_God_Name, Player_God_Level, Player_God_Stamina}));
    for (int id = 0; id < 1200; ++id) {
        // Ids from 600 up stand for messages inside LogicServerNetHandle: 750 becomes the inner id
        // 150.
        CLgcOBuff message = id < 600 ? head(id) : head(MsgId_Lgc_LogicServerNetHandle).outputUShort(id - 600);
        for (int field : {1, 2, 1, 0, 1}) message.outputInt(field);
        updates.push_back(message);
    }
    std::vector<CLgcOBuff> modes = messagesOnEnter(createAccount("1001"));
    modes.push_back(head(MsgId_Login_SwitchState).outputInt(ConnectStateType_Play));
    for (const CLgcOBuff& answer : sampleModeMessages()) modes.push_back(answer);
    std::vector<Bytes> seeds = {stream(entry), stream(updates), stream(modes)};
    // session() takes the first byte as the state. The first seed begins with the handshake, the
    // others with the messages after a login, so those start in Build.
    seeds[0].insert(seeds[0].begin(), ConnectStateType_Unknow);
    for (const std::size_t seed : {1, 2}) seeds[seed].insert(seeds[seed].begin(), ConnectStateType_Build);
    return seeds;
}

void update(std::span<const std::uint8_t> input) {
    ClientStand stand;
    UpdateServer& server = stand.server.update;
    // Answers each message of the client with the whole input, so the requests for the patch file
    // below bring it again.
    server.net.onMessage = [&](int client, int, CLgcIBuff&) { server.net.sendRaw(client, input); };
    Update_SetShowStatus(Update_checkMD5);
    for (int frame = 0; frame < 6; ++frame) {
        stand.game.step();
        if (Update->curpatchfilept && !NetUpdate->expectedMessage)
            NetUpdate_RequestUpdatePatchFile(Update->version, Update->curpatchfilepos);
    }
    // Only SaveData and names that begin with Nimbus may be left; anything else, such as an
    // unpacked file, ends the test.
    for (const auto& entry : std::filesystem::directory_iterator(Settings.writablePath))
        if (!entry.path().filename().string().starts_with("Nimbus") && entry.path().filename() != "SaveData")
            std::abort();
}

std::vector<Bytes> updateSeeds() {
    const CLgcOBuff data = head(MsgId_Update_UpdatePatchFileIng).outputInt(12345),
                    end = head(MsgId_Update_UpdatePatchFileEnd);
    // The offer carries the MD5 of this payload, so the download in the seeds matches it.
    const std::string content(data.payload().begin(), data.payload().end());
    const auto offer = [&](int kind) {
        CLgcOBuff message = head(MsgId_Update_CheckVersion).outputInt(UpdateResult_Patch).outputInt(1);
        message.outputInt(1).outputInt(2).outputInt(kind).outputInt(4).outputString(md5Text(content));
        return message.outputString("/").outputString("patch");
    };
    // The third seed sends the data before the offer.
    return {stream({offer(1), data, end}), stream({offer(2), data, end}), stream({data, end, offer(1)})};
}
