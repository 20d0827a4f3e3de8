// The arena: the server fights each challenge itself and sends the record, which the client fights again.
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

static bool isOpen(const Account& account) {
    return account.attr(Player_God_Level) >= GetConfig("ArenaOpenNeedLevel", 10);
}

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
    const int left = GetConfig("ArenaMaxChallengeCount", 5) - arena.fights + arena.bought;
    return isOpen(account) ? std::max(0, left) : 0;
}

namespace {
// Five, by how likely he is to win: hardly, perhaps, as likely as not, probably, surely. Three at least stand ahead of
// him, as far as there are so many.
void offer(Caller& caller) {
    constexpr int percent[] = {112, 105, 100, 96, 88}, count = std::size(percent), ahead = 3;
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const int own = Fighters_Power(caller.account);
    arena.offered.clear();
    for (int i = 0, before = 0; i < count; ++i) {
        constexpr int variety = 10; // thousandths
        const int share = percent[i] * 10 + caller.random(-variety, variety);
        const int equal = Arena_FighterOf(own * share / 1000),
                  worst = std::min(i < ahead ? arena.rank - ahead + i : ArenaStanding::last,
                                   ArenaStanding::last - count + i); // the others need a rank, too
        // Where his place decides instead of his strength, another offer brings his other neighbours.
        const int others = equal < worst ? 0 : caller.random(0, std::max(0, worst) / 50);
        int rank = std::max(before + 1, std::min(equal, worst) - others);
        if (rank == arena.rank) ++rank;
        arena.offered.push_back(before = rank);
    }
}

// --- What the client is told

CLgcOBuff& write(CLgcOBuff& out, const Person& who, bool isPlayer, int rank) {
    return out.outputInt(who.actorId)
        .outputString(who.name)
        .outputInt(who.level)
        .outputInt(who.power)
        .outputInt(who.face)
        .outputInt(isPlayer ? 0 : ArenaDummy_Flag)
        .outputInt(rank);
}

void sendStanding(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    if (arena.offered.empty()) offer(caller);
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_RequestPlayer);
    out.outputInt(arena.rank)
        .outputInt(arena.fights)
        .outputInt(std::max<std::int64_t>(0, arena.restsUntil - caller.now()))
        .outputInt(arena.bought)
        .outputInt(arena.best);
    for (const int rank : arena.offered) write(out, Rank_Person(arena.holderOf(rank)), false, rank);
    caller.send(out);
}

void sendLeft(Caller& caller) {
    caller.send(
        LgcOBuff_New(MsgId_Lgc_Arena_RequestChallengeCount).outputInt(Arena_ChallengesLeft(caller.account)));
}

void tell(Caller& caller, const Account& told) {
    if (Arena_ChallengesLeft(caller.account) != Arena_ChallengesLeft(told)) sendLeft(caller);
}

// --- Fights

// Who attacks stands on the first slots.
std::shared_ptr<BattleVideo> fight(Caller& caller, int fighter, bool attacked) {
    const Account& account = caller.account;
    const int kind = attacked ? LineupType::ARENA : LineupType::LEVEL;
    const CardMap own = Fighters_Of(account, kind, attacked ? 10 : 1),
                  other = BattleLineup_Dummy(fighter, attacked ? 1 : 10);
    const auto& chosen = account.of<Lineups>()[kind].skills;
    const BattleVideo::Skills skills = {chosen[0], chosen[1]}, none{};
    auto video = std::make_shared<BattleVideo>();
    if (attacked)
        video->Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, ArenaDummy_ActorId(fighter),
                    account.actorId, other, own, none, skills);
    else
        video->Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, account.actorId,
                    ArenaDummy_ActorId(fighter), own, other, skills, none);
    video->SetRandomSeed(caller.random(1, 1'000'000));
    return video;
}

// The stars of whoever attacked; 0: he lost.
int decide(const std::shared_ptr<BattleVideo>& video) {
    Battle battle;
    const BattleScope scope(battle);
    BattleLogic_SetVideo(video);
    const BattleResult result = *BattleLogic_Start();
    const bool won = result.ret == 0;
    video->SetResult(won ? 0 : 1);
    return won ? result.rate.value_or(1) : 0;
}

void note(ArenaStanding& arena, ArenaFight fight) {
    constexpr std::size_t kept = 10;
    fight.id = ++arena.lastId;
    arena.past.insert(arena.past.begin(), std::move(fight));
    if (arena.past.size() > kept) arena.past.pop_back();
}

// Whoever asks for what isn't so any more is shown how things are.
void challenge(Caller& caller, CLgcIBuff& reader) {
    const int actor = reader.inputInt(), flag = reader.inputInt();
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const int fighter = ArenaDummy_IdFromActorId(actor);
    const auto rank =
        std::ranges::find(arena.offered, fighter, [&](int offered) { return arena.holderOf(offered); });
    if (reader.failed()) return;
    const bool allowed = flag == ArenaDummy_Flag && fighter != 0 && rank != arena.offered.end() &&
                         Arena_ChallengesLeft(caller.account) > 0 && arena.restsUntil <= caller.now();
    if (!allowed) return sendStanding(caller);

    const auto video = fight(caller, fighter, false);
    if (video->mAttackCards.empty()) return sendStanding(caller);
    const int stars = decide(video), from = arena.rank;
    arena.outcome = {.stars = stars, .bestBefore = arena.best, .answer = {}};
    if (stars > 0) arena.climbTo(*rank);
    note(arena, {.time = caller.now(),
                 .opponent = fighter,
                 .opponentRank = *rank,
                 .ownRank = from,
                 .climbed = from - arena.rank,
                 .stars = stars,
                 .video = video});
    ++arena.fights;
    arena.restsUntil = caller.now() + GetConfig("ArenaCDTime", 300);
    arena.offered.clear();
    Quests_Count(caller.account, QuestDeed_Arena);
    CLgcOBuff record = LgcOBuff_New(MsgId_Lgc_Battle_SendVideo);
    video->ToOBuff(record);
    caller.send(record);
}

// What a fight brought is the player's when he has seen its end, or has left before it. He may still come back to see
// it, and may ask for the answer again when it was lost.
void settle(Caller& caller) {
    Account& account = caller.account;
    ArenaStanding& arena = account.of<ArenaStanding>();
    if (!arena.outcome || arena.outcome->answer) return;
    const int stars = arena.outcome->stars, bestBefore = arena.outcome->bestBefore;
    CLgcOBuff answer = LgcOBuff_New(MsgId_Lgc_Arena_Result);
    if (stars == 0) {
        answer.outputByte(0).outputInt(0);
    } else {
        constexpr int firstClear = 0, diamonds = 0, actorExp = 10, snack = 2008; // for the way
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
    caller.tell();
    constexpr int noFight = 1; // opens no defeat screen
    const auto& outcome = caller.account.of<ArenaStanding>().outcome;
    caller.send(outcome ? *outcome->answer
                        : LgcOBuff_New(MsgId_Lgc_Arena_Result).outputByte(0).outputInt(noFight));
}

// --- What was

// Those who have played for a while were challenged before.
void remember(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    if (std::exchange(arena.kind, AccountKind::New) == AccountKind::New) return;
    std::vector<ArenaFight> recent = std::exchange(arena.past, {});
    constexpr int hour = 3600;
    struct Past {
        int hoursAgo, behind; // the attacker stood so many ranks behind
    };
    for (const auto& [hoursAgo, behind] : {Past{50, 9}, Past{26, 30}, Past{5, 14}}) {
        const int rank = std::clamp(arena.rank + behind, 1, ArenaStanding::last - 1);
        const int fighter = arena.holderOf(rank) ? arena.holderOf(rank) : arena.holderOf(rank + 1);
        const auto video = fight(caller, fighter, true);
        const int stars = decide(video);
        note(arena, {.time = caller.now() - hoursAgo * hour,
                     .opponent = fighter,
                     .opponentRank = rank,
                     .ownRank = arena.rank,
                     .climbed = stars > 0 ? -behind : 0,
                     .stars = stars > 0 ? 0 : 1,
                     .video = video});
    }
    arena.past.insert(arena.past.begin(), recent.begin(), recent.end());
}

void sendPast(Caller& caller, CLgcIBuff&) {
    remember(caller);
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
        out.outputInt(fight.climbed > 0   ? 1
                      : fight.climbed < 0 ? -1
                                          : 0)
            .outputInt(std::abs(fight.climbed))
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
    const int vip = caller.account.attr(Player_God_VipLevel);
    const CfgRow* row = vip > 0 ? GetEntry(cfg_vip, vip + 1) : nullptr;
    const int most = row ? row->getInt("Arena") : GetConfig("ArenaCanBuyCount", 5);
    if (Arena_ChallengesLeft(caller.account) >= GetConfig("ArenaMaxChallengeCount", 5)) {
        sendStanding(caller); // the client believed in something else
        return caller.refuse(5035);
    }
    if (arena.bought >= most) return caller.refuse(5037);
    if (!caller.account.take(GoodsId_Diamond, GetConfig("ArenaBuyCost", 5))) return caller.refuse(4010);
    ++arena.bought;
    caller.tell();
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_BuyChallengeCount).outputInt(arena.bought));
}

void endRest(Caller& caller, CLgcIBuff&) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    const bool rests = arena.restsUntil > caller.now();
    if (rests && !caller.account.take(GoodsId_Diamond, GetConfig("ArenaResetCDCost", 10)))
        return caller.refuse(4010);
    arena.restsUntil = 0;
    caller.tell();
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_ResetCD).outputInt(0));
}

// --- The others

void changeOffer(Caller& caller, CLgcIBuff&) {
    offer(caller);
    sendStanding(caller);
}

void sendFighter(Caller& caller, int fighter) {
    constexpr int winsOfTheLast = 12;
    const CfgRow& row = *GetEntry(cfg_arenadummy, fighter);
    const auto heroes = row.getList("Lineup"), stars = row.getList("LineupHeroStarLevel"),
               stages = row.getList("LineupHeroCrack"); // counted from 1
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer);
    const Person who = Rank_Person(fighter);
    out.outputString(who.name)
        .outputInt(who.face)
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
            .outputInt(hero->stage)
            .outputInt(hero->level);
        ++count;
    }
    caller.send(LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer)
                    .outputString(account.name)
                    .outputInt(account.attr(Player_God_PortraitId))
                    .outputInt(static_cast<int>(std::ranges::count_if(
                        arena.past, [](const ArenaFight& fight) { return fight.stars > 0; })))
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
        const bool self = fighter == 0;
        write(out, self ? Rank_Person(account) : Rank_Person(fighter), self, rank)
            .outputString(self ? Corps_NameOf(caller) : Corps_FirstOf(fighter));
    }
    caller.send(out);
}

// --- Each day

void newDay(Caller& caller) {
    ArenaStanding& arena = caller.account.of<ArenaStanding>();
    arena.fights = arena.bought = 0;
    const CfgRow* prize = isOpen(caller.account) ? Arena_DailyPrize(arena.rank) : nullptr;
    if (!prize) return;
    const auto item = prize->getList("Leechdom1");
    Mail_Put(caller, {.title = "竞技场每日奖励",
                      .text = "昨天你在竞技场排在第" + std::to_string(arena.rank) + "名，奖励随信附上。" +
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
    if (kind == AccountKind::Friendly) arena.climbTo(700);
    if (kind == AccountKind::Strong) arena.climbTo(140);
    if (kind == AccountKind::Full) arena.climbTo(1);
}

template <void (*answer)(Caller&)>
void asked(Caller& caller, CLgcIBuff&) {
    answer(caller);
}
} // namespace

extern const ServerFeature Server_Arena{.requests = {{MsgId_Lgc_Arena_Challenge, challenge},
                                                     {MsgId_Lgc_Arena_Result, result},
                                                     {MsgId_Lgc_Arena_RequestPlayer, asked<sendStanding>},
                                                     {MsgId_Lgc_Arena_ChangePlayer, changeOffer},
                                                     {MsgId_Lgc_Arena_BuyChallengeCount, buy},
                                                     {MsgId_Lgc_Arena_ResetCD, endRest},
                                                     {MsgId_Lgc_Arena_ViewPlayer, view},
                                                     {MsgId_Lgc_Arena_RequestReportInfo, sendPast},
                                                     {MsgId_Lgc_Arena_RequestReportFight, sendVideo},
                                                     {MsgId_Lgc_Arena_RequestChallengeCount, asked<sendLeft>},
                                                     {MsgId_Lgc_Arena_Rank50Info, sendBest}},
                                        .enter = settle,
                                        .tell = tell,
                                        .newDay = newDay,
                                        .fill = fill};
