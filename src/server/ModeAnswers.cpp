#include "server/ModeAnswers.h"
#include "game/ArenaDummy.h"
#include "server/Arena.h"
#include "server/LogicServer.h"
#include "server/ProtectXian.h"
#include "server/Treasure.h"

namespace {
bool isOfModes(const CLgcOBuff& message) {
    CLgcIBuff reader(message.payload());
    if (message.id() != MsgId_Lgc_LogicServerNetHandle)
        return message.id() == MsgId_Virtrial_UpdateToClient || message.id() == MsgId_TreasureOccupy_Update;
    const int id = reader.inputUShort();
    return (id >= MsgId_Lgc_Arena_Challenge && id <= MsgId_Lgc_ProtectXian_PushPrize) ||
           (id >= MsgId_Lgc_TreasureOccupy_NewNode && id <= MsgId_Lgc_TreasureOccupy_GetReward);
}

// Somebody who has everything asks for it.
struct Asker {
    std::vector<CLgcOBuff> heard;
    LogicServer server;
    Asker() {
        server.deliver = [this](int, const CLgcOBuff& message) { heard.push_back(message); };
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

void askArena(Asker& asker) {
    ArenaStanding& arena = asker.server.account("full").of<ArenaStanding>();
    asker.ask(MsgId_Lgc_Arena_RequestPlayer, CLgcOBuff().outputInt(0));
    const int opponent = ArenaDummy_ActorId(arena.holderOf(arena.offered.back()));
    asker.ask(MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(opponent).outputInt(1));
    for (const int request : {MsgId_Lgc_Arena_RequestReportInfo, MsgId_Lgc_Arena_BuyChallengeCount,
                              MsgId_Lgc_Arena_ResetCD, MsgId_Lgc_Arena_RequestChallengeCount})
        asker.ask(request);
    asker.ask(MsgId_Lgc_Arena_RequestReportFight, CLgcOBuff().outputInt(arena.past.front().id));
}

void askGauntlet(Asker& asker) {
    Gauntlet& gauntlet = asker.server.account("full").of<Gauntlet>();
    asker.ask(MsgId_Lgc_ProtectXian_Request);
    asker.ask(MsgId_Lgc_ProtectXian_GetLineup);
    asker.ask(MsgId_Lgc_ProtectXian_Fight,
              CLgcOBuff().outputUInt(ArenaDummy_ActorId(gauntlet.opponent)).outputByte(ArenaDummy_Flag));
    gauntlet.chest = true;
    asker.ask(MsgId_Lgc_ProtectXian_GetPrize, CLgcOBuff().outputUInt(gauntlet.stage));
    asker.ask(MsgId_Lgc_ProtectXian_ReplayBarrier);
    // What only an opponent who is a player brings, and one who was fought before.
    asker.heard.push_back(LgcOBuff_New(MsgId_lgc_ProtectXian_Update).outputUInt(4).outputUInt(1));
    CLgcOBuff faces = LgcOBuff_New(MsgId_Lgc_ProtectXian_LineupPlayer).outputInt(1);
    for (const int field : {5, 8, 3, 2, 41}) faces.outputInt(field);
    CLgcOBuff wounds = LgcOBuff_New(MsgId_Lgc_ProtectXian_GetOtherLineup).outputUInt(1);
    for (const int field : {8, 300, 20}) wounds.outputInt(field);
    asker.heard.insert(asker.heard.end(), {faces, wounds});
}

void askIslands(Asker& asker) {
    asker.ask(MsgId_Lgc_TreasureOccupy_Occupy, CLgcOBuff().outputUInt(1).outputByte(3));
    asker.ask(MsgId_Lgc_TreasureOccupy_GetReward, CLgcOBuff().outputUInt(2));
    asker.heard.push_back(
        LgcOBuff_New(MsgId_Lgc_TreasureOccupy_NewNode).outputUInt(3).outputByte(OccupyState_CanOccupy));
}

// The territory has no server here.
void tellTerritory(Asker& asker) {
    const std::int64_t start = asker.server.clock() - 900;
    CLgcOBuff held;
    held.outputByte(2).outputByte(3).outputUInt(start).outputUInt(start + 60).outputByte(1);
    for (const int hero : {1, 8, 4, 12, 19, 21}) held.outputUInt(hero);
    held.outputByte(1);
    CLgcOBuff own = LgcOBuff_New(MsgId_Lgc_RequestOwnOccupyInfo);
    own.outputUInt(start + 900).outputByte(3).outputByte(4).outputUInt(0);
    own.outputByte(1).outputRaw(held.payload());
    own.outputByte(1).outputUInt(start).outputByte(1);
    own.outputByte(2).outputByte(4).outputUInt(start + 60).outputUInt(1).outputUInt(520).outputUInt(24);
    CLgcOBuff guild = LgcOBuff_New(MsgId_Lgc_RequestCorpsOccupyInfo).outputUInt(1).outputUInt(77);
    guild.outputByte(12).outputByte(43).outputString("老船长").outputByte(1).outputRaw(held.payload());
    CLgcOBuff begun = LgcOBuff_New(MsgId_Lgc_OccupyNode).outputRaw(held.payload());
    CLgcOBuff helped = LgcOBuff_New(MsgId_Lgc_Node_HelpCorpsMember).outputUInt(77).outputByte(2);
    helped.outputUInt(start).outputByte(2);
    asker.heard.insert(asker.heard.end(), {own, guild, begun, helped});
    for (const int end : {MsgId_Lgc_LeaveNode, MsgId_Lgc_GetReward})
        asker.heard.push_back(
            LgcOBuff_New(end).outputByte(2).outputUInt(start).outputUInt(6).outputUInt(600).outputUInt(30));
}
} // namespace

std::vector<CLgcOBuff> modeAnswers() {
    Asker asker;
    askArena(asker);
    askGauntlet(asker);
    asker.ask(MsgId_Lgc_FortFieldPoint_RequestBossInfo);
    askIslands(asker);
    tellTerritory(asker);
    std::erase_if(asker.heard, [](const CLgcOBuff& message) { return !isOfModes(message); });
    return asker.heard;
}
