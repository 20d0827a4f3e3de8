// Reads the server's messages about the territory, a map of places that players occupy with their heroes to
// earn gold. Its main screen has no button: it opens when the server sends the list of places that the player
// holds.
#include "client/Occupy/CorpsNodeInfo.h"
#include "client/Session/MessageList.h"
#include "game/Scp/Scp.h"
#include "player/Analytics.h"
#include "player/OccupyPart.h"
#include "ui/UIManager.h"

namespace {
int readNode(CLgcIBuff& reader) {
    const int node = reader.inputByte();
    if (!GetEntry(cfg_occupy, node)) reader.fail();
    return node;
}

int readState(CLgcIBuff& reader) {
    const int state = reader.inputByte();
    if (state < HoldState_Holding || state > HoldState_Done) reader.fail();
    return state;
}

OccupyRecord readRecord(CLgcIBuff& reader) {
    OccupyRecord record;
    record.NodeId = readNode(reader);
    record.type = reader.inputByte();
    record.startTime = reader.inputUInt();
    record.InvadeTime = reader.inputUInt();
    record.InvadedCount = reader.inputByte();
    for (int& guid : record.Guid) guid = static_cast<int>(reader.inputUInt());
    record.State = readState(reader);
    return record;
}

OccupyPart::Records readRecords(CLgcIBuff& reader) {
    constexpr std::size_t size = 36;
    OccupyPart::Records records(static_cast<std::size_t>(reader.checkCount(reader.inputByte(), size)));
    for (OccupyRecord& record : records) record = readRecord(reader);
    return records;
}

std::vector<OccupyLogEvent> readLog(CLgcIBuff& reader) {
    constexpr std::size_t size = 18;
    std::vector<OccupyLogEvent> log(static_cast<std::size_t>(reader.checkCount(reader.inputByte(), size)));
    for (OccupyLogEvent& event : log) {
        event.NodeId = reader.inputByte();
        event.EventType = reader.inputByte();
        event.HappenTime = reader.inputUInt();
        for (std::int64_t& param : event.params) param = reader.inputUInt();
    }
    return log;
}

// Reads the message that the occupation of a place has ended, after its full time or because the player has
// left early. Removes the record of this occupation, and shows what he has earned.
void endOccupation(Player& player, CLgcIBuff& reader) {
    const int node = readNode(reader);
    const std::int64_t start = reader.inputUInt(), diamonds = reader.inputUInt(), gold = reader.inputUInt(),
                       experience = reader.inputUInt();
    if (reader.failed()) return;
    Analytics_Reward(diamonds, "占领节点");
    player.getOccupyPart()->deleteNodeInfo(node, start);
    CorpsNodeInfo_ShowReward(diamonds, gold, experience);
}
} // namespace

void LgcNet_OnMsgId_Lgc_RequestOwnOccupyInfo(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t now = reader.inputUInt();
    const int node = reader.inputByte(), assists = reader.inputByte();
    if (node != 0 && !GetEntry(cfg_occupy, node)) reader.fail(); // 0: the player has unlocked no place yet
    reader.inputUInt();
    const OccupyPart::Records own = readRecords(reader);
    OccupyPart::Logs logs;
    for (int count = reader.checkCount(reader.inputByte(), 5); count > 0; --count) {
        const std::int64_t start = reader.inputUInt();
        logs[start] = readLog(reader);
    }
    if (reader.failed()) return;
    OccupyPart& part = *player.getOccupyPart();
    part.clearOwnOccupyInfo();
    part.setNow(now);
    part.updateNodeIndexAndAssistCorpsNum(node, assists);
    for (const OccupyRecord& record : own) part.addOwnOccupyInfo(record);
    part.clearOccupyLog();
    for (const auto& [start, log] : logs)
        for (const OccupyLogEvent& event : log) part.addOccupyLog(start, event);
    UIManager_Show("OccupyMain");
}

void LgcNet_OnMsgId_Lgc_RequestCorpsOccupyInfo(Player& player, int, CLgcIBuff& reader, std::size_t) {
    std::map<std::int64_t, OccupyPart::Records> recordsByActor;
    std::map<std::int64_t, OccupyMemberInfo> members;
    for (int count = reader.checkCount(reader.inputUInt(), 9); count > 0; --count) {
        const std::int64_t actor = reader.inputUInt();
        OccupyMemberInfo& member = members[actor];
        member.PortraitId = reader.inputByte();
        member.Level = reader.inputByte();
        member.ActorName = reader.inputString();
        recordsByActor[actor] = readRecords(reader);
    }
    if (reader.failed()) return;
    OccupyPart& part = *player.getOccupyPart();
    part.clearCorpsOccupyInfo();
    for (const auto& [actor, records] : recordsByActor)
        for (const OccupyRecord& record : records) part.addCorpsOccupyInfo(actor, record);
    for (auto& [actor, member] : members) part.addMemberInfo(actor, std::move(member));
    UIManager_Show("OccupyCorps");
}

void LgcNet_OnMsgId_Lgc_OccupyNode(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const OccupyRecord record = readRecord(reader);
    if (reader.failed()) return;
    // Logs the start only once: addOwnOccupyInfo() returns false if the server has repeated its reply.
    if (OccupyPart& part = *player.getOccupyPart(); part.addOwnOccupyInfo(record))
        part.addOccupyLog(
            record.startTime,
            {.NodeId = record.NodeId, .EventType = HoldEvent_Start, .HappenTime = record.startTime});
    UIManager_Hide("SingleNode");
    CorpsNodeInfo_SetCurInfoOwnerAndIndex(0, 1);
    UIManager_Show("CorpsNodeInfo");
}

void LgcNet_OnMsgId_Lgc_LeaveNode(Player& player, int, CLgcIBuff& reader, std::size_t) {
    endOccupation(player, reader);
}
void LgcNet_OnMsgId_Lgc_GetReward(Player& player, int, CLgcIBuff& reader, std::size_t) {
    endOccupation(player, reader);
}

void LgcNet_OnMsgId_Lgc_Node_HelpCorpsMember(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t actor = reader.inputUInt();
    const int node = readNode(reader);
    const std::int64_t start = reader.inputUInt();
    const int state = readState(reader);
    if (!reader.failed()) player.getOccupyPart()->updateCorpsOccupyState(actor, node, start, state);
}
