// The arena: the server simulates each challenge and sends its record, from which the client simulates the
// same fight to show it.
#include "server/Arena.h"
#include "game/Arena.h"
#include "game/ArenaDummy.h"
#include "game/Battle/Battle.h"
#include "game/Battle/BattleLineup.h"
#include "game/Scp/Scp.h"
#include "server/Corps.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/LogicServer.h"
#include "server/Mail.h"
#include "server/Quest.h"
#include "server/Rank.h"
#include <algorithm>
#include <utility>

int ArenaStanding::holderOf(int at) const {
    if (at == rank) return 0;
    const auto found = moved.find(at);
    return found == moved.end() ? at : found->second;
}

void ArenaStanding::climbTo(int to) {
    if (to >= rank) return;
    moved[rank] = holderOf(to);
    moved.erase(to);
    rank = to;
    best = std::min(best, rank);
}

static bool isOpen(const Account& account) { return account.attr(Player_God_Level) >= Arena_OpenLevel(); }

int Arena_FighterOf(int power) {
    int best = 1, last = ArenaStanding::last - 1;
    while (best < last) {
        const int middle = (best + last) / 2;
        if (Rank_PowerOf(middle) <= power)
            last = middle;
        else
            best = middle + 1;
    }
    return best;
}

int Arena_ChallengesLeft(const Account& account) {
    const ArenaStanding& arena = account.of<ArenaStanding>();
    const int left = Arena_MaxChallenges() - arena.fights + arena.purchases;
    return isOpen(account) ? std::max(0, left) : 0;
}

namespace {
// Chooses five opponents, from one that the player can hardly beat to an easy one. At least three of them are
// ranked above the player, as far as there are that many.
void offer(Caller& caller) {
    constexpr int percent[] = {112, 105, 100, 96, 88}, count = std::size(percent), higherRanked = 3;
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const int ownPower = Fighters_Power(caller.account);
    arena.offered.clear();
    for (int i = 0, previous = 0; i < count; ++i) {
        constexpr int deviation = 10; // thousandths of the player's power
        const int thousandths = percent[i] * 10 + caller.random(-deviation, deviation);
        // `rankLimit` lets the first three opponents rank higher than the player, and leaves a rank for each
        // opponent that this loop has yet to choose.
        const int matchingRank = Arena_FighterOf(ownPower * thousandths / 1000),
                  rankLimit = std::min(i < higherRanked ? arena.rank - higherRanked + i : ArenaStanding::last,
                                       ArenaStanding::last - count + i);
        // Without this random offset, `rankLimit` would select the same opponents each time.
        const int offset = matchingRank < rankLimit ? 0 : caller.random(0, std::max(0, rankLimit) / 50);
        int rank = std::max(previous + 1, std::min(matchingRank, rankLimit) - offset);
        if (rank == arena.rank) ++rank;
        arena.offered.push_back(previous = rank);
    }
}

// --- Messages to the client

CLgcOBuff& write(CLgcOBuff& out, const Person& person, bool isPlayer, int rank) {
    return out.outputInt(person.actorId)
        .outputString(person.name)
        .outputInt(person.level)
        .outputInt(person.power)
        .outputInt(person.face)
        .outputInt(isPlayer ? 0 : ArenaDummy_Flag)
        .outputInt(rank);
}

void sendStanding(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    if (arena.offered.empty()) offer(caller);
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_RequestPlayer);
    out.outputInt(arena.rank)
        .outputInt(arena.fights)
        .outputInt(std::max<std::int64_t>(0, arena.nextFightAt - caller.now()))
        .outputInt(arena.purchases)
        .outputInt(arena.best);
    for (const int rank : arena.offered) write(out, Rank_Person(arena.holderOf(rank)), false, rank);
    caller.send(out);
}

void sendChallengesLeft(Caller& caller) {
    caller.send(
        LgcOBuff_New(MsgId_Lgc_Arena_RequestChallengeCount).outputInt(Arena_ChallengesLeft(caller.account)));
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (Arena_ChallengesLeft(caller.account) != Arena_ChallengesLeft(lastSent)) sendChallengesLeft(caller);
}

// --- Fights

// Prepares a fight between the player and a computer player, for simulate(). The attacker's heroes take the
// slots 1 to 9, the defender's heroes 10 to 18.
std::shared_ptr<BattleVideo> fight(Caller& caller, int fighter, bool playerDefends) {
    const Account& account = caller.account;
    const int kind = playerDefends ? LineupType::ARENA : LineupType::LEVEL;
    const CardMap ownHeroes = Fighters_Of(account, kind, playerDefends ? 10 : 1),
                  opponents = BattleLineup_Dummy(fighter, playerDefends ? 1 : 10);
    const auto& chosen = account.of<Lineups>()[kind].skills;
    const BattleVideo::Skills skills = {chosen[0], chosen[1]}, none{};
    auto video = std::make_shared<BattleVideo>();
    if (playerDefends)
        video->Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, ArenaDummy_ActorId(fighter),
                    account.actorId, opponents, ownHeroes, none, skills);
    else
        video->Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, account.actorId,
                    ArenaDummy_ActorId(fighter), ownHeroes, opponents, skills, none);
    video->SetRandomSeed(caller.random(1, 1'000'000));
    return video;
}

// Simulates the fight and returns the attacker's stars, 0 if the attacker lost.
int simulate(const std::shared_ptr<BattleVideo>& video) {
    Battle battle;
    const BattleScope scope(battle);
    BattleLogic_SetVideo(video);
    const BattleResult result = *BattleLogic_Start();
    const bool won = result.ret == 0;
    video->SetResult(won ? 0 : 1);
    return won ? result.rate.value_or(1) : 0;
}

void addToHistory(ArenaStanding& arena, ArenaFight fight) {
    constexpr std::size_t maxLength = 10;
    fight.id = ++arena.lastId;
    if (fight.stars > 0) ++arena.wins;
    arena.past.insert(arena.past.begin(), std::move(fight));
    if (arena.past.size() > maxLength) arena.past.pop_back();
}

// Simulates the player's challenge of an opponent, and sends a record of the fight, which the client shows.
// If the player may not fight this opponent now, only sends his rank and the current opponents.
void challenge(Caller& caller, CLgcIBuff& reader) {
    const int actor = reader.inputInt(), flag = reader.inputInt();
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const int fighter = ArenaDummy_IdFromActorId(actor);
    const auto rank =
        std::ranges::find(arena.offered, fighter, [&](int offered) { return arena.holderOf(offered); });
    if (reader.failed()) return;
    const bool allowed = flag == ArenaDummy_Flag && fighter != 0 && rank != arena.offered.end() &&
                         Arena_ChallengesLeft(caller.account) > 0 && arena.nextFightAt <= caller.now();
    if (!allowed) return sendStanding(caller);

    const auto video = fight(caller, fighter, false);
    if (video->mAttackCards.empty()) return sendStanding(caller);
    const int stars = simulate(video), oldRank = arena.rank;
    arena.outcome = {.stars = stars, .bestBefore = arena.best, .answer = {}};
    if (stars > 0) arena.climbTo(*rank);
    addToHistory(arena, {.time = caller.now(),
                         .opponent = fighter,
                         .opponentRank = *rank,
                         .ownRank = oldRank,
                         .ranksGained = oldRank - arena.rank,
                         .stars = stars,
                         .video = video});
    ++arena.fights;
    arena.nextFightAt = caller.now() + GetConfig("ArenaCDTime", 300);
    arena.offered.clear();
    Quests_Count(caller.account, QuestDeed_Arena);
    CLgcOBuff record = LgcOBuff_New(MsgId_Lgc_Battle_SendVideo);
    video->ToOBuff(record);
    caller.send(record);
}

// Gives the prize of the last challenge once: when the client reports the end of the fight, or at the next
// login if the player left before. The reply is kept, because the client asks for it again if it was lost.
void settle(Caller& caller) {
    Account& account = caller.account;
    ArenaStanding& arena = account.of<ArenaStanding>();
    if (!arena.outcome || arena.outcome->answer) return;
    const int stars = arena.outcome->stars, bestBefore = arena.outcome->bestBefore;
    CLgcOBuff answer = LgcOBuff_New(MsgId_Lgc_Arena_Result);
    if (stars == 0) {
        answer.outputByte(0).outputInt(0);
    } else {
        constexpr int firstClear = 0, diamonds = 0, actorExp = 10, snack = 2008;
        const int gold = 1000 + account.attr(Player_God_Level) * 50;
        account.give({{GoodsId_Gold, gold}, {GoodsId_ActorExp, actorExp}, {snack, 1}});
        account.give(GoodsId_Diamond, Arena_NewBestPrize(bestBefore, arena.best));
        answer.outputByte(1).outputInt(firstClear).outputInt(stars).outputByte(BATTLE_TYPE::Area);
        answer.outputInt(diamonds).outputInt(gold).outputInt(actorExp);
        answer.outputInt(arena.best < bestBefore ? bestBefore : 0).outputInt(arena.rank);
        answer.outputInt(1).outputInt(snack);
    }
    arena.outcome->answer = answer;
}

void result(Caller& caller, CLgcIBuff& reader) {
    reader.inputByte();
    reader.inputInt();
    if (reader.failed()) return;
    settle(caller);
    caller.sendChanges();
    const auto& outcome = caller.account.of<ArenaStanding>().outcome;
    caller.send(outcome ? *outcome->answer
                        : LgcOBuff_New(MsgId_Lgc_Arena_Result).outputByte(0).outputInt(ResultCode_NoFight));
}

// --- Past fights

// Adds three invented attacks on the player to his list of past fights, if he plays one of the sample
// accounts. Does so on the first call only.
void addSampleAttacks(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    if (std::exchange(arena.kind, AccountKind::New) == AccountKind::New) return;
    std::vector<ArenaFight> recent = std::exchange(arena.past, {});
    constexpr int hour = 3600;
    struct Past {
        int hoursAgo, behind; // `behind`: how many ranks the attacker was below the player
    };
    for (const auto& [hoursAgo, behind] : {Past{50, 9}, Past{26, 30}, Past{5, 14}}) {
        const int rank = std::clamp(arena.rank + behind, 1, ArenaStanding::last - 1);
        const int fighter = arena.holderOf(rank) ? arena.holderOf(rank) : arena.holderOf(rank + 1);
        const auto video = fight(caller, fighter, true);
        const int stars = simulate(video);
        addToHistory(arena, {.time = caller.now() - hoursAgo * hour,
                             .opponent = fighter,
                             .opponentRank = rank,
                             .ownRank = arena.rank,
                             .ranksGained = stars > 0 ? -behind : 0,
                             .stars = stars > 0 ? 0 : 1,
                             .video = video});
    }
    arena.past.insert(arena.past.begin(), recent.begin(), recent.end());
    std::ranges::stable_sort(arena.past, std::greater(), &ArenaFight::time);
}

void sendHistory(Caller& caller, CLgcIBuff&) {
    addSampleAttacks(caller);
    const ArenaStanding& arena = caller.account.of<ArenaStanding>();
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_RequestReportInfo);
    out.outputInt(caller.now()).outputInt(static_cast<int>(arena.past.size()));
    for (const ArenaFight& fight : arena.past) {
        out.outputInt(fight.id).outputInt(fight.stars > 0).outputInt(fight.time);
        out.outputInt(caller.account.actorId)
            .outputInt(0)
            .outputString(caller.account.name)
            .outputInt(caller.account.attr(Player_God_Level))
            .outputInt(fight.ownRank);
        const Person other = Rank_Person(fight.opponent);
        out.outputInt(other.actorId)
            .outputInt(ArenaDummy_Flag)
            .outputString(other.name)
            .outputInt(other.level)
            .outputInt(fight.opponentRank);
        out.outputInt(fight.ranksGained > 0   ? 1
                      : fight.ranksGained < 0 ? -1
                                              : 0)
            .outputInt(std::abs(fight.ranksGained))
            .outputInt(other.face);
    }
    caller.send(out);
}

void sendVideo(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt();
    const auto& past = caller.account.of<ArenaStanding>().past;
    const auto found = std::ranges::find(past, id, &ArenaFight::id);
    if (reader.failed() || found == past.end()) return;
    CLgcOBuff record = LgcOBuff_New(MsgId_Lgc_Arena_RequestReportFight);
    found->video->ToOBuff(record);
    caller.send(record);
}

// --- Purchases

void buy(Caller& caller, CLgcIBuff&) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    if (Arena_ChallengesLeft(caller.account) >= Arena_MaxChallenges()) {
        sendStanding(caller); // corrects the number of challenges that the client shows
        return caller.refuse(5035);
    }
    if (arena.purchases >= Arena_MaxPurchases(caller.account.attr(Player_God_VipLevel)))
        return caller.refuse(5037);
    if (!caller.account.take(GoodsId_Diamond, Arena_ChallengePrice())) return caller.refuse(4010);
    ++arena.purchases;
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_BuyChallengeCount).outputInt(arena.purchases));
}

void endRest(Caller& caller, CLgcIBuff&) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const bool isResting = arena.nextFightAt > caller.now();
    if (isResting && !caller.account.take(GoodsId_Diamond, Arena_RestPrice())) return caller.refuse(4010);
    arena.nextFightAt = 0;
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_ResetCD).outputInt(0));
}

// --- Opponents

void changeOffer(Caller& caller, CLgcIBuff&) {
    offer(caller);
    sendStanding(caller);
}

void sendFighter(Caller& caller, int fighter) {
    constexpr int winsOfTheLast = 12;
    const CfgRow& row = *GetEntry(cfg_arenadummy, fighter);
    const auto heroes = row.getList("Lineup"), stars = row.getList("LineupHeroStarLevel"),
               stages = row.getList("LineupHeroCrack"); // advance levels, from 1
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer);
    const Person person = Rank_Person(fighter);
    out.outputString(person.name)
        .outputInt(person.face)
        .outputInt(ArenaStanding::last - fighter + winsOfTheLast)
        .outputInt(static_cast<int>(std::ranges::count_if(heroes, [](int hero) { return hero != 0; })));
    for (std::size_t cell = 0; cell < heroes.size(); ++cell)
        if (heroes[cell] != 0)
            out.outputInt(static_cast<int>(cell) + 1)
                .outputInt(heroes[cell])
                .outputInt(stars[cell])
                .outputInt(stages[cell] - 1)
                .outputInt(row.getInt("Level"));
    caller.send(out);
}

void sendPlayer(Caller& caller, const Account& account) {
    const auto& arena = account.of<ArenaStanding>();
    CLgcOBuff heroes;
    int count = 0;
    for (int cell = 0; const int id : account.of<Lineups>()[LineupType::ARENA].heroes) {
        ++cell;
        const auto hero = std::ranges::find(account.heroes, id, &AccountHero::id);
        if (hero == account.heroes.end() || !hero->owned) continue;
        heroes.outputInt(cell)
            .outputInt(id)
            .outputInt(hero->star)
            .outputInt(hero->advanceLevel)
            .outputInt(hero->level);
        ++count;
    }
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer)
                    .outputString(account.name)
                    .outputInt(account.attr(Player_God_PortraitId))
                    .outputInt(arena.wins)
                    .outputInt(count)
                    .outputRaw(heroes.payload()));
}

void view(Caller& caller, CLgcIBuff& reader) {
    const int actor = reader.inputInt(), flag = reader.inputInt();
    if (reader.failed()) return;
    if (const int fighter = flag == ArenaDummy_Flag ? ArenaDummy_IdFromActorId(actor) : 0)
        return sendFighter(caller, fighter);
    for (const Caller& player : caller.server.online())
        if (player.account.actorId == actor) return sendPlayer(caller, player.account);
}

void sendBest(Caller& caller, CLgcIBuff&) {
    constexpr int rows = 50;
    const Account& account = caller.account;
    const ArenaStanding& arena = account.of<ArenaStanding>();
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_Rank50Info);
    out.outputInt(rows);
    for (int rank = 1; rank <= rows; ++rank) {
        const int fighter = arena.holderOf(rank);
        const bool isPlayer = fighter == 0;
        const Person person = isPlayer ? Rank_Person(account) : Rank_Person(fighter);
        write(out, person, isPlayer, rank).outputString(Corps_NameOf(caller, person.actorId));
    }
    caller.send(out);
}

// --- New day and initial data

void newDay(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    arena.fights = arena.purchases = 0;
    const CfgRow* prize = isOpen(caller.account) ? Arena_DailyPrize(arena.rank) : nullptr;
    if (!prize) return;
    const auto item = prize->getList("Leechdom1");
    Mail_Put(caller, {.title = "竞技场每日奖励",
                      .text = "昨天你在竞技场排第" + std::to_string(arena.rank) + "名，奖励附上。" +
                              (arena.rank > 1 ? "今天再往前走几步？" : "前面没有人了，今天也站稳些！"),
                      .sender = "竞技场",
                      .diamonds = prize->getInt("Money"),
                      .gold = prize->getInt("Gold"),
                      .honour = prize->getInt("Prestige"),
                      .goods = {{item[0], item[1]}}});
}

void fill(Account& account, AccountKind kind) {
    ArenaStanding& arena = account.of<ArenaStanding>();
    arena.kind = kind;
    if (kind == AccountKind::Played) arena.climbTo(700);
    if (kind == AccountKind::Strong) arena.climbTo(140);
    if (kind == AccountKind::Full) arena.climbTo(1);
}

template <void (*answer)(Caller&)>
void onRequest(Caller& caller, CLgcIBuff&) {
    answer(caller);
}
} // namespace

extern const ServerFeature Server_Arena{
    .requests = {{MsgId_Lgc_Arena_Challenge, challenge},
                 {MsgId_Lgc_Arena_Result, result},
                 {MsgId_Lgc_Arena_RequestPlayer, onRequest<sendStanding>},
                 {MsgId_Lgc_Arena_ChangePlayer, changeOffer},
                 {MsgId_Lgc_Arena_BuyChallengeCount, buy},
                 {MsgId_Lgc_Arena_ResetCD, endRest},
                 {MsgId_Lgc_Arena_ViewPlayer, view},
                 {MsgId_Lgc_Arena_RequestReportInfo, sendHistory},
                 {MsgId_Lgc_Arena_RequestReportFight, sendVideo},
                 {MsgId_Lgc_Arena_RequestChallengeCount, onRequest<sendChallengesLeft>},
                 {MsgId_Lgc_Arena_Rank50Info, sendBest}},
    .enter = settle,
    .sendChanges = sendChanges,
    .newDay = newDay,
    .fill = fill};
