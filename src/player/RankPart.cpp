/*
 * Keeps one list of rows for each ranking and remembers the latest request, so that it can be
 * repeated after a reconnect.
 */
#include "player/RankPart.h"
#include "player/Net.h"
#include "player/Player.h"

const std::vector<RankRow>& RankPart::getData(RankKind kind) const {
    static const std::vector<RankRow> none;
    const auto found = rankings.find(kind);
    return found == rankings.end() ? none : found->second;
}

int RankPart::getActorRank(RankKind kind) const {
    const std::int64_t ownId = player().getInt64(Player_God_ActorID);
    // A computer opponent is skipped even if its id matches; a row without Flag counts as a
    // player.
    for (const RankRow& row : getData(kind))
        if (row.ActorId == ownId && row.Flag.value_or(0) == 0) return row.Rank;
    return 0;
}

void RankPart::update(RankKind kind, std::vector<RankRow> rows) {
    rankings[kind] = std::move(rows);
    // Rows of another ranking are stored but don't end the wait: after requests for Arena, then
    // StarLevel, Arena's reply leaves StarLevel awaited.
    if (awaited == kind) awaited.reset();
}

void RankPart::requestInitialData() {
    if (awaited) require(*awaited);
}

void RankPart::require(RankKind kind) {
    // Indexed by RankKind, so the order must follow the enum: StarLevel is 3, the last entry.
    static constexpr int requests[] = {MsgId_Lgc_Arena_Rank50Info, MsgId_Lgc_Ranking_FightPower,
                                       MsgId_Lgc_Ranking_CorpsLevel, MsgId_Lgc_Ranking_StarLevel};
    awaited = kind;
    Net_Ask(LgcOBuff_New(requests[static_cast<int>(kind)]));
}
