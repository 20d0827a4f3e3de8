// Line-ups: which heroes fight, and in which cells they stand.
#include "server/Lineup.h"
#include "core/ReadId.h"
#include "server/Feature.h"
#include <algorithm>

CLgcOBuff lineupList(const Account& account) {
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Lineup_UpdateToClient);
    for (const AccountLineup& lineup : account.of<Lineups>()) {
        for (int hero : lineup.heroes) out.outputUInt(hero);
        for (int skill : lineup.skills) out.outputUInt(skill);
    }
    return out;
}

static void save(Caller& caller, CLgcIBuff& reader) {
    AccountLineup lineup;
    for (int& hero : lineup.heroes) {
        reader.inputByte(); // skips the cell number: the cells come in order
        hero = readId(reader);
    }
    for (int& skill : lineup.skills) skill = readId(reader);
    const int kind = reader.inputByte();
    const auto notOwned = [&](int hero) { return hero != 0 && !caller.account.owns(hero); };
    if (reader.failed() || kind >= LineupType::LINEUPMAX || std::ranges::any_of(lineup.heroes, notOwned))
        return;
    Lineups& all = caller.account.of<Lineups>();
    // The arena defence follows the main line-up until the player saves a different one.
    if (kind == LineupType::LEVEL && all[LineupType::ARENA] == all[kind]) all[LineupType::ARENA] = lineup;
    all[kind] = lineup;
    caller.sendChanges();
}

static void enter(Caller& caller) { caller.send(lineupList(caller.account)); }

static void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<Lineups>() != lastSent.of<Lineups>()) enter(caller);
}

// Sets the initial line-ups. Every hero stands in the row (front, middle or back) that the line-up screen
// would choose for him, too.
static void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    const bool full = kind == AccountKind::Full;
    account.of<Lineups>().fill(
        {full ? std::array{0, 27, 31, 0, 1, 19, 0, 34, 32} : std::array{0, 8, 21, 0, 1, 7, 0, 12, 5},
         {2901, 2902}});
}

extern const ServerFeature Server_Lineup{.requests = {{MsgId_Lineup_SaveToServer, save}},
                                         .enter = enter,
                                         .sendChanges = sendChanges,
                                         .fill = fill};
