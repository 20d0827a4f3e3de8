// Fights against stages: whether they are allowed, and what comes of them.
#include "server/Barrier.h"
#include "server/ProtectXian.h"
#include "server/Shop.h"
#include "server/StageMode.h"
#include <algorithm>
#include <optional>
#include <utility>

namespace {
struct Fight { // that the client fights now
    int battleType = 0, stageId = 0, lineup = LineupType::LEVEL;
    std::vector<int> drops;
};
using RunningFight = std::optional<Fight>;

void allow(Caller& caller, CLgcIBuff& reader) {
    Fight fight;
    fight.stageId = reader.inputInt();
    fight.battleType = reader.inputByte();
    fight.lineup = reader.inputByte();
    if (reader.failed() || fight.lineup >= LineupType::LINEUPMAX) return;
    const bool allowed = mayFight(caller, fight.battleType, fight.stageId);
    if (allowed)
        fight.drops = drawDrops(*findStage(fight.battleType, fight.stageId),
                                isFirstWin(caller.account, fight.battleType, fight.stageId),
                                [&](int a, int b) { return caller.random(a, b); });
    caller.send(LgcOBuff_New(MsgId_Barrier_Fight)
                    .outputByte(allowed)
                    .outputInt(fight.stageId)
                    .outputByte(fight.battleType)
                    .outputInt(static_cast<int>(fight.drops.size())));
    caller.account.of<RunningFight>() = allowed ? RunningFight(std::move(fight)) : std::nullopt;
}

// The client builds its victory screen from the levels it knows: it is told of them first.
void result(Caller& caller, CLgcIBuff& reader) {
    const int stageId = reader.inputInt(), battleType = reader.inputByte();
    const bool won = reader.inputByte() == 1;
    const int stars = reader.inputInt();
    reader.inputByte();
    if (reader.failed()) return;
    if (battleType == BATTLE_TYPE::ProtectXian) return ProtectXian_Result(caller, won, stars);
    const RunningFight fight = std::exchange(caller.account.of<RunningFight>(), {});
    const bool known = fight && fight->stageId == stageId && fight->battleType == battleType;
    if (const StageMode* mode = known ? stageMode(battleType) : nullptr)
        mode->fought(caller, battleType, stageId, 1, won ? std::clamp(stars, 0, 3) : 0);
    CLgcOBuff reply = LgcOBuff_New(MsgId_Barrier_Result);
    if (!known || !won || stars < 1 || stars > 3) {
        constexpr int lost = 0, noFight = 1; // only a loss opens the defeat screen
        const bool fair = known && !won && stars == 0;
        if (known) loseStage(caller, battleType, stageId);
        caller.tell();
        return caller.send(reply.outputByte(0).outputInt(fair ? lost : noFight).outputByte(battleType));
    }
    const bool first = winStage(caller, battleType, stageId, stars, fight->drops, fight->lineup);
    const int shop = Shop_Find(caller);
    caller.tell();
    reply.outputByte(1).outputInt(first).outputInt(stars).outputByte(battleType);
    reply.outputInt(static_cast<int>(fight->drops.size()));
    for (const int item : fight->drops) reply.outputInt(item);
    caller.send(reply.outputInt(shop));
}
} // namespace

extern const ServerFeature Server_Fight{
    .requests = {{MsgId_Barrier_Fight, allow}, {MsgId_Barrier_Result, result}}};
