// Lets a simulated player fight in the campaign, the arena and other parts of the game.
#include "core/Clock.h"
#include "Fight.h"
#include "game/Entity/Growth.h"
#include "game/ProtectXian.h"
#include "game/Scp/Scp.h"
#include "game/Trial.h"
#include "Player.h"
#include "Road.h"
#include "server/Arena.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/Fighters.h"
#include "server/ProtectXian.h"
#include "server/Treasure.h"
#include <algorithm>

CardMap Player::side(std::span<const int> heroes) const {
    CardMap side;
    for (const int hero : heroes) {
        const int slot = Road_PlaceFor(hero, side);
        side[slot] = Fighters_ForHero(account, hero);
        side[slot]->setPos(slot);
    }
    return side;
}

bool Player::fightBattle(int battleType, int id, std::span<const int> heroes) {
    if (!mayFight(caller, battleType, id)) return false;
    const BarrierRow& stage = *findStage(battleType, id);
    Layout layout;
    layout.type = battleType;
    layout.seed = caller.random(1, 1'000'000);
    layout.ownSkills = {2901, 2902, 0};
    layout.own = side(heroes);
    for (const auto* group : {&stage.MonsterGroup1, &stage.MonsterGroup2, &stage.MonsterGroup3})
        if (static_cast<int>(layout.waves.size()) < stage.GroupNum)
            layout.waves.push_back(BattleLineup_Monsters(*group));
    const BattleResult result = fight(layout).result;
    const bool won = result.ret == 0;
    const auto message = [&] { return CLgcOBuff().outputInt(id).outputByte(battleType); };
    ask(MsgId_Barrier_Fight, message().outputByte(LineupType::LEVEL));
    ask(MsgId_Barrier_Result,
        message().outputByte(won).outputInt(won ? result.rate.value_or(1) : 0).outputByte(LineupType::LEVEL));
    return won;
}

// Fights until the player wins, but only a few times. Returns whether he has won. After a defeat, a careless
// player tries once more with the same heroes; a sensible one tries out his reserve heroes in the team.
bool Player::fightUntilWon(int battleType, int id) {
    if (fightBattle(battleType, id, team)) return true;
    if (!isSensible()) return fightBattle(battleType, id, team);
    for (const int other : reserve) {
        std::vector<int> heroes = team;
        heroes[heroes.size() - 2] = other; // not the last place: it may be the healer's
        if (fightBattle(battleType, id, heroes)) return true;
    }
    return false;
}

void Player::sweep(int battleType, int id, int times) {
    while (times-- > 0 && mayFight(caller, battleType, id))
        ask(MsgId_Barrier_Raids, CLgcOBuff().outputInt(id).outputInt(1).outputByte(battleType));
}

bool Player::dropsSouls(int stage) const {
    const std::vector<int> heroes = trained();
    return std::ranges::any_of(findStage(stage)->DropShow, [&](int item) {
        const auto hero = std::ranges::find(account.heroes, heroOfSoul(item), &AccountHero::id);
        return std::ranges::count(heroes, heroOfSoul(item)) > 0 && Growth_StarSouls(hero->star);
    });
}

void Player::fightOn() {
    for (const int attr : {Player_God_PassBarrierId, Player_God_PassEliteBariId}) {
        const bool elite = attr == Player_God_PassEliteBariId;
        const int type = elite ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal;
        while (fightUntilWon(type, Campaign{elite}.stageAfter(account.attr(attr)))) growHeroes();
    }
    // Fights the trials that are open today, each from the hardest difficulty to the easiest.
    for (const int kind : openTrials(Calendar::of(now).weekday))
        for (int place = difficultiesPerTrial(); place >= 1; --place)
            while (fightBattle(kind, firstTrial(kind) + place - 1, team)) {
            }
    if (isSensible())
        for (int boss = account.of<BossTries>().boss, place = 5; boss > 0 && place >= 0; --place)
            while (fightBattle(BATTLE_TYPE::FORTFIELD,
                               GetEntry(cfg_attackonfortfield, boss + place)->getInt("elitebarrierId"),
                               team)) {
            }
    for (int chest = 1; chest <= 60; ++chest)
        for (const int elite : {0, 1})
            ask(MsgId_Lgc_Barrier_GetSPrize, CLgcOBuff().outputInt(chest).outputByte(elite));
    claimQuests();
    // How often the player buys stamina in each of his three visits a day.
    const int purchases = manner == Manner::Payer ? 5 : 1;
    for (int i = 0; i < purchases; ++i) ask(MsgId_Lgc_Entity_BuyStamina);
    for (const bool forSouls : {true, false}) {
        for (int id = account.attr(Player_God_PassEliteBariId); isEliteStage(id); --id)
            if (!forSouls || dropsSouls(id)) sweep(BATTLE_TYPE::Elite, id, 10);
        for (int id = account.attr(Player_God_PassBarrierId); id > 0; --id)
            if (!forSouls || dropsSouls(id)) sweep(BATTLE_TYPE::Normal, id, 10);
    }
}

// Repeats the stages that the player has won with less than three stars. Tries each of them only after his
// power has grown by 2 % since the last attempt.
void Player::winStars() {
    const int power = Fighters_Power(account);
    for (const auto& [id, record] : std::map(account.of<Stages>().records)) {
        const BarrierRow* stage = findStage(id);
        if (id > 2000 || record.stars == 0 || record.stars >= 3 || isSmallStage(*stage) ||
            power < powerAtLastTry[id] * 1.02)
            continue;
        powerAtLastTry[id] = power;
        fightBattle(isEliteStage(id) ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal, id, team);
    }
}

// Challenges the highest-ranked opponent who isn't stronger than the player.
void Player::goToTheArena() {
    constexpr std::int64_t pauseSeconds = 301;
    while (Arena_ChallengesLeft(account) > 0) {
        ask(MsgId_Lgc_Arena_RequestPlayer);
        const ArenaStanding& arena = account.of<ArenaStanding>();
        const int own = Fighters_Power(account);
        int chosen = arena.holderOf(arena.offered.back());
        for (const int rank : arena.offered)
            if (const int fighter = arena.holderOf(rank);
                Fighters_Power(BattleLineup_Dummy(fighter, 1)) <= own * 1.01) {
                chosen = fighter;
                break;
            }
        ask(MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(2000 + chosen).outputInt(1));
        ask(MsgId_Lgc_Arena_Result, CLgcOBuff().outputByte(0).outputInt(0));
        now += pauseSeconds;
    }
}

void Player::goToTheIslands() {
    for (int id = 1; id <= GetCfg(cfg_occupy)->count(); ++id) {
        ask(MsgId_Lgc_TreasureOccupy_GetReward, CLgcOBuff().outputUInt(id));
        fightBattle(BATTLE_TYPE::Occupy, GetEntry(cfg_occupy, id)->getInt("Barrier"), team);
    }
    const bool night = Calendar::of(now).hour >= 18;
    // Occupies the islands for three hours (sends 2), or in the evening for ten hours (sends 3), because the
    // player only comes back in the morning.
    for (int id = GetCfg(cfg_occupy)->count(); id >= 1; --id)
        ask(MsgId_Lgc_TreasureOccupy_Occupy, CLgcOBuff().outputUInt(id).outputByte(night ? 3 : 2));
}

// Fights the gauntlet: up to twelve fights in which the heroes keep their wounds. Always takes the strongest
// heroes who are still alive.
void Player::runTheGauntlet() {
    ask(MsgId_Lgc_ProtectXian_Request);
    const Gauntlet& gauntlet = account.of<Gauntlet>();
    const std::vector<int> all = trained();
    for (bool won = true; won && gauntlet.stage >= 1 && gauntlet.stage <= ProtectXian_StageCount;) {
        const auto restoreWounds = [](Card& card, const std::map<int, Gauntlet::Wounds>& known) {
            const auto found = known.find(card.getId());
            if (found == known.end()) return true;
            card.setCurHp(found->second.hp);
            card.setAnger(found->second.anger);
            return found->second.hp > 0;
        };
        const auto isAlive = [&](int hero) {
            const auto found = gauntlet.ownWounds.find(hero);
            return found == gauntlet.ownWounds.end() || found->second.hp > 0;
        };
        std::vector<int> heroes;
        for (const int hero : all)
            if (heroes.size() < 6 && isAlive(hero)) heroes.push_back(hero);
        Layout layout{.own = side(heroes),
                      .waves = {ProtectXian_Opponent(gauntlet, 10)},
                      .ownSkills = {2901, 2902, 0},
                      .type = BATTLE_TYPE::ProtectXian,
                      .seed = caller.random(1, 1'000'000)};
        for (const auto& [slot, card] : layout.own) restoreWounds(*card, gauntlet.ownWounds);
        ask(MsgId_Lgc_ProtectXian_Fight, CLgcOBuff().outputUInt(2000 + gauntlet.opponent).outputByte(1));
        won = fight(layout).result.ret == 0;
        CLgcOBuff wounds;
        wounds.outputUInt(static_cast<std::int64_t>(layout.own.size()));
        for (const auto& [slot, card] : layout.own)
            wounds.outputUInt(card->getId())
                .outputUInt(std::max(0, card->getCurHp()))
                .outputUInt(card->getAnger());
        ask(MsgId_lgc_ProtectXian_SaveHp, wounds);
        ask(MsgId_Barrier_Result, CLgcOBuff()
                                      .outputInt(gauntlet.stage)
                                      .outputByte(BATTLE_TYPE::ProtectXian)
                                      .outputByte(won)
                                      .outputInt(won ? 3 : 0)
                                      .outputByte(LineupType::PROTECTXIAN));
        if (won) ask(MsgId_Lgc_ProtectXian_GetPrize, CLgcOBuff().outputUInt(gauntlet.stage));
    }
}
