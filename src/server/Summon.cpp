// Summons: random draws from three boxes. This file has their free draws and contents.
#include "server/Summon.h"
#include "core/Clock.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "game/Summon.h"
#include "server/Barrier.h"
#include "server/Feature.h"
#include "server/Quest.h"
#include <algorithm>

namespace {
constexpr int RoundLength = 10;

// Returns all heroes who have this many stars when the player gets them. Leaves out the leading hero, whom
// every player has.
std::vector<int> heroesOf(int star) {
    std::vector<int> ids;
    for (int id = 1; id <= GetConfig("HeroCount", 34); ++id)
        if (const auto* row = findRow<HeroRow>(id);
            row && row->StarLevel == star && id != Growth_LeadingHero())
            ids.push_back(id);
    return ids;
}

// --- Contents of the boxes. Each line begins with its probability in percent.

struct Content {
    int percent;
    enum Kind { Item, Souls, Hero } kind;
    // For an item, `first` and `last` are the lowest and highest possible id. For soul crystals and heroes,
    // both contain the same number: how many stars the possible heroes have. `count` is how many the player
    // gets.
    int first, last, count;
};
// clang-format off
constexpr Content commonBox[] = {
    {34, Content::Item, 5001, 5012, 2}, {20, Content::Item, 5101, 5112, 1},
    {18, Content::Item, 2004, 2004, 3}, {10, Content::Item, 2005, 2005, 1},
    {14, Content::Souls, 1, 1, 2},      {3, Content::Souls, 2, 2, 2},
    {1, Content::Hero, 1, 1, 1},
};
constexpr Content interBox[] = {
    {22, Content::Souls, 1, 1, 5},      {26, Content::Souls, 2, 2, 5},
    {14, Content::Souls, 3, 3, 5},      {14, Content::Item, 5201, 5224, 2},
    {14, Content::Item, 2006, 2006, 2}, {5, Content::Hero, 1, 1, 1},
    {4, Content::Hero, 2, 2, 1},        {1, Content::Hero, 3, 3, 1},
};
constexpr Content sureHero[] = {
    {40, Content::Hero, 1, 1, 1}, {45, Content::Hero, 2, 2, 1}, {15, Content::Hero, 3, 3, 1},
};
// clang-format on

template <class List>
auto anyOf(const Caller& caller, const List& list) {
    return list[caller.random(0, static_cast<int>(std::size(list)) - 1)];
}

ItemCount draw(const Caller& caller, std::span<const Content> box) {
    int roll = caller.random(1, 100);
    const auto found =
        std::ranges::find_if(box, [&](const Content& content) { return (roll -= content.percent) <= 0; });
    const Content& content = found == box.end() ? box.back() : *found;
    if (content.kind == Content::Item) return {caller.random(content.first, content.last), content.count};
    const int hero = anyOf(caller, heroesOf(content.first));
    return content.kind == Content::Hero ? ItemCount{hero, 1}
                                         : ItemCount{findRow<HeroRow>(hero)->HeroSoulId, content.count};
}

ItemCount drawFrom(const Caller& caller, int box) {
    return box == SummonType_Common ? draw(caller, commonBox) : draw(caller, interBox);
}

// The first free summon from a box always brings a hero whom the player lacks, to show what summons are for.
// If he has freed such heroes in the campaign's story, by winning stages where they speak, it brings the one
// who was freed first: the newcomer's guide greets this hero by name.
ItemCount firstHero(const Caller& caller, int star) {
    std::vector<int> missing = heroesOf(star);
    std::erase_if(missing, [&](int id) { return caller.account.count(id) > 0; });
    const auto& stages = caller.account.of<Stages>().records;
    for (const CfgRow& line : GetCfg(cfg_dialogue)->rows()) {
        const int hero = line.getInt("CardId");
        const auto stage = stages.find(line.getInt("BarrierId"));
        const bool isWon = stage != stages.end() && stage->second.stars > 0;
        if (isWon && std::ranges::count(missing, hero) > 0) return {hero, 1};
    }
    return missing.empty() ? draw(caller, sureHero) : ItemCount{anyOf(caller, missing), 1};
}

std::vector<ItemCount> contentsOf(Caller& caller, int box, bool ten, bool free) {
    Summons& summons = caller.account.of<Summons>();
    std::vector<ItemCount> drawn;
    if (box == SummonType_Senior) {
        for (int i = 0; i < 4; ++i) drawn.push_back(draw(caller, interBox));
        drawn.push_back({summons.hotSoul, 10});
    } else if (ten) {
        for (int i = 0; i < RoundLength; ++i) drawn.push_back(drawFrom(caller, box));
        if (box == SummonType_Inter) drawn[caller.random(0, RoundLength - 1)] = draw(caller, sureHero);
    } else if (free && (box == SummonType_Common ? summons.lastCommon : summons.lastInter) == 0) {
        drawn.push_back(firstHero(caller, box));
    } else if (box == SummonType_Inter && summons.drawsSinceHero == RoundLength - 1) {
        drawn.push_back(draw(caller, sureHero));
    } else {
        drawn.push_back(drawFrom(caller, box));
    }
    if (box == SummonType_Inter && !ten) summons.drawsSinceHero = (summons.drawsSinceHero + 1) % RoundLength;
    return drawn;
}

// --- Requests

bool isFree(const Caller& caller, int box) {
    const Summons& summons = caller.account.of<Summons>();
    if (box == SummonType_Common)
        return summons.commonFree < MAX_COMMON_FREE_TIMES &&
               caller.now() - summons.lastCommon > FreeSummonCD_Common;
    return box == SummonType_Inter && caller.now() - summons.lastInter > FreeSummonCD_InterMediate;
}

bool pay(Caller& caller, int box, bool ten) {
    const int price = static_cast<int>(Summon_Price(box, ten));
    if (caller.account.take(box == SummonType_Common ? GoodsId_Gold : GoodsId_Diamond, price)) return true;
    caller.refuse(box == SummonType_Common ? 4008 : 4010);
    caller.send(LgcOBuff_New(MsgId_Lgc_Summon_Draw).outputByte(0));
    return false;
}

void summon(Caller& caller, CLgcIBuff& reader) {
    const int box = reader.inputInt(), mode = reader.inputInt();
    if (reader.failed() || box < SummonType_Common || box > SummonType_Senior || mode < 0 || mode > 1) return;
    const bool ten = mode == 1, free = !ten && isFree(caller, box);
    if (box == SummonType_Senior && (ten || caller.account.attr(Player_God_VipLevel) < Summon_SeniorVip))
        return;
    if (!free && !pay(caller, box, ten)) return;
    const std::vector<ItemCount> drawn = contentsOf(caller, box, ten, free);
    Summons& summons = caller.account.of<Summons>();
    if (free) (box == SummonType_Common ? summons.lastCommon : summons.lastInter) = caller.now();
    if (free && box == SummonType_Common) ++summons.commonFree;
    CLgcOBuff reply = LgcOBuff_New(MsgId_Lgc_Summon_Draw);
    reply.outputByte(1).outputByte(box).outputByte(mode).outputInt(static_cast<int>(drawn.size()));
    for (const ItemCount& item : drawn) {
        const bool isHero = findRow<HeroRow>(item.id);
        // For a new hero, `count` is 0.
        const int count = !isHero                        ? item.count
                          : caller.account.owns(item.id) ? soulsForDuplicate(item.id)
                                                         : 0;
        caller.account.give(item.id, item.count);
        reply.outputInt(item.id).outputInt(count);
    }
    Quests_Count(caller.account, QuestDeed_Summon, ten ? RoundLength : 1);
    caller.sendChanges();
    caller.send(reply.outputInt(summons.drawsSinceHero));
}

// --- Messages to the client

void chooseSoul(Caller& caller) { caller.account.of<Summons>().hotSoul = hotSoulOf(dayNumber(caller.now())); }

void sendSummons(Caller& caller) {
    const Summons& summons = caller.account.of<Summons>();
    caller.send(CLgcOBuff()
                    .outputMsgHead(MsgId_DrawCard_Update)
                    .outputByte(1)
                    .outputUInt(caller.now())
                    .outputUInt(summons.commonFree)
                    .outputUInt(summons.lastCommon)
                    .outputUInt(summons.lastInter)
                    .outputUInt(summons.drawsSinceHero + 1)
                    .outputUInt(summons.hotSoul));
}

void enter(Caller& caller) {
    chooseSoul(caller);
    sendSummons(caller);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<Summons>() != lastSent.of<Summons>()) sendSummons(caller);
}

void newDay(Caller& caller) {
    caller.account.of<Summons>().commonFree = 0;
    chooseSoul(caller);
}

// Marks the first free draws of the sample accounts as used.
void fill(Account& account, AccountKind kind) {
    constexpr int longAgo = 1;
    if (kind != AccountKind::New) account.of<Summons>() = {.lastCommon = longAgo, .lastInter = longAgo};
}
} // namespace

int hotSoulOf(int day) {
    constexpr int starsOfHotHeroes = 3;
    const std::vector<int> heroes = heroesOf(starsOfHotHeroes);
    if (heroes.empty()) return 0;
    const auto number = static_cast<std::size_t>(std::max(day, 0));
    return findRow<HeroRow>(heroes[number % heroes.size()])->HeroSoulId;
}

extern const ServerFeature Server_Summon{.requests = {{MsgId_Lgc_Summon_Draw, summon}},
                                         .enter = enter,
                                         .sendChanges = sendChanges,
                                         .newDay = newDay,
                                         .fill = fill};
