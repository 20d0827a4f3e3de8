// The commands `battles lives` and `battles weigh`. They simulate the first sixty days of many players, to
// balance the campaign, the arena and everything that opens at a certain level.
#include "Lives.h"
#include "Cores.h"
#include "Fight.h"
#include "game/ProtectXian.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "server/Arena.h"
#include "server/Fighters.h"
#include "server/ProtectXian.h"
#include "server/Shop.h"
#include <algorithm>
#include <cmath>
#include <fmt/format.h>
#include <utility>

namespace {
constexpr int shoppingDays[] = {5, 20, 45};
constexpr int days = 60, firstLateStage = 37, lastStage = 110;

// --- Against stages

// Fights a stage `fights` times and returns the percentage of wins. The monsters' strength is multiplied by
// `strength`.
int winsOn(const Player& player, int battleType, int stage, int seed, int fights, double strength = 1) {
    const BarrierRow& row = *findStage(battleType, stage);
    int won = 0;
    for (int i = 0; i < fights; ++i) {
        Layout layout;
        layout.own = player.side(player.fighters());
        layout.ownSkills = {2901, 2902, 0};
        layout.type = battleType;
        layout.seed = seed * fights + i;
        for (const auto* group : {&row.MonsterGroup1, &row.MonsterGroup2, &row.MonsterGroup3})
            if (static_cast<int>(layout.waves.size()) < row.GroupNum)
                layout.waves.push_back(BattleLineup_Monsters(*group));
        for (const CardMap& wave : layout.waves)
            for (const auto& [slot, monster] : wave) {
                // Changes the base values, because buffs make the card compute its stats from them again.
                monster->setInt(Card_MaxHP_B, static_cast<int>(monster->getInt(Card_MaxHP_B) * strength));
                for (const int attack : {Card_Attack_B, Card_SuperAttack_B})
                    monster->setInt(attack, static_cast<int>(monster->getInt(attack) * std::sqrt(strength)));
                monster->endCalc();
                monster->resetMaxHp();
            }
        won += fight(layout).result.ret == 0;
    }
    return 100 * won / fights;
}

// Battles that open at a certain player level. Each is fought as soon as the player has reached this level.
struct Opening {
    const char* name;
    int level, battleType, id;
};
constexpr Opening openings[] = {
    {"trial 1", 18, BATTLE_TYPE::Strong, 1},      {"trial 2", 30, BATTLE_TYPE::Strong, 2},
    {"trial 3", 45, BATTLE_TYPE::Strong, 3},      {"trial 1", 18, BATTLE_TYPE::Limits, 6},
    {"trial 2", 30, BATTLE_TYPE::Limits, 7},      {"trial 3", 45, BATTLE_TYPE::Limits, 8},
    {"trial 1", 18, BATTLE_TYPE::Goddess, 11},    {"trial 2", 30, BATTLE_TYPE::Goddess, 12},
    {"trial 3", 45, BATTLE_TYPE::Goddess, 13},    {"boss 1", 35, BATTLE_TYPE::FORTFIELD, 2031},
    {"boss 2", 35, BATTLE_TYPE::FORTFIELD, 2037}, {"boss 3", 35, BATTLE_TYPE::FORTFIELD, 2043},
    {"boss 4", 35, BATTLE_TYPE::FORTFIELD, 2049}, {"boss 2, third", 48, BATTLE_TYPE::FORTFIELD, 2039},
    {"island 1", 15, BATTLE_TYPE::Occupy, 2301},  {"island 2", 30, BATTLE_TYPE::Occupy, 2302},
    {"island 3", 40, BATTLE_TYPE::Occupy, 2303},  {"island 4", 50, BATTLE_TYPE::Occupy, 2304}};

// --- In the arena

constexpr int arenaLevels[] = {10, 20, 30, 40, 50}, arenaFights = 20;
using PerArenaLevel = std::array<int, std::size(arenaLevels)>;

// Returns the line-up of a computer player from the arena, scaled to have exactly this fight power. `number`,
// from 0 to arenaFights - 1, chooses one of the players whose power is similar already. If hardly any has so
// much power, the skills in the line-up also get `level`, the level of the player who fights against it.
CardMap opponentOf(int power, int number, int level) {
    constexpr int first = 7, last = 999;
    const int equal = Arena_FighterOf(power);
    CardMap side = BattleLineup_Dummy(std::clamp(equal + number - arenaFights / 2, first, last), 10);
    if (equal < first)
        for (const auto& [slot, card] : side)
            for (int skill = Card_Skill1; skill <= Card_Skill6; ++skill) card->setInt(skill, level);
    Fighters_ScaleTo(side, power);
    return side;
}

int winsAgainst(const Player& player, int power, int seed) {
    int won = 0;
    for (int i = 0; i < arenaFights; ++i) {
        const Layout layout{.own = player.side(player.fighters()),
                            .waves = {opponentOf(power, i, player.progress().level)},
                            .ownSkills = {2901, 2902, 0},
                            .seed = seed * arenaFights + i};
        won += fight(layout).result.ret == 0;
    }
    return won;
}

// --- Lives

struct Life {
    std::array<int, days> stages{};
    // By stage: how many days ended with this stage as the last one won.
    std::map<int, int> daysAfterStage;
    std::array<int, std::size(openings)> openingWins{}; // for each of `openings`: percentage of wins
    // Measured when the player reached each of arenaLevels: his fight power, his number of wins against
    // equally strong opponents, and that against weaker ones (he has 15 % more power than they).
    PerArenaLevel power{}, equal{}, weaker{};
    int finishedOn = days + 1;   // day on which the player won the game's last stage; days + 1: never
    int longestHalt = 0;         // longest time without winning a new stage, in days
    std::map<int, int> gauntlet; // on how many days he won 0, 1, ... or 12 fights of the gauntlet
    std::map<int, std::array<int, ShopType_Xian + 1>> bought; // number of goods, by day and shop
    int daysWithoutProgress = 0;
};

Life simulateLife(int seed, Manner manner) {
    Player player(seed, manner);
    Life life;
    Progress before;
    int level = 0;
    const auto measure = [&] { // fights the test battles of the levels that the player has just reached
        const int last = std::exchange(level, player.progress().level);
        for (std::size_t i = 0; i < std::size(openings); ++i)
            if (last < openings[i].level && level >= openings[i].level)
                life.openingWins[i] = winsOn(player, openings[i].battleType, openings[i].id, seed, 5);
        const int own = Fighters_Power(player.side(player.fighters()));
        for (std::size_t i = 0; i < std::size(arenaLevels); ++i)
            if (last < arenaLevels[i] && level >= arenaLevels[i])
                life.power[i] = own, life.equal[i] = winsAgainst(player, own, seed),
                life.weaker[i] = winsAgainst(player, own * 100 / 115, seed);
    };
    for (int day = 0, daysAtStage = 0; day < days; ++day) {
        player.live(measure);
        const Progress current = player.progress();
        life.stages[day] = current.stage;
        ++life.daysAfterStage[current.stage];
        life.daysWithoutProgress += current == before;
        const Account& account = player.getAccount();
        if (const Gauntlet* gauntlet = &account.of<Gauntlet>(); gauntlet->stage > 0)
            ++life.gauntlet[gauntlet->stage - 1];
        for (const int shoppingDay : shoppingDays)
            for (int kind = 1; shoppingDay == day + 1 && kind <= ShopType_Xian; ++kind)
                life.bought[shoppingDay][kind] = static_cast<int>(std::ranges::count(
                    account.of<Shops>().shelves[kind].goods, true, &ShopShelf::Goods::sold));
        daysAtStage = current.stage == before.stage && current.stage < 110 ? daysAtStage + 1 : 0;
        life.longestHalt = std::max(life.longestHalt, daysAtStage);
        if (current.stage == 110) life.finishedOn = std::min(life.finishedOn, day + 1);
        before = current;
    }
    return life;
}

// Returns the median, the minimum and the maximum of a number over all simulated players.
template <class Value>
std::string medianAndRange(const std::vector<Life>& lives, const Value& value) {
    std::vector<int> all;
    for (const Life& life : lives) all.push_back(value(life));
    std::ranges::sort(all);
    return fmt::format("{:>4} ({:2}-{:3})", all[all.size() / 2], all.front(), all.back());
}

void printGauntletAndShops(const std::vector<Life>& lives) {
    fmt::print("    days on which he won 0 to 12 stages of the gauntlet:");
    for (int won = 0; won <= ProtectXian_StageCount; ++won) {
        int sum = 0;
        for (const Life& life : lives)
            if (const auto found = life.gauntlet.find(won); found != life.gauntlet.end())
                sum += found->second;
        fmt::print(" {}", sum / static_cast<int>(lives.size()));
    }
    fmt::print("\n    goods bought in the common, mystery, secret, arena and gauntlet shop:");
    for (const int day : shoppingDays) {
        fmt::print(" on day {}", day);
        for (int kind = 1; kind <= ShopType_Xian; ++kind) {
            int sum = 0;
            for (const Life& life : lives) sum += life.bought.at(day)[kind];
            fmt::print(" {:.1f}", double(sum) / static_cast<double>(lives.size()));
        }
    }
    fmt::print("\n");
}

// --- How strong the monsters of a stage may be

// Returns on which day after beginning the game a player should win this stage. Works only for the stages
// from firstLateStage (37) on.
double plannedDay(int stage, Manner manner) {
    static constexpr std::pair<int, double> sensible[] = {{36, 2},  {50, 4},   {65, 7},  {78, 11},
                                                          {88, 21}, {100, 40}, {110, 55}},
                                            careless[] = {{36, 3},  {50, 9},  {60, 17},  {70, 29},
                                                          {80, 45}, {88, 60}, {110, 200}};
    const auto& marks = manner == Manner::Careless ? careless : sensible;
    const auto* right = std::ranges::find_if(marks, [&](const auto& mark) { return mark.first >= stage; });
    const auto* left = right - 1;
    return std::lerp(left->second, right->second, double(stage - left->first) / (right->first - left->first));
}

// Returns how strong the stage's monsters would have to be, as a multiple of their strength, for the player
// to win only half of his fights.
double bearableStrength(const Player& player, int stage, int seed) {
    double low = 0.2, high = 8;
    for (int step = 0; step < 7; ++step) {
        const double middle = std::sqrt(low * high);
        (winsOn(player, BATTLE_TYPE::Normal, stage, seed, 5, middle) > 50 ? low : high) = middle;
    }
    return std::sqrt(low * high);
}

} // namespace

int Lives_Compare(int first, int last, std::span<const Manner> manners) {
    fmt::print("{:9} {:>13}{:>13}{:>13}", "", "finished on", "longest halt", "no progress");
    for (const int day : {2, 5, 10, 20, 30, 40, 50, 60})
        fmt::print("{:>13}", fmt::format("stage, day {}", day));
    fmt::print("\n");
    for (const Manner manner : manners) {
        const auto lives = runOnAllCores(static_cast<std::size_t>(last - first + 1), [&](std::size_t i) {
            return simulateLife(first + static_cast<int>(i), manner);
        });
        fmt::print("{:9} {}  {}  {}", mannerNames[static_cast<int>(manner)],
                   medianAndRange(lives, [](const Life& life) { return life.finishedOn; }),
                   medianAndRange(lives, [](const Life& life) { return life.longestHalt; }),
                   medianAndRange(lives, [](const Life& life) { return life.daysWithoutProgress; }));
        for (const int day : {2, 5, 10, 20, 30, 40, 50, 60})
            fmt::print("  {}", medianAndRange(lives, [&](const Life& life) { return life.stages[day - 1]; }));
        fmt::print("\n");
        fmt::print("    average days before each stage:");
        for (int stage = 1; stage <= 110; ++stage) {
            int stageDays = 0;
            for (const Life& life : lives)
                if (const auto it = life.daysAfterStage.find(stage - 1); it != life.daysAfterStage.end())
                    stageDays += it->second;
            if (const double mean = double(stageDays) / static_cast<double>(lives.size()); mean >= 0.5)
                fmt::print(" {}: {:.1f}", stage, mean);
        }
        fmt::print("\n");
        if (manner == Manner::Payer) continue;
        for (std::size_t i = 0; i < std::size(openings); ++i) {
            double sum = 0;
            for (const Life& life : lives) sum += life.openingWins[i];
            fmt::print("{} {}: {:.0f} %", i ? "," : "    won when it opens:", openings[i].name,
                       sum / static_cast<double>(lives.size()));
        }
        fmt::print("\n");
        if (manner == Manner::Sensible) printGauntletAndShops(lives);
        for (std::size_t i = 0; i < std::size(arenaLevels); ++i) {
            int reached = 0, power = 0, equal = 0, weaker = 0;
            for (const Life& life : lives)
                reached += life.power[i] > 0, power += life.power[i], equal += life.equal[i],
                    weaker += life.weaker[i];
            const int all = std::max(1, reached);
            fmt::print("    arena at level {}, fight power {}: wins {} % against equal opponents, {} % with "
                       "15 % more power than theirs\n",
                       arenaLevels[i], power / all, 100 * equal / all / arenaFights,
                       100 * weaker / all / arenaFights);
        }
    }
    return 0;
}

int Lives_Weigh(int first, int last) {
    std::map<Manner, std::vector<std::map<int, double>>> all;
    for (const Manner manner : {Manner::Sensible, Manner::Careless})
        all[manner] = runOnAllCores(static_cast<std::size_t>(last - first + 1), [&](std::size_t i) {
            std::map<int, double> factors;
            const int seed = first + static_cast<int>(i);
            Player player(seed, manner);
            for (int day = 1, stage = firstLateStage; day <= days; ++day) {
                player.live();
                for (; stage <= lastStage && plannedDay(stage, manner) < day + 0.5; ++stage)
                    factors[stage] = bearableStrength(player, stage, seed);
            }
            return factors;
        });
    for (int stage = firstLateStage; stage <= lastStage; ++stage) {
        fmt::print("{}", stage);
        for (const auto& [manner, lives] : all) {
            std::vector<double> each;
            for (const auto& factors : lives)
                if (factors.contains(stage)) each.push_back(factors.at(stage));
            std::ranges::sort(each);
            if (!each.empty())
                fmt::print(" {:.2f} ({:.2f}-{:.2f})", each[each.size() / 2], each.front(), each.back());
        }
        fmt::print("\n");
    }
    return 0;
}
