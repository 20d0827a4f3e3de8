// The campaign: stages with their stars and attempts, sweeps (repeated wins without a fight), and the chests
// that stars open.
#include "server/Barrier.h"
#include "server/Lineup.h"
#include "server/Mail.h"
#include "server/Quest.h"
#include "server/Shop.h"
#include "server/StageMode.h"
#include <algorithm>
#include <utility>

namespace {
bool isCampaign(int battleType) {
    return battleType == BATTLE_TYPE::Normal || battleType == BATTLE_TYPE::Elite;
}

// --- Messages to the client: all values of all stages, in sections, or a single value that has changed. Each
// value is one character.

constexpr int singleTagOffset = BarrierInfo_SingleBarrierBuyNums - BarrierInfo_BarrierBuyNums;
int codeOf(int value) { return '0' + value; }

struct Section {
    int tag, length;
    int (*value)(const Stages& stages, int number);
};
template <int base>
int purchasesOf(const Stages& stages, int number) {
    const auto found = stages.records.find(base + number);
    return found == stages.records.end() ? 0 : found->second.purchases;
}
template <int base>
int starsOf(const Stages& stages, int number) {
    const auto found = stages.records.find(base + number);
    return found == stages.records.end() ? 0 : found->second.stars;
}
template <int base>
int attemptsLeft(const Stages& stages, int number) {
    return stages.attemptsLeft(base + number);
}
// clang-format off
constexpr Section sections[] = {
    {BarrierInfo_BarrierBuyNums, BARRIERINFO_LEN, purchasesOf<0>},
    {BarrierInfo_BarrierhasTimes, BARRIERINFO_LEN, attemptsLeft<0>},
    {BarrierInfo_EliteBarrierBuyNums, ELITEBARRIERINFO_LEN, purchasesOf<eliteStageOffset>},
    {BarrierInfo_EliteBarrierhasTimes, ELITEBARRIERINFO_LEN, attemptsLeft<eliteStageOffset>},
    {BarrierInfo_BarrierStarFlag, BARRIERINFO_LEN, starsOf<0>},
    {BarrierInfo_EliteBarrierStarFlag, ELITEBARRIERINFO_LEN, starsOf<eliteStageOffset>},
    {BarrierInfo_BarrierGetSFlag, MAX_BARRIER_SFLAG_LEN,
     [](const Stages& stages, int chest) -> int { return stages.chests.contains(chest); }},
    {BarrierInfo_EliteBarrierGetSFlag, MAX_BARRIER_SFLAG_LEN,
     [](const Stages& stages, int chest) -> int { return stages.eliteChests.contains(chest); }},
};
// clang-format on

void sendSingle(const Caller& caller, int tag, int number, int value) {
    CLgcOBuff message = CLgcOBuff().outputMsgHead(MsgId_Battle_BarrierInfo_Single);
    caller.send(message.outputChar(tag + singleTagOffset).outputUInt(number).outputChar(codeOf(value)));
}

// True for the stages after the elite campaign, such as those of the raid boss.
bool isBeyondElite(const std::pair<const int, Stages::Record>& stage) {
    return stage.first >= eliteStageOffset + ELITEBARRIERINFO_LEN;
}

// Sends each changed value in a message of its own. The stages after the elite campaign can only be sent this
// way.
void sendStageChanges(const Caller& caller, const Stages& current, const Stages& lastSent) {
    std::set<int> others;
    for (const Stages& each : {current, lastSent})
        for (const auto& stage : each.records)
            if (isBeyondElite(stage)) others.insert(stage.first - eliteStageOffset);
    for (const Section& section : sections) {
        const auto compare = [&](int number) {
            if (const int value = section.value(current, number); value != section.value(lastSent, number))
                sendSingle(caller, section.tag, number, value);
        };
        for (int number = 1; number < section.length; ++number) compare(number);
        if (section.length == ELITEBARRIERINFO_LEN) std::ranges::for_each(others, compare);
    }
}

void enter(Caller& caller) {
    const Stages& stages = caller.account.of<Stages>();
    CLgcOBuff message = CLgcOBuff().outputMsgHead(MsgId_Battle_BarrierInfo);
    for (const Section& section : sections) {
        message.outputChar(section.tag);
        for (int number = 0; number < section.length; ++number)
            message.outputChar(codeOf(number == 0 ? 0 : section.value(stages, number)));
    }
    caller.send(message);
    Stages sentStages = stages;
    std::erase_if(sentStages.records, isBeyondElite);
    sendStageChanges(caller, stages, sentStages);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    const Stages &current = caller.account.of<Stages>(), &before = lastSent.of<Stages>();
    if (current != before) sendStageChanges(caller, current, before);
}

// --- Requests

void sweep(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), times = reader.inputInt(), battleType = reader.inputByte();
    constexpr int maxStars = 3;
    const BarrierRow* stage = findStage(battleType, id);
    if (reader.failed() || !stage || times < 1 || times > maxSweeps) return;
    const StageMode* mode = stageMode(battleType);
    const int best = mode && mode->stars ? mode->stars(caller.account, battleType, id)
                                         : caller.account.of<Stages>().records[id].stars;
    if (best < maxStars) return;
    if (!mayFight(caller, battleType, id, times)) return caller.refuse(refusalOf(caller, battleType, id));
    CLgcOBuff reply = LgcOBuff_New(MsgId_Barrier_Raids);
    reply.outputByte(1).outputInt(times);
    for (int i = 0; i < times; ++i) {
        const std::vector<int> drops =
            pickDrops(*stage, false, [&](int a, int b) { return caller.random(a, b); });
        winStage(caller, battleType, id, maxStars, drops);
        reply.outputInt(static_cast<int>(drops.size()));
        for (const int item : drops) reply.outputInt(item);
    }
    constexpr int experience = 2004, sweepsPerItem = 5; // 2004: an item with hero experience
    const int extras = times / sweepsPerItem;
    caller.account.give(experience, extras);
    reply.outputInt(extras);
    for (int i = 0; i < extras; ++i) reply.outputInt(experience);
    if (mode) mode->storeResult(caller, battleType, id, times, maxStars);
    const int shop = Shop_Find(caller);
    caller.sendChanges();
    caller.send(reply.outputInt(shop));
}

template <int msgId>
void buyAttempts(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), attempts = reader.inputInt();
    const BarrierRow* stage = findStage(id);
    if (reader.failed() || !stage || !sellsAttempts(*stage) || attempts != stage->BarrierDayNum) return;
    if (caller.account.of<Stages>().attemptsLeft(id) > 0) return caller.refuse(5035);
    Stages::Record& record = caller.account.of<Stages>().records[id];
    const auto price = attemptsPrice(caller.account.attr(Player_God_VipLevel), record.purchases);
    if (!price) return caller.refuse(1020);
    if (!caller.account.take(GoodsId_Diamond, *price)) return caller.refuse(1027);
    record.attemptsUsed = 0;
    ++record.purchases;
    caller.sendChanges();
    caller.send(LgcOBuff_New(msgId).outputByte(1).outputInt(id).outputInt(attempts));
}

void openChest(Caller& caller, CLgcIBuff& reader) {
    const int number = reader.inputInt();
    const Campaign campaign{reader.inputByte() != 0};
    const StarChest chest = findStarChest(campaign, number);
    Stages& stages = caller.account.of<Stages>();
    std::set<int>& taken = campaign.elite ? stages.eliteChests : stages.chests;
    if (reader.failed() || chest.gift == 0 || stages.stars(campaign, chest.chapter) < chest.stars) return;
    if (!taken.insert(number).second) return;
    caller.account.give(giftContents(chest.gift));
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_Barrier_GetSPrizeResult).outputByte(campaign.elite).outputInt(number));
}

void newDay(Caller& caller) {
    for (auto& [id, record] : caller.account.of<Stages>().records) record.attemptsUsed = record.purchases = 0;
}

// --- Initial data

void fill(Account& account, AccountKind kind) {
    Stages& stages = account.of<Stages>();
    const int passed = account.attr(Player_God_PassBarrierId);
    if (kind == AccountKind::Strong) account.attrs[Player_God_PassEliteBariId] = 1008;
    for (const bool elite : {false, true}) {
        const int last = elite ? account.attr(Player_God_PassEliteBariId) : passed;
        int mainStages = 0;
        for (int id = Campaign{elite}.stageAfter(0); id <= last; ++id) {
            constexpr int won[] = {3, 3, 2, 2, 2, 2}; // stars of a chapter's six main stages: 14 of 18
            const BarrierRow* stage = findStage(id);
            const bool best = !stage || isSmallStage(*stage) || kind == AccountKind::Full;
            stages.records[id].stars = best ? 3 : won[mainStages++ % 6];
        }
    }
    if (kind == AccountKind::New) return;
    constexpr int exhaustedStage = 4;
    stages.records[exhaustedStage].attemptsUsed = findStage(exhaustedStage)->BarrierDayNum;
    stages.chests = {1};
    if (kind != AccountKind::Full) return;
    for (int chest = 1; chest <= 15; ++chest) stages.chests.insert(chest), stages.eliteChests.insert(chest);
}
} // namespace

int Stages::attemptsLeft(int stageId) const {
    const BarrierRow* stage = findStage(stageId);
    const auto found = records.find(stageId);
    const int attemptsUsed = found == records.end() ? 0 : found->second.attemptsUsed;
    return stage ? std::max(0, stage->BarrierDayNum - attemptsUsed) : 0;
}

int Stages::stars(Campaign campaign, int chapter) const {
    int sum = 0;
    for (const BarrierRow* stage : campaign.stages(chapter))
        if (const auto found = records.find(stage->Id); !isSmallStage(*stage) && found != records.end())
            sum += found->second.stars;
    return sum;
}

const StageMode* stageMode(int battleType) {
    switch (battleType) {
    case BATTLE_TYPE::Strong:
    case BATTLE_TYPE::Limits:
    case BATTLE_TYPE::Goddess:
        return &TrialMode;
    case BATTLE_TYPE::FORTFIELD:
        return &BossMode;
    case BATTLE_TYPE::Occupy:
        return &TreasureMode;
    default:
        return nullptr;
    }
}

bool mayFight(const Caller& caller, int battleType, int id, int times) {
    const BarrierRow* stage = findStage(battleType, id);
    if (!stage || caller.account.attr(Player_God_Stamina) < stage->Stamina * times) return false;
    if (const StageMode* mode = stageMode(battleType)) return mode->allows(caller, battleType, id, times);
    if (!isCampaign(battleType)) return true;
    const Stages& stages = caller.account.of<Stages>();
    const int passed =
        caller.account.attr(isEliteStage(id) ? Player_God_PassEliteBariId : Player_God_PassBarrierId);
    if (id > Campaign{isEliteStage(id)}.stageAfter(passed)) return false;
    if (isSmallStage(*stage) && id <= passed) return false;
    return stage->BarrierDayNum == 0 || stages.attemptsLeft(id) >= times;
}

int refusalOf(const Caller& caller, int battleType, int id) {
    constexpr int noAttemptsLeft = 1022, closed = 1065;
    // The client may still offer a trial or boss that has closed. Such a one refuses even 0 fights.
    const StageMode* mode = stageMode(battleType);
    return mode && !mode->allows(caller, battleType, id, 0) ? closed : noAttemptsLeft;
}

bool isFirstWin(const Account& account, int battleType, int id) {
    const auto& stages = account.of<Stages>().records;
    const auto found = stages.find(id);
    return isCampaign(battleType) && (found == stages.end() || found->second.stars == 0);
}

bool winStage(Caller& caller, int battleType, int id, int stars, const std::vector<int>& drops, int lineup) {
    const BarrierRow* stage = findStage(battleType, id);
    if (!stage) return false;
    Account& account = caller.account;
    constexpr int maxStars = 3;
    bool isFirstPerfectWin = false;
    Quests_CountFight(account, battleType);
    account.take(GoodsId_Stamina, std::min(stage->Stamina, account.attr(Player_God_Stamina)));
    if (isCampaign(battleType)) {
        Stages::Record& record = account.of<Stages>().records[id];
        isFirstPerfectWin = stars >= maxStars && record.stars < maxStars && !isSmallStage(*stage);
        record.stars = std::max(record.stars, std::min(stars, maxStars));
        ++record.attemptsUsed;
        int& passed = account.attrs[isEliteStage(id) ? Player_God_PassEliteBariId : Player_God_PassBarrierId];
        if (!isEliteStage(id) && passed < id && Campaign{}.stages(stage->BeChapter).back() == stage)
            Mail_PutThanks(caller, stage->BeChapter);
        passed = std::max(passed, id);
    }
    for (const int hero : account.of<Lineups>()[lineup].heroes)
        if (hero != 0) account.giveHeroExp(hero, stage->CardExp);
    account.give(GoodsId_Gold, stage->Money);
    if (isFirstPerfectWin) account.give(GoodsId_Diamond, stage->Diamond);
    for (const int item : drops) account.give(item, 1);
    account.give(GoodsId_ActorExp, stage->ActorExp);
    return isFirstPerfectWin;
}

void loseStage(Caller& caller, int battleType, int id) {
    const BarrierRow* stage = findStage(battleType, id);
    if (!stage) return;
    Quests_CountFight(caller.account, battleType);
    caller.account.take(GoodsId_Stamina,
                        std::min(stage->FailureStamina, caller.account.attr(Player_God_Stamina)));
}

extern const ServerFeature Server_Barrier{
    .requests = {{MsgId_Barrier_Raids, sweep},
                 {MsgId_EliteBarrier_Buy, buyAttempts<MsgId_EliteBarrier_Buy>},
                 {MsgId_Barrier_Buy, buyAttempts<MsgId_Barrier_Buy>},
                 {MsgId_Lgc_Barrier_GetSPrize, openChest}},
    .enter = enter,
    .sendChanges = sendChanges,
    .newDay = newDay,
    .fill = fill};
