/*
 * Prepares data for the arena and tower screens by pairing screen names with functions that send a
 * request and adjust the account it concerns.
 */
#include "client/Arena/ArenaUpgrade.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "game/MsgId.h"
#include "Samples.h"
#include "server/Arena.h"
#include "server/ProtectXian.h"

namespace {
// An account whose best place is still the last one gets no fights, no purchases and no waiting
// time. Others get 6, 3 and a next fight 284 after now.
void standing() {
    askServer(MsgId_Lgc_Arena_RequestPlayer, [](Caller& caller) {
        auto& arena = caller.account.of<ArenaStanding>();
        arena.fights = arena.best == ArenaStanding::last ? 0 : 6;
        arena.purchases = arena.fights > 0 ? 3 : 0;
        arena.nextFightAt = arena.fights > 0 ? caller.now() + 284 : 0;
    });
}
void gauntlet() {
    askServer(MsgId_Lgc_ProtectXian_Request, [](Caller& caller) {
        // Raises the level to 30 at least; a higher one is kept.
        caller.account.attrs[Player_God_Level] = std::max(30, caller.account.attr(Player_God_Level));
    });
    // Zero is left alone, so 7 only replaces a barrier that is already set.
    if (ProtectXianMain->barrierid != 0) ProtectXianMain->barrierid = 7;
}
const Sample arena("Arena", standing), rule("ArenaRule", standing);
const Sample record("ArenaRecord", [] { askServer(MsgId_Lgc_Arena_RequestReportInfo); });
const Sample upgrade("ArenaUpgrade", [] { ArenaUpgrade_SetData(700, 663); });
const Sample tower("ProtectXianMain", gauntlet), opponent("ProtectXianFight", gauntlet);
} // namespace
