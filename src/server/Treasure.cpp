// The treasure islands: the player beats the guardians of an island once, and can then occupy it for a time
// to earn a reward.
#include "server/Treasure.h"
#include "core/ReadId.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "server/Barrier.h"
#include "server/StageMode.h"
#include <algorithm>

namespace {
Islands::Island islandOf(const Account& account, int id) {
    const auto& all = account.of<Islands>().islands;
    const auto found = all.find(id);
    return found == all.end() ? Islands::Island{} : found->second;
}

// Returns the OccupyState of an island. This is still OccupyState_Occupying when the time of an occupation is
// over, because the client works that out itself.
int stateOf(const Account& account, int id) {
    const CfgRow* row = GetEntry(cfg_occupy, id);
    const Islands::Island island = islandOf(account, id);
    if (!row || (!island.won && account.attr(Player_God_Level) < row->getInt("NeedLevel")))
        return OccupyState_Lock;
    if (!island.won) return OccupyState_Challenge;
    return island.type == 0 ? OccupyState_CanOccupy : OccupyState_Occupying;
}

int stateOf(const Caller& caller, int id) {
    const int state = stateOf(caller.account, id);
    const bool isOver =
        state == OccupyState_Occupying && islandOf(caller.account, id).isFinished(caller.now());
    return isOver ? OccupyState_Reward : state;
}

void enter(Caller& caller) {
    CLgcOBuff message = CLgcOBuff().outputMsgHead(MsgId_TreasureOccupy_Update);
    message.outputUInt(caller.now()).outputUInt(treasureIslands);
    for (int id = 1; id <= treasureIslands; ++id) {
        const Islands::Island island = islandOf(caller.account, id);
        message.outputUInt(id).outputByte(stateOf(caller, id));
        message.outputUInt(island.startTime).outputByte(island.type);
    }
    caller.send(message);
}

// Sends the islands that a new level or a victory has opened. Leaves out islands that the player has just
// asked to occupy or leave, because the replies contain their new state.
void sendChanges(Caller& caller, const Account& lastSent) {
    for (int id = 1; id <= treasureIslands; ++id) {
        const int state = stateOf(caller.account, id);
        if (state != stateOf(lastSent, id) &&
            islandOf(caller.account, id).type == islandOf(lastSent, id).type)
            caller.send(LgcOBuff_New(MsgId_Lgc_TreasureOccupy_NewNode).outputUInt(id).outputByte(state));
    }
}

int armiesOut(const Account& account) {
    return static_cast<int>(std::ranges::count_if(
        account.of<Islands>().islands, [](const auto& island) { return island.second.type != 0; }));
}

void occupy(Caller& caller, CLgcIBuff& reader) {
    const int id = readId(reader), type = reader.inputByte();
    if (reader.failed() || type < 1 || type > 3) return;
    if (stateOf(caller, id) != OccupyState_CanOccupy) return;
    if (armiesOut(caller.account) >= treasureArmies(caller.account.attr(Player_God_Level)))
        return caller.refuse(4180);
    Islands::Island& island = caller.account.of<Islands>().islands[id];
    island.type = type;
    island.startTime = caller.now();
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_TreasureOccupy_Occupy)
                    .outputUInt(id)
                    .outputByte(type)
                    .outputUInt(island.startTime)
                    .outputByte(OccupyState_Occupying));
}

void collect(Caller& caller, CLgcIBuff& reader) {
    const int id = readId(reader);
    if (reader.failed() || stateOf(caller, id) != OccupyState_Reward) return;
    Islands::Island& island = caller.account.of<Islands>().islands[id];
    const std::vector<ItemCount> gains = island.rewards(id);
    island.type = 0;
    island.startTime = 0;
    CLgcOBuff reply = LgcOBuff_New(MsgId_Lgc_TreasureOccupy_GetReward);
    reply.outputUInt(id).outputByte(OccupyState_CanOccupy);
    for (const ItemCount& gain : gains) {
        caller.account.give(gain.id, gain.count);
        reply.outputUInt(gain.count);
    }
    caller.sendChanges();
    caller.send(reply);
}

void fill(Account& account, AccountKind kind) {
    auto& all = account.of<Islands>().islands;
    if (kind == AccountKind::Strong) all[1].won = all[2].won = true;
    if (kind != AccountKind::Full) return;
    for (int id = 1; id <= treasureIslands; ++id) all[id].won = true;
    all[2].type = 1; // not 0: occupied. startTime stays 0 (1970), so the reward is ready
}

// --- Fights against the guardians

int islandOfStage(int stageId) {
    for (int id = 1; id <= treasureIslands; ++id) {
        const CfgRow* row = GetEntry(cfg_occupy, id);
        if (row && row->getInt("Barrier") == stageId) return id;
    }
    return 0;
}

bool allows(const Caller& caller, int, int stageId, int times) {
    const int id = islandOfStage(stageId);
    return id != 0 && times == 1 && stateOf(caller, id) == OccupyState_Challenge;
}

void storeResult(Caller& caller, int, int stageId, int, int stars) {
    if (stars > 0) caller.account.of<Islands>().islands[islandOfStage(stageId)].won = true;
}
} // namespace

extern const StageMode TreasureMode{.allows = allows, .stars = nullptr, .storeResult = storeResult};
extern const ServerFeature Server_Treasure{
    .requests = {{MsgId_Lgc_TreasureOccupy_Occupy, occupy}, {MsgId_Lgc_TreasureOccupy_GetReward, collect}},
    .enter = enter,
    .sendChanges = sendChanges,
    .fill = fill};
