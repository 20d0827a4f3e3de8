// Handles fights against the monsters of a stage: allows the client to start one, and gives the rewards for
// its result.
#include "server/Fight.h"
#include "server/Barrier.h"
#include "server/ProtectXian.h"
#include "server/Shop.h"
#include "server/StageMode.h"
#include <algorithm>
#include <utility>

namespace {
void allow(Caller& caller, CLgcIBuff& reader) {
    LastFight fight;
    fight.stageId = reader.inputInt();
    fight.battleType = reader.inputByte();
    fight.lineup = reader.inputByte();
    if (reader.failed() || fight.lineup >= LineupType::LINEUPMAX) return;
    const bool allowed = mayFight(caller, fight.battleType, fight.stageId);
    if (allowed)
        fight.drops = pickDrops(*findStage(fight.battleType, fight.stageId),
                                isFirstWin(caller.account, fight.battleType, fight.stageId),
                                [&](int a, int b) { return caller.random(a, b); });
    if (!allowed) caller.refuse(refusalOf(caller, fight.battleType, fight.stageId));
    caller.send(LgcOBuff_New(MsgId_Barrier_Fight)
                    .outputByte(allowed)
                    .outputInt(fight.stageId)
                    .outputByte(fight.battleType)
                    .outputInt(static_cast<int>(fight.drops.size())));
    caller.account.of<LastFight>() = allowed ? std::move(fight) : LastFight();
}

// Applies the result of a fight and returns the reply. `fight` is null if the server hasn't allowed it.
CLgcOBuff settle(Caller& caller, const LastFight* fight, int battleType, bool won, int stars) {
    if (battleType == BATTLE_TYPE::ProtectXian) return ProtectXian_Settle(caller, won, stars);
    CLgcOBuff answer = LgcOBuff_New(MsgId_Barrier_Result);
    if (const StageMode* mode = fight ? stageMode(battleType) : nullptr)
        mode->storeResult(caller, battleType, fight->stageId, 1, won ? std::clamp(stars, 0, 3) : 0);
    if (!fight || !won || stars < 1 || stars > 3) {
        const bool isLoss = fight && !won && stars == 0;
        if (fight) loseStage(caller, battleType, fight->stageId);
        return answer.outputByte(0)
            .outputInt(isLoss ? ResultCode_Lost : ResultCode_NoFight)
            .outputByte(battleType);
    }
    const bool isFirstPerfectWin =
        winStage(caller, battleType, fight->stageId, stars, fight->drops, fight->lineup);
    answer.outputByte(1).outputInt(isFirstPerfectWin).outputInt(stars).outputByte(battleType);
    answer.outputInt(static_cast<int>(fight->drops.size()));
    for (const int item : fight->drops) answer.outputInt(item);
    return answer.outputInt(Shop_Find(caller));
}

// Handles the client's report of how a fight ended. Sends the heroes' new levels before the reply, because
// the reply opens the victory screen, which shows them.
void result(Caller& caller, CLgcIBuff& reader) {
    const int stageId = reader.inputInt(), battleType = reader.inputByte();
    const bool won = reader.inputByte() == 1;
    const int stars = reader.inputInt();
    reader.inputByte();
    if (reader.failed()) return;
    LastFight& lastFight = caller.account.of<LastFight>();
    const bool isLastFight =
        stageId != 0 && lastFight.stageId == stageId && lastFight.battleType == battleType;
    if (isLastFight && lastFight.answer) return caller.send(*lastFight.answer);
    const CLgcOBuff answer = settle(caller, isLastFight ? &lastFight : nullptr, battleType, won, stars);
    if (isLastFight) lastFight.answer = answer;
    caller.sendChanges();
    caller.send(answer);
}
} // namespace

extern const ServerFeature Server_Fight{
    .requests = {{MsgId_Barrier_Fight, allow}, {MsgId_Barrier_Result, result}}};
