// The trials of the day: counts the attempts of each kind and keeps the best stars of each difficulty.
#include "server/Trial.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Trial.h"
#include "server/StageMode.h"
#include <algorithm>

namespace {
constexpr int kindCount = VIRTRIAL_GODDESS - VIRTRIAL_STRONG + 1;
std::size_t indexOf(int kind) { return static_cast<std::size_t>(kind - VIRTRIAL_STRONG); }

int weekdayOf(const Caller& caller) { return Calendar::of(caller.now()).weekday; }

int triesLeft(const Account& account, int kind) {
    const BarrierRow* stage = findStage(kind, firstTrial(kind));
    return stage ? std::max(0, stage->BarrierDayNum - account.of<Trials>().attemptsUsed[indexOf(kind)]) : 0;
}

void enter(Caller& caller) {
    const Trials& trials = caller.account.of<Trials>();
    CLgcOBuff message = CLgcOBuff().outputMsgHead(MsgId_Virtrial_UpdateToClient);
    message.outputUInt(weekdayOf(caller));
    for (int kind = VIRTRIAL_STRONG; kind <= VIRTRIAL_GODDESS; ++kind)
        message.outputUInt(triesLeft(caller.account, kind));
    for (std::size_t difficulty = 0; difficulty < MAX_VIRTRIAL_LEN; ++difficulty)
        for (std::size_t kind = 0; kind < kindCount; ++kind)
            message.outputChar('0' + trials.stars[kind][difficulty]);
    caller.send(message);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<Trials>() != lastSent.of<Trials>()) enter(caller);
}

void newDay(Caller& caller) {
    caller.account.of<Trials>().attemptsUsed.fill(0);
    enter(caller); // sends the new attempts and the weekday, which decides which trials are open
}

void fill(Account& account, AccountKind kind) {
    auto& stars = account.of<Trials>().stars;
    if (kind == AccountKind::Played) stars = {{{3, 2}, {2}, {3}}};
    if (kind == AccountKind::Strong) stars = {{{3, 3, 1}, {3, 2}, {3, 3}}};
    if (kind == AccountKind::Full)
        for (auto& each : stars) each.fill(3);
}

// --- Fights

bool allows(const Caller& caller, int battleType, int id, int times) {
    const CfgRow* row = GetEntry(cfg_virtrialbarrier, id);
    const auto openKinds = openTrials(weekdayOf(caller));
    return row && row->getInt("BarrierType") == battleType &&
           caller.account.attr(Player_God_Level) >= row->getInt("LimitLevel") &&
           std::ranges::find(openKinds, battleType) != openKinds.end() &&
           triesLeft(caller.account, battleType) >= times;
}

int stars(const Account& account, int battleType, int id) {
    const int difficulty = trialDifficulty(id);
    return difficulty <= MAX_VIRTRIAL_LEN ? account.of<Trials>().stars[indexOf(battleType)][difficulty - 1]
                                          : 0;
}

void storeResult(Caller& caller, int battleType, int id, int times, int newStars) {
    Trials& trials = caller.account.of<Trials>();
    trials.attemptsUsed[indexOf(battleType)] += times;
    const int difficulty = trialDifficulty(id);
    if (difficulty > MAX_VIRTRIAL_LEN) return;
    int& best = trials.stars[indexOf(battleType)][difficulty - 1];
    best = std::max(best, newStars);
}
} // namespace

extern const StageMode TrialMode{.allows = allows, .stars = stars, .storeResult = storeResult};
extern const ServerFeature Server_Trial{
    .enter = enter, .sendChanges = sendChanges, .newDay = newDay, .fill = fill};
