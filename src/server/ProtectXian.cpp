// The gauntlet: twelve fights against fighters of the arena. The client simulates them and reports the hp
// that both sides have left.
#include "server/ProtectXian.h"
#include "game/ArenaDummy.h"
#include "game/Battle/BattleLineup.h"
#include "game/Entity/Fighter.h"
#include "game/Entity/Growth.h"
#include "game/ProtectXian.h"
#include "game/Scp/Scp.h"
#include "server/Arena.h"
#include "server/Fight.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/Quest.h"
#include <algorithm>
#include <utility>

namespace {
using LineupHeroes = decltype(AccountLineup::heroes);
// The heroes whom the player had in the line-up before the first of them fell; no value while all stand.
struct LineupBeforeFalls {
    std::optional<LineupHeroes> heroes;
};

Gauntlet& gauntletOf(Caller& caller) { return caller.account.of<Gauntlet>(); }
LineupHeroes& lineupOf(Caller& caller) {
    return caller.account.of<Lineups>()[LineupType::PROTECTXIAN].heroes;
}

// Sends what hp and anger the opponent's heroes have left. An empty list means that they are unhurt.
void sendOpponentWounds(Caller& caller) {
    const auto& wounds = gauntletOf(caller).opponentWounds;
    CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_ProtectXian_GetOtherLineup);
    message.outputUInt(static_cast<std::int64_t>(wounds.size()));
    for (const auto& [hero, left] : wounds) message.outputInt(hero).outputInt(left.hp).outputInt(left.anger);
    caller.send(message);
}

// Chooses the opponent for the current stage, a fighter of the arena. The opponents' power rises evenly from
// stage to stage, from that of the arena's weakest fighter to a little more than the player's. A new opponent
// is unhurt, even if he is the same fighter as before.
void chooseOpponent(Caller& caller) {
    Gauntlet& gauntlet = gauntletOf(caller);
    // Opponents are the rows `first` to `last` of cfg_arenadummy; a random number shifts the choice by up to
    // `variety` rows. The opponent on the last stage has `hardestPercent` of the player's power.
    constexpr int first = 7, last = 999, variety = 15, hardestPercent = 110;
    const int minPower = Fighters_Power(BattleLineup_Dummy(last, 1)),
              addedPower = std::max(0, Fighters_Power(caller.account) * hardestPercent / 100 - minPower);
    gauntlet.opponentWounds.clear();
    gauntlet.power = minPower + addedPower * (gauntlet.stage - 1) / (ProtectXian_StageCount - 1);
    gauntlet.opponent = gauntlet.stage > ProtectXian_StageCount
                            ? 0
                            : std::clamp(Arena_FighterOf(gauntlet.power), first, last - variety) + variety -
                                  caller.random(0, variety);
    sendOpponentWounds(caller);
}

// Returns how often a day the player can begin the gauntlet again: once, and more with a higher VIP level.
int restartsOf(const Account& account) {
    int count = 1;
    for (const CfgRow& row : GetCfg(cfg_vip)->rows())
        if (row.getInt("Level") <= account.attr(Player_God_VipLevel) + 1) count += row.getInt("ZionReopen");
    return count;
}

void begin(Caller& caller) {
    Gauntlet& gauntlet = gauntletOf(caller);
    gauntlet = {.stage = 1, .restarts = gauntlet.isOver() ? restartsOf(caller.account) : gauntlet.restarts};
    // All heroes have their full hp again, so those who fell return to the line-up.
    if (const auto before = std::exchange(caller.account.of<LineupBeforeFalls>().heroes, {}))
        lineupOf(caller) = *before;
    caller.sendChanges();
    chooseOpponent(caller);
}

CLgcOBuff state(Caller& caller, int message) {
    const Gauntlet& gauntlet = gauntletOf(caller);
    return LgcOBuff_New(message)
        .outputUInt(gauntlet.stage)
        .outputUInt(gauntlet.restarts)
        .outputUInt(ArenaDummy_ActorId(gauntlet.opponent))
        .outputByte(ArenaDummy_Flag);
}

// Sends the state of the gauntlet. Also called if a request doesn't fit that state: after midnight the client
// may still show the gauntlet of the day before, and this message corrects it.
void sendState(Caller& caller) {
    if (caller.account.attr(Player_God_Level) < ProtectXian_OpenLevel()) return;
    if (gauntletOf(caller).isOver()) {
        gauntletOf(caller) = {};
        begin(caller);
    }
    caller.send(state(caller, MsgId_Lgc_ProtectXian_Request).outputByte(gauntletOf(caller).hasClosedChest));
}

void enterMode(Caller& caller, CLgcIBuff&) { sendState(caller); }

void restart(Caller& caller, CLgcIBuff&) {
    Gauntlet& gauntlet = gauntletOf(caller);
    if (gauntlet.isOver()) return sendState(caller);
    if (gauntlet.restarts <= 0 || gauntlet.hasClosedChest) return caller.refuse(1076);
    --gauntlet.restarts;
    begin(caller);
    caller.send(state(caller, MsgId_Lgc_ProtectXian_ReplayBarrier));
}

// --- Fights

void sendHeroes(Caller& caller, CLgcIBuff&) {
    constexpr int fullAnger = 100;
    const Gauntlet& gauntlet = gauntletOf(caller);
    if (gauntlet.isOver()) return sendState(caller);
    CLgcOBuff heroes;
    int count = 0;
    for (const AccountHero& hero : caller.account.heroes) {
        if (!hero.owned || hero.level < ProtectXian_HeroLevel) continue;
        const int maxHp = Fighters_ForHero(caller.account, hero.id)->getMaxHp();
        const auto found = gauntlet.ownWounds.find(hero.id);
        const auto left = found == gauntlet.ownWounds.end() ? Gauntlet::Wounds{maxHp, 0} : found->second;
        heroes.outputInt(hero.id).outputInt(std::min(left.hp, maxHp)).outputInt(maxHp);
        heroes.outputInt(left.anger).outputInt(fullAnger);
        ++count;
    }
    caller.send(LgcOBuff_New(MsgId_Lgc_ProtectXian_GetLineup).outputUInt(count).outputRaw(heroes.payload()));
}

void fight(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t opponent = reader.inputUInt();
    reader.inputByte();
    Gauntlet& gauntlet = gauntletOf(caller);
    const bool isOpponentReady =
        !gauntlet.isOver() && gauntlet.stage <= ProtectXian_StageCount && !gauntlet.hasClosedChest;
    if (reader.failed()) return;
    if (!isOpponentReady || opponent != ArenaDummy_ActorId(gauntlet.opponent)) return sendState(caller);
    const CardMap side = ProtectXian_Opponent(gauntlet);
    CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_ProtectXian_Fight);
    message.outputByte(1).outputUInt(static_cast<std::int64_t>(side.size()));
    for (const auto& [slot, card] : side) Fighter_Write(message, card->getAttrs(), FighterForm::Gauntlet);
    gauntlet.isFighting = true;
    caller.account.of<LastFight>() = {.battleType = BATTLE_TYPE::ProtectXian, .stageId = gauntlet.stage};
    // The 0 stands for the skills of the opponent's leader, who has none.
    caller.send(message.outputUInt(0).outputInt(gauntlet.stage));
}

template <class Take>
void readWounds(CLgcIBuff& reader, const Take& take) {
    constexpr std::size_t bytesPerEntry = 12;
    std::map<int, Gauntlet::Wounds> all;
    for (int left = reader.checkCount(reader.inputUInt(), bytesPerEntry); left > 0; --left) {
        const int hero = static_cast<int>(reader.inputUInt()), hp = static_cast<int>(reader.inputUInt());
        all[hero] = {hp, static_cast<int>(reader.inputUInt())};
    }
    if (!reader.failed()) take(all);
}

// Saves the hp that the player's heroes have left after a fight. The leading hero gets back all hp, or half
// if he fell. Others who fell leave the line-up.
void saveOwnWounds(Caller& caller, CLgcIBuff& reader) {
    readWounds(reader, [&](const auto& all) {
        LineupHeroes& lineup = lineupOf(caller);
        const LineupHeroes before = lineup;
        for (const auto& [hero, left] : all) {
            if (!caller.account.owns(hero)) continue;
            Gauntlet::Wounds& wounds = gauntletOf(caller).ownWounds[hero] = left;
            const int maxHp = Fighters_ForHero(caller.account, hero)->getMaxHp();
            if (hero == Growth_LeadingHero())
                wounds.hp = left.hp > 0 ? maxHp : (maxHp + 1) / 2;
            else if (left.hp <= 0)
                std::ranges::replace(lineup, hero, 0);
        }
        auto& beforeFalls = caller.account.of<LineupBeforeFalls>().heroes;
        if (!beforeFalls && lineup != before) beforeFalls = before;
        caller.sendChanges();
    });
}

void saveOpponentWounds(Caller& caller, CLgcIBuff& reader) {
    if (reader.inputByte() == 1) return; // the opponent was beaten, and the next stage has a new one
    // The client lists only the heroes that are still standing. The others are added with 0 hp.
    readWounds(reader, [&](const auto& standing) {
        Gauntlet& gauntlet = gauntletOf(caller);
        gauntlet.opponentWounds = standing;
        for (const auto& [slot, card] : BattleLineup_Dummy(gauntlet.opponent, 1))
            gauntlet.opponentWounds.try_emplace(card->getId());
    });
}

void enter(Caller& caller) {
    if (!gauntletOf(caller).opponentWounds.empty()) sendOpponentWounds(caller);
}

// --- Chests

void openChest(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t stage = reader.inputUInt();
    Gauntlet& gauntlet = gauntletOf(caller);
    if (reader.failed()) return;
    if (!gauntlet.hasClosedChest || stage != gauntlet.stage) return sendState(caller);
    const int level = caller.account.attr(Player_God_Level);
    std::vector<int> items;
    if (const CfgRow* prize = ProtectXian_Prize(level, gauntlet.stage))
        for (const char* number : {"1", "2", "3", "4"}) {
            const auto group = prize->getList(std::string("DropCardGroup") + number);
            const int chance = prize->getInt(std::string("DropProbability") + number);
            if (group.empty() || caller.random(1, 100) > chance) continue;
            items.push_back(group[caller.random(0, static_cast<int>(group.size()) - 1)]);
        }
    for (const int item : items) caller.account.give(item, 1);
    caller.account.give(ProtectXian_Rewards(level, gauntlet.stage));
    gauntlet.hasClosedChest = false;
    ++gauntlet.stage;
    chooseOpponent(caller);
    caller.sendChanges();
    CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_ProtectXian_PushPrize);
    message.outputUInt(static_cast<std::int64_t>(items.size()));
    for (const int item : items) message.outputInt(item);
    caller.send(message);
}

// Resets the gauntlet at midnight. If the player is still fighting or has a chest to open, lets him finish
// this first.
void newDay(Caller& caller) {
    Gauntlet& gauntlet = gauntletOf(caller);
    gauntlet.isFromYesterday = gauntlet.isFighting || gauntlet.hasClosedChest;
    if (!gauntlet.isFromYesterday) gauntlet = {};
}
} // namespace

// Returns the opponent's heroes. Strengthens them if they have less power than the stage requires, because
// even the best fighters of the arena are too weak for the strongest players.
CardMap ProtectXian_Opponent(const Gauntlet& gauntlet, int firstSlot) {
    CardMap side = BattleLineup_Dummy(gauntlet.opponent, firstSlot);
    if (Fighters_Power(side) < gauntlet.power) Fighters_ScaleTo(side, gauntlet.power);
    return side;
}

CLgcOBuff ProtectXian_Settle(Caller& caller, bool won, int stars) {
    Gauntlet& gauntlet = gauntletOf(caller);
    const bool hadFight = std::exchange(gauntlet.isFighting, false);
    if (hadFight) Quests_CountFight(caller.account, BATTLE_TYPE::ProtectXian);
    CLgcOBuff answer = LgcOBuff_New(MsgId_Barrier_Result);
    if (!hadFight || !won) {
        return answer.outputByte(0)
            .outputInt(hadFight ? ResultCode_Lost : ResultCode_NoFight)
            .outputByte(BATTLE_TYPE::ProtectXian);
    }
    gauntlet.hasClosedChest = true;
    constexpr int firstClear = 0, items = 0, shop = 0;
    return answer.outputByte(1)
        .outputInt(firstClear)
        .outputInt(std::clamp(stars, 1, 3))
        .outputByte(BATTLE_TYPE::ProtectXian)
        .outputByte(gauntlet.hasClosedChest)
        .outputInt(items)
        .outputInt(shop);
}

extern const ServerFeature Server_ProtectXian{
    .requests = {{MsgId_Lgc_ProtectXian_Request, enterMode},
                 {MsgId_Lgc_ProtectXian_ReplayBarrier, restart},
                 {MsgId_Lgc_ProtectXian_GetLineup, sendHeroes},
                 {MsgId_Lgc_ProtectXian_Fight, fight},
                 {MsgId_lgc_ProtectXian_SaveHp, saveOwnWounds},
                 {MsgId_lgc_ProtectXian_SaveOtherHp, saveOpponentWounds},
                 {MsgId_Lgc_ProtectXian_GetPrize, openChest}},
    .enter = enter,
    .newDay = newDay};
