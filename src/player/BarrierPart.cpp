#include "player/BarrierPart.h"
#include "core/Log.h"
#include "player/Analytics.h"
#include "player/Net.h"

static bool exists(int section, int number) {
    switch (section) {
    case BarrierInfo_BarrierGetSFlag:
        return findStarChest({}, number).chapter != 0;
    case BarrierInfo_EliteBarrierGetSFlag:
        return findStarChest({.elite = true}, number).chapter != 0;
    case BarrierInfo_BarrierBuyNums:
    case BarrierInfo_BarrierStarFlag:
    case BarrierInfo_BarrierhasTimes:
        return findStage(BATTLE_TYPE::Normal, number);
    default:
        return number < 100'000 && findStage(BATTLE_TYPE::Elite, eliteStageOffset + number);
    }
}

void BarrierPart::set(int section, int number, int code) {
    if (exists(section, number)) values[{section, number}] = code - '0';
}

int BarrierPart::get(int section, int number) const {
    const auto found = values.find({section, number});
    return found == values.end() ? 0 : found->second;
}

void BarrierPart::requestFight(int stage, int battleType, int lineupType) {
    Net_Send(
        LgcOBuff_New(MsgId_Barrier_Fight).outputInt(stage).outputByte(battleType).outputByte(lineupType));
    Analytics_MissBegin(Analytics_GetMissName(battleType) + std::to_string(stage));
}

void BarrierPart::requestRaids(int stage, int times, int battleType) {
    Net_Ask(LgcOBuff_New(MsgId_Barrier_Raids).outputInt(stage).outputInt(times).outputByte(battleType));
}

void BarrierPart::requestBuyEliteTimes(int stage) {
    const BarrierRow* row = findStage(stage);
    if (!row) return Log_PrintError("There is no stage", stage);
    if (!sellsAttempts(*row)) return Log_PrintEmphasis("不可重置");
    Log_PrintEmphasis(stage, row->BarrierDayNum);
    const int id = isEliteStage(stage) ? MsgId_EliteBarrier_Buy : MsgId_Barrier_Buy;
    Net_Send(LgcOBuff_New(id).outputInt(stage).outputInt(row->BarrierDayNum));
}
