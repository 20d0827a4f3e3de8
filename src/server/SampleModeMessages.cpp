#include "server/SampleModeMessages.h"
#include "game/ArenaDummy.h"
#include "server/Arena.h"
#include "server/LogicServer.h"
#include "server/ProtectXian.h"

namespace {
bool isModeMessage(const CLgcOBuff& message) {
    CLgcIBuff reader(message.payload());
    if (message.id() != MsgId_Lgc_LogicServerNetHandle)
        return message.id() == MsgId_Virtrial_UpdateToClient || message.id() == MsgId_TreasureOccupy_Update;
    const int id = reader.inputUShort();
    return (id >= MsgId_Lgc_Arena_Challenge && id <= MsgId_Lgc_ProtectXian_PushPrize) ||
           (id >= MsgId_Lgc_TreasureOccupy_NewNode && id <= MsgId_Lgc_TreasureOccupy_GetReward);
}

// Sends requests as the sample account "full" and collects the messages that come back.
struct SampleClient {
    std::vector<CLgcOBuff> messages;
    LogicServer server;
    SampleClient() {
        server.deliver = [this](int, const CLgcOBuff& message) { messages.push_back(message); };
        server.enter(1, "full");
    }
    void ask(int id, const CLgcOBuff& fields = {}) {
        Caller caller = server.online().front();
        for (const ServerFeature* feature : serverFeatures())
            for (const auto& [request, answer] : feature->requests) {
                CLgcIBuff reader(fields.payload());
                if (request == id) answer(caller, reader);
            }
    }
};

void askArena(SampleClient& client) {
    ArenaStanding& arena = client.server.account("full").of<ArenaStanding>();
    client.ask(MsgId_Lgc_Arena_RequestPlayer, CLgcOBuff().outputInt(0));
    const int opponent = ArenaDummy_ActorId(arena.holderOf(arena.offered.back()));
    client.ask(MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(opponent).outputInt(1));
    for (const int request : {MsgId_Lgc_Arena_RequestReportInfo, MsgId_Lgc_Arena_BuyChallengeCount,
                              MsgId_Lgc_Arena_ResetCD, MsgId_Lgc_Arena_RequestChallengeCount})
        client.ask(request);
    client.ask(MsgId_Lgc_Arena_RequestReportFight, CLgcOBuff().outputInt(arena.past.front().id));
}

void askGauntlet(SampleClient& client) {
    Gauntlet& gauntlet = client.server.account("full").of<Gauntlet>();
    client.ask(MsgId_Lgc_ProtectXian_Request);
    client.ask(MsgId_Lgc_ProtectXian_GetLineup);
    client.ask(MsgId_Lgc_ProtectXian_Fight,
               CLgcOBuff().outputUInt(ArenaDummy_ActorId(gauntlet.opponent)).outputByte(ArenaDummy_Flag));
    gauntlet.hasClosedChest = true;
    client.ask(MsgId_Lgc_ProtectXian_GetPrize, CLgcOBuff().outputUInt(gauntlet.stage));
    client.ask(MsgId_Lgc_ProtectXian_ReplayBarrier);
    // The messages below are written by hand, because the local server doesn't send them to this client: they
    // need an opponent who is a real player, or one who is already wounded.
    client.messages.push_back(LgcOBuff_New(MsgId_lgc_ProtectXian_Update).outputUInt(4).outputUInt(1));
    CLgcOBuff faces = LgcOBuff_New(MsgId_Lgc_ProtectXian_LineupPlayer).outputInt(1);
    for (const int field : {5, 8, 3, 2, 41}) faces.outputInt(field);
    CLgcOBuff wounds = LgcOBuff_New(MsgId_Lgc_ProtectXian_GetOtherLineup).outputUInt(1);
    for (const int field : {8, 300, 20}) wounds.outputInt(field);
    client.messages.insert(client.messages.end(), {faces, wounds});
}

void askIslands(SampleClient& client) {
    client.ask(MsgId_Lgc_TreasureOccupy_Occupy, CLgcOBuff().outputUInt(1).outputByte(3));
    client.ask(MsgId_Lgc_TreasureOccupy_GetReward, CLgcOBuff().outputUInt(2));
    client.messages.push_back(
        LgcOBuff_New(MsgId_Lgc_TreasureOccupy_NewNode).outputUInt(3).outputByte(OccupyState_CanOccupy));
}

// Adds messages about the guild's territory. They are written field by field, because the local server has no
// territory and never sends them.
void addTerritory(SampleClient& client) {
    const std::int64_t start = client.server.clock() - 900;
    CLgcOBuff record;
    record.outputByte(2).outputByte(3).outputUInt(start).outputUInt(start + 60).outputByte(1);
    for (const int hero : {1, 8, 4, 12, 19, 21}) record.outputUInt(hero);
    record.outputByte(1);
    CLgcOBuff ownReply = LgcOBuff_New(MsgId_Lgc_RequestOwnOccupyInfo);
    ownReply.outputUInt(start + 900).outputByte(3).outputByte(4).outputUInt(0);
    ownReply.outputByte(1).outputRaw(record.payload());
    ownReply.outputByte(1).outputUInt(start).outputByte(1);
    ownReply.outputByte(2).outputByte(4).outputUInt(start + 60).outputUInt(1).outputUInt(520).outputUInt(24);
    CLgcOBuff guildReply = LgcOBuff_New(MsgId_Lgc_RequestCorpsOccupyInfo).outputUInt(1).outputUInt(77);
    guildReply.outputByte(12).outputByte(43).outputString("老船长").outputByte(1).outputRaw(record.payload());
    CLgcOBuff occupyReply = LgcOBuff_New(MsgId_Lgc_OccupyNode).outputRaw(record.payload());
    CLgcOBuff helpReply = LgcOBuff_New(MsgId_Lgc_Node_HelpCorpsMember).outputUInt(77).outputByte(2);
    helpReply.outputUInt(start).outputByte(2);
    client.messages.insert(client.messages.end(), {ownReply, guildReply, occupyReply, helpReply});
    for (const int end : {MsgId_Lgc_LeaveNode, MsgId_Lgc_GetReward})
        client.messages.push_back(
            LgcOBuff_New(end).outputByte(2).outputUInt(start).outputUInt(6).outputUInt(600).outputUInt(30));
}
} // namespace

std::vector<CLgcOBuff> sampleModeMessages() {
    SampleClient client;
    askArena(client);
    askGauntlet(client);
    client.ask(MsgId_Lgc_FortFieldPoint_RequestBossInfo);
    askIslands(client);
    addTerritory(client);
    std::erase_if(client.messages, [](const CLgcOBuff& message) { return !isModeMessage(message); });
    return client.messages;
}
