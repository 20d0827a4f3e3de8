#include "player/ArenaPart.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "game/Arena.h"
#include "player/Net.h"
#include "player/Player.h"
#include "ui/StringEffect.h"
#include <algorithm>

static std::int64_t wallTime() { return TimerHandler.scheduler->clocks().wall(); }

int ArenaPart::getCanBuyCount() const { return Arena_MaxPurchases(player().getInt(Player_God_VipLevel)); }

void ArenaPart::updateArenaInfo(const ArenaInfo& info) {
    mCurrentRank = info.currentRank.value_or(mCurrentRank);
    mFightCount = info.fightCount.value_or(mFightCount);
    mBoughtCount = info.boughtCount.value_or(mBoughtCount);
    mHistoryMaxRank = info.historyMaxRank.value_or(mHistoryMaxRank);
    if (info.CDTime) nextFightAt = wallTime() + *info.CDTime;
    mChallengeCount = Arena_MaxChallenges() - mFightCount + mBoughtCount;
}

int ArenaPart::getCDTime() const {
    return static_cast<int>(std::max<std::int64_t>(0, nextFightAt - wallTime()));
}

void ArenaPart::updateReportInfo(std::int64_t now, std::vector<ArenaReport> reports) {
    mNowTime = now;
    mReportTable = std::move(reports);
}

const ArenaOpponent* ArenaPart::findActor(std::int64_t actorId) const {
    const auto found = std::ranges::find(mActorTable, actorId, &ArenaOpponent::ActorId);
    return found == mActorTable.end() ? nullptr : &*found;
}

const ArenaReport* ArenaPart::findReplayed(std::int64_t opponent) const {
    const ArenaReport *requested = nullptr, *againstOpponent = nullptr;
    for (const ArenaReport& report : mReportTable) {
        if (report.Rid == requestedReplay) requested = &report;
        if (report.other.ActorId == opponent) againstOpponent = &report;
    }
    return againstOpponent && (!requested || requested->other.ActorId != opponent) ? againstOpponent
                                                                                   : requested;
}

void ArenaPart::requestInitialData() {
    hasAskedForCount = false;
    if (hasOpenedArena) Net_Send(LgcOBuff_New(MsgId_Lgc_Arena_RequestPlayer).outputByte(Opens));
}
void ArenaPart::RequestPlayer(Reason reason) {
    hasOpenedArena = true;
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Arena_RequestPlayer).outputByte(reason));
}
void ArenaPart::ChangePlayer() { Net_Ask(LgcOBuff_New(MsgId_Lgc_Arena_ChangePlayer)); }
void ArenaPart::RequestReportInfo() { Net_Ask(LgcOBuff_New(MsgId_Lgc_Arena_RequestReportInfo)); }
void ArenaPart::RequestReportFight(int report) {
    requestedReplay = report;
    Net_Send(LgcOBuff_New(MsgId_Lgc_Arena_RequestReportFight).outputInt(report));
}
void ArenaPart::RequestChallengeCount() { Net_Send(LgcOBuff_New(MsgId_Lgc_Arena_RequestChallengeCount)); }

void ArenaPart::buy(int request, int price) {
    if (!player().isMoneyEnough(price)) return StringEffecf_FloatWord(4010);
    Net_Ask(LgcOBuff_New(request));
}
void ArenaPart::BuyChallengeCount() { buy(MsgId_Lgc_Arena_BuyChallengeCount, Arena_ChallengePrice()); }
void ArenaPart::ResetCDTime() { buy(MsgId_Lgc_Arena_ResetCD, Arena_RestPrice()); }

void ArenaPart::Challenge(std::int64_t actorId, int flag) {
    if (flag != 0 && flag != 1) return Log_PrintEmphasis("Error: ArenaPart:Challenge(), dummyFlag = ", flag);
    Net_Send(LgcOBuff_New(MsgId_Lgc_Arena_Challenge).outputInt(actorId).outputInt(flag));
}

void ArenaPart::ViewPlayer(std::int64_t actorId, int flag) {
    if (flag != 0 && flag != 1) return Log_PrintEmphasis("Error: ArenaPart:ViewPlayer(), dummyFlag = ", flag);
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer).outputInt(actorId).outputInt(flag));
}
