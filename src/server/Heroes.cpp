// Summons heroes for soul crystals, and raises their stars, levels, skills and advance levels (ranks).
#include "game/Entity/Growth.h"
#include "server/Feature.h"
#include "server/Quest.h"
#include <algorithm>
#include <limits>

namespace {
AccountHero* ownedHero(Account& account, int id) {
    const auto found = std::ranges::find(account.heroes, id, &AccountHero::id);
    return found != account.heroes.end() && found->owned && findRow<HeroRow>(id) ? &*found : nullptr;
}

// Refuses a request: shows the player the reason, and sends the reply that the client is waiting for.
void refuse(const Caller& caller, int stringId, const CLgcOBuff& reply, std::string_view value = "") {
    caller.refuse(stringId, value);
    caller.send(reply);
}

void summonHero(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt();
    const auto* row = findRow<HeroRow>(id);
    const auto& heroes = caller.account.heroes;
    const auto listed = std::ranges::find(heroes, id, &AccountHero::id);
    if (reader.failed() || !row || row->HeroSoulCount <= 0 || listed == heroes.end() || listed->owned) return;
    const auto reply = [&](int result) {
        CLgcOBuff out = LgcOBuff_New(MsgId_Card_SummonHero);
        return out.outputByte(result).outputUInt(id).outputUInt(caller.account.hero(id).souls);
    };
    if (listed->souls < row->HeroSoulCount) return refuse(caller, 4006, reply(0));
    AccountHero& hero = caller.account.hero(id);
    hero.souls -= row->HeroSoulCount;
    hero.owned = true;
    caller.sendChanges();
    caller.send(reply(1));
}

// When the client reads the reply to addStar(), evolve() or upgradeSkill(), it improves the hero itself. So
// these functions send the improved hero only after the reply, or he would be improved twice. Changes of gold
// and materials can be sent earlier.
void addStar(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt();
    AccountHero* hero = reader.failed() ? nullptr : ownedHero(caller.account, id);
    if (!hero) return;
    const auto reply = [&](int result) {
        CLgcOBuff out = LgcOBuff_New(MsgId_Card_PromoteStarLevel);
        return out.outputByte(result).outputUInt(id);
    };
    const auto souls = Growth_StarSouls(hero->star);
    if (!souls) return refuse(caller, 4005, reply(0));
    if (hero->souls < *souls) return refuse(caller, 4006, reply(0));
    hero->souls -= *souls;
    ++hero->star;
    caller.send(reply(1));
    caller.sendChanges();
}

void evolve(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), seal = reader.inputByte();
    AccountHero* hero = reader.failed() ? nullptr : ownedHero(caller.account, id);
    if (!hero || seal > static_cast<int>(hero->seals.size())) return;
    const HeroRow& row = *findRow<HeroRow>(id);
    const auto reply = [&](int result) {
        CLgcOBuff out = LgcOBuff_New(MsgId_Card_Evolve);
        return out.outputByte(result).outputByte(seal).outputUInt(id);
    };
    if (seal == 0) {
        if (hero->advanceLevel >= Growth_TopAdvanceLevel(row) || std::ranges::count(hero->seals, 1) < 5)
            return refuse(caller, 4004, reply(0));
        ++hero->advanceLevel;
        hero->seals = {};
        for (int slot = 1; slot <= Growth_SkillSlots(row); ++slot)
            if (Growth_SkillAdvanceLevel(id, slot) == hero->advanceLevel) hero->skills[slot - 1] = 1;
    } else {
        const auto need = Growth_Seal(row, hero->advanceLevel, seal);
        int& set = hero->seals[seal - 1];
        if (!need) return refuse(caller, 4017, reply(0));
        if (set == 1) return caller.send(reply(0));
        if (hero->level < need->level) return refuse(caller, 4011, reply(0), std::to_string(need->level));
        if (!caller.account.take(need->material, 1)) return refuse(caller, 4009, reply(0));
        caller.sendChanges();
        set = 1;
    }
    caller.send(reply(1));
    caller.sendChanges();
}

void upgradeSkill(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), slot = reader.inputByte();
    AccountHero* hero = reader.failed() ? nullptr : ownedHero(caller.account, id);
    const SkillRow* skill = hero ? Growth_Skill(*findRow<HeroRow>(id), slot) : nullptr;
    if (!skill || hero->advanceLevel < Growth_SkillAdvanceLevel(id, slot)) return;
    const auto reply = [&](int result) {
        CLgcOBuff out = LgcOBuff_New(MsgId_Card_UpgradeSkill);
        return out.outputByte(result).outputByte(slot).outputUInt(id);
    };
    int& level = hero->skills[slot - 1];
    if (Growth_SkillUpgrade(*skill, level, hero->level) != SkillUpgrade::Ready)
        return refuse(caller, 4015, reply(0), std::to_string(level + skill->LevelMax + 1));
    if (!caller.account.take(GoodsId_Gold, static_cast<int>(Growth_SkillPrice(*skill, level))))
        return refuse(caller, 4008, reply(0));
    Quests_Count(caller.account, QuestDeed_Skill);
    caller.sendChanges();
    ++level;
    caller.send(reply(1));
    caller.sendChanges();
}

// Raises a hero's level with experience from the pool that all heroes share: by one level, or up to the cap.
void raiseLevel(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), untilCap = reader.inputByte();
    Account& account = caller.account;
    AccountHero* hero = reader.failed() ? nullptr : ownedHero(account, id);
    if (!hero) return;
    const int before = hero->level, cap = Growth_LevelCap(account.attr(Player_God_Level));
    if (before >= cap) return caller.refuse(4122);
    if (account.count(GoodsId_CardExp) == 0) return caller.refuse(4121);
    do {
        const auto* row = findRow<HeroBasePropRow>(hero->level);
        const int need = row ? row->UpgradeExp - hero->exp : 0;
        const int usedExp = std::min(account.count(GoodsId_CardExp), need);
        if (usedExp <= 0 || !account.take(GoodsId_CardExp, usedExp)) break;
        account.giveHeroExp(id, usedExp);
    } while (untilCap == 1 && hero->level < cap);
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Card_UpGrade)
                    .outputByte(1)
                    .outputInt(id)
                    .outputByte(before)
                    .outputByte(hero->level));
}

// Turns all experience items in the bag into experience for the pool that all heroes share. Sends the new
// total only after the reply: when the client reads the reply, it adds the experience itself, and would
// otherwise count it twice.
void convertExperience(Caller& caller, CLgcIBuff& reader) {
    if (reader.failed()) return;
    constexpr int reportedCount = 3;
    std::int64_t experience = 0;
    std::vector<int> counts;
    for (const int item : Growth_Books) {
        const auto* row = findRow<LeechdomRow>(item);
        const int count = caller.account.count(item);
        counts.push_back(count);
        if (row && caller.account.take(item, count)) experience += std::int64_t{row->GainCardExp} * count;
    }
    if (experience == 0) return caller.refuse(4121);
    const int capacity = std::numeric_limits<int>::max() - caller.account.count(GoodsId_CardExp);
    const int gained = static_cast<int>(std::min<std::int64_t>(experience, capacity));
    caller.sendChanges();
    CLgcOBuff reply = LgcOBuff_New(MsgId_Lgc_ExpConvert);
    reply.outputUInt(gained);
    for (int i = 0; i < reportedCount; ++i) reply.outputUInt(counts[i]);
    caller.send(reply);
    caller.account.give(GoodsId_CardExp, gained);
    caller.sendChanges();
}

// Lets the players of accounts 1001 and 1002 try every improvement. Hero 15 has the soul crystals for another
// star, and four of the five upgrades (seals) for his next advance level; the material for the fifth is in
// the bag. SamplePlayers.cpp also gives the soul crystals to summon a new hero.
void fill(Account& account, AccountKind kind) {
    if (kind != AccountKind::Played && kind != AccountKind::Strong) return;
    constexpr int id = 15;
    AccountHero& hero = account.hero(id);
    hero.souls = Growth_StarSouls(hero.star).value_or(0) + 6;
    hero.seals = {1, 1, 1, 1, 0};
    if (const auto last = Growth_Seal(*findRow<HeroRow>(id), hero.advanceLevel, 5))
        account.give(last->material, 1);
}
} // namespace

extern const ServerFeature Server_Heroes{.requests = {{MsgId_Card_SummonHero, summonHero},
                                                      {MsgId_Card_PromoteStarLevel, addStar},
                                                      {MsgId_Card_Evolve, evolve},
                                                      {MsgId_Card_UpgradeSkill, upgradeSkill},
                                                      {MsgId_Card_UpGrade, raiseLevel},
                                                      {MsgId_Lgc_ExpConvert, convertExperience}},
                                         .fill = fill};
