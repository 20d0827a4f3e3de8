// The raid boss of the day.
#include "server/Boss.h"
#include "core/Clock.h"
#include "game/Boss.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "server/Barrier.h"
#include "server/StageMode.h"
#include <algorithm>

namespace {
int bossDay(std::int64_t now) { return dayNumber(now - Boss_Hour * 3600); }
int bossAt(std::int64_t now) { return bossDay(now) * Boss_Difficulties % Boss_Rows + 1; }

int triesLeft(const Account& account) {
    const CfgRow* boss = GetEntry(cfg_attackonfortfield, 1);
    const BarrierRow* stage =
        boss ? findStage(BATTLE_TYPE::FORTFIELD, boss->getInt("elitebarrierId")) : nullptr;
    return stage ? std::max(0, stage->BarrierDayNum - account.of<BossTries>().attemptsUsed) : 0;
}

void passTime(Caller& caller) {
    BossTries& tries = caller.account.of<BossTries>();
    if (const int day = bossDay(caller.now()); day != tries.day)
        tries = {.boss = bossAt(caller.now()), .day = day};
}

// Asked: a reply, for which the client's screen is waiting. Changed: sent without a request.
enum Reason { Asked = 0, Changed = 1 };
void sendBossInfo(Reason reason, Caller& caller) {
    caller.send(LgcOBuff_New(MsgId_Lgc_FortFieldPoint_RequestBossInfo)
                    .outputByte(reason)
                    .outputUShort(caller.account.of<BossTries>().boss)
                    .outputByte(triesLeft(caller.account))
                    .outputUInt(caller.now()));
}

void enter(Caller& caller) {
    passTime(caller);
    sendBossInfo(Changed, caller);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<BossTries>() != lastSent.of<BossTries>()) sendBossInfo(Changed, caller);
}

void eachSecond(Caller& caller) {
    const BossTries before = caller.account.of<BossTries>();
    passTime(caller);
    if (caller.account.of<BossTries>() != before) caller.sendChanges();
}

void answer(Caller& caller, CLgcIBuff& reader) {
    if (reader.failed()) return;
    passTime(caller);
    sendBossInfo(Asked, caller);
}

bool allows(const Caller& caller, int, int id, int times) {
    const int boss = bossAt(caller.now());
    for (int row = boss; row < boss + Boss_Difficulties; ++row) {
        const CfgRow* difficulty = GetEntry(cfg_attackonfortfield, row);
        if (difficulty && difficulty->getInt("elitebarrierId") == id)
            return caller.account.attr(Player_God_Level) >= difficulty->getInt("LimitLevel") &&
                   triesLeft(caller.account) >= times;
    }
    return false;
}

void storeResult(Caller& caller, int, int id, int times, int newStars) {
    passTime(caller);
    caller.account.of<BossTries>().attemptsUsed += times;
    int& best = caller.account.of<Stages>().records[id].stars;
    best = std::max(best, newStars);
}
} // namespace

extern const StageMode BossMode{.allows = allows, .stars = nullptr, .storeResult = storeResult};
extern const ServerFeature Server_Boss{.requests = {{MsgId_Lgc_FortFieldPoint_RequestBossInfo, answer}},
                                       .enter = enter,
                                       .sendChanges = sendChanges,
                                       .eachSecond = eachSecond};
