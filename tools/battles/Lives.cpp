// What the first weeks of many players come to. The road, the arena and all that opens at a level are tuned to it.
#include "Lives.h"
#include "Cores.h"
#include "Fight.h"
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
constexpr int days = 60, firstLater = 37, lastStage = 110;

// --- Against stages

// In percent of so many fights, against monsters so many times as strong as the stage's.
int winsOn(const Player& player, int battleType, int stage, int seed, int fights, double times = 1) {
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
                monster->setInt(Card_MaxHP, static_cast<int>(monster->getInt(Card_MaxHP) * times));
                for (const int attack : {Card_Attack, Card_SuperAttack})
                    monster->setInt(attack, static_cast<int>(monster->getInt(attack) * std::sqrt(times)));
                monster->resetMaxHp();
            }
        won += fight(layout).result.ret == 0;
    }
    return 100 * won / fights;
}

// What opens at a level, and how often it is won on that day.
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

// --- Against others

constexpr int arenaLevels[] = {10, 20, 30, 40, 50}, arenaFights = 20;
using ArenaWins = std::array<int, std::size(arenaLevels)>; // of so many fights on the first day at each level

// Fighters around that power, who are made exactly as strong. Above the first ones there is nobody: there they know their
// skills as far as the player's level allows, too.
CardMap opponentOf(int power, int which, int level) {
    constexpr int first = 7, last = 999;
    const int equal = Arena_FighterOf(power);
    CardMap side = BattleLineup_Dummy(std::clamp(equal + which - arenaFights / 2, first, last), 10);
    if (equal < first)
        for (const auto& [slot, card] : side)
            for (int skill = Card_Skill1; skill <= Card_Skill6; ++skill) card->setInt(skill, level);
    Fighters_BringTo(side, power);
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
    std::map<int, int> stoodAfter;                      // evenings, by the last stage he had won
    std::array<int, std::size(openings)> openingWins{}; // in percent
    ArenaWins power{}, equal{}, weaker{}; // the opponents have his fight power, or he has 15 % more
    int end = days + 1;                   // the day on which he won the last stage
    int stood = 0;                        // the most days before one stage
    std::map<int, int> gauntlet;          // days, by the stages won
    std::map<int, std::array<int, ShopType_Xian + 1>> bought; // by day, in each shop
    int silent = 0;                                           // days without news
};

Life liveOf(int seed, Manner manner) {
    Player player(seed, manner);
    Life life;
    Progress before;
    int level = 0;
    const auto measure = [&] { // when he has reached another of those levels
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
    for (int day = 0, standing = 0; day < days; ++day) {
        player.live(measure);
        const Progress now = player.progress();
        life.stages[day] = now.stage;
        ++life.stoodAfter[now.stage];
        life.silent += now == before;
        const Account& account = player.its();
        if (const Gauntlet* gauntlet = &account.of<Gauntlet>(); gauntlet->stage > 0)
            ++life.gauntlet[gauntlet->stage - 1];
        for (const int on : shoppingDays)
            for (int kind = 1; on == day + 1 && kind <= ShopType_Xian; ++kind)
                life.bought[on][kind] = static_cast<int>(std::ranges::count(
                    account.of<Shops>().shelves[kind].goods, true, &ShopShelf::Goods::sold));
        standing = now.stage == before.stage && now.stage < 110 ? standing + 1 : 0;
        life.stood = std::max(life.stood, standing);
        if (now.stage == 110) life.end = std::min(life.end, day + 1);
        before = now;
    }
    return life;
}

template <class Value>
std::string spread(const std::vector<Life>& lives,
                   const Value& value) { // the middle one, the least and the most
    std::vector<int> all;
    for (const Life& life : lives) all.push_back(value(life));
    std::ranges::sort(all);
    return fmt::format("{:>4} ({:2}-{:3})", all[all.size() / 2], all.front(), all.back());
}

void printOthers(const std::vector<Life>& lives) {
    fmt::print("    days with so many stages of the gauntlet:");
    for (int won = 0; won <= Gauntlet::stages; ++won) {
        int sum = 0;
        for (const Life& life : lives)
            if (const auto found = life.gauntlet.find(won); found != life.gauntlet.end())
                sum += found->second;
        fmt::print(" {}", sum / static_cast<int>(lives.size()));
    }
    fmt::print("\n    bought in the common, mystery, secret, arena's, gauntlet's shop:");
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

// --- How much the stages may ask for

// The day on which a player is meant to win a stage of the later chapters.
double dayOf(int stage, Manner manner) {
    static constexpr std::pair<int, double> sensible[] = {{36, 2},  {50, 4},   {65, 7},  {78, 11},
                                                          {88, 21}, {100, 40}, {110, 55}},
                                            careless[] = {{36, 3},  {50, 9},  {60, 17},  {70, 29},
                                                          {80, 45}, {88, 60}, {110, 200}};
    const auto& marks = manner == Manner::Careless ? careless : sensible;
    const auto* right = std::ranges::find_if(marks, [&](const auto& mark) { return mark.first >= stage; });
    const auto* left = right - 1;
    return std::lerp(left->second, right->second, double(stage - left->first) / (right->first - left->first));
}

// How many times as strong the monsters may be that this team beats in half of its fights.
double bearable(const Player& player, int stage, int seed) {
    double low = 0.2, high = 8;
    for (int step = 0; step < 7; ++step) {
        const double middle = std::sqrt(low * high);
        (winsOn(player, BATTLE_TYPE::Normal, stage, seed, 5, middle) > 50 ? low : high) = middle;
    }
    return std::sqrt(low * high);
}

} // namespace

int Lives_Compare(int first, int last, std::span<const Manner> manners) {
    fmt::print("{:9} {:>13}{:>13}{:>13}", "", "last stage on", "days at one", "without news");
    for (const int day : {2, 5, 10, 20, 30, 40, 50, 60})
        fmt::print("{:>13}", fmt::format("stage, day {}", day));
    fmt::print("\n");
    for (const Manner manner : manners) {
        const auto lives = onAllCores(static_cast<std::size_t>(last - first + 1), [&](std::size_t i) {
            return liveOf(first + static_cast<int>(i), manner);
        });
        fmt::print("{:9} {}  {}  {}", mannerNames[static_cast<int>(manner)],
                   spread(lives, [](const Life& life) { return life.end; }),
                   spread(lives, [](const Life& life) { return life.stood; }),
                   spread(lives, [](const Life& life) { return life.silent; }));
        for (const int day : {2, 5, 10, 20, 30, 40, 50, 60})
            fmt::print("  {}", spread(lives, [&](const Life& life) { return life.stages[day - 1]; }));
        fmt::print("\n");
        fmt::print("    evenings before a stage:");
        for (int stage = 1; stage <= 110; ++stage) {
            int evenings = 0;
            for (const Life& life : lives)
                if (const auto it = life.stoodAfter.find(stage - 1); it != life.stoodAfter.end())
                    evenings += it->second;
            if (const double mean = double(evenings) / static_cast<double>(lives.size()); mean >= 0.5)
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
        if (manner == Manner::Sensible) printOthers(lives);
        for (std::size_t i = 0; i < std::size(arenaLevels); ++i) {
            int reached = 0, power = 0, equal = 0, weaker = 0;
            for (const Life& life : lives)
                reached += life.power[i] > 0, power += life.power[i], equal += life.equal[i],
                    weaker += life.weaker[i];
            const int all = std::max(1, reached);
            fmt::print("    arena at level {}: with {} fight power he wins {} %, with 15 % more than the "
                       "others {} %\n",
                       arenaLevels[i], power / all, 100 * equal / all / arenaFights,
                       100 * weaker / all / arenaFights);
        }
    }
    return 0;
}

int Lives_Weigh(int first, int last) {
    std::map<Manner, std::vector<std::map<int, double>>> all;
    for (const Manner manner : {Manner::Sensible, Manner::Careless})
        all[manner] = onAllCores(static_cast<std::size_t>(last - first + 1), [&](std::size_t i) {
            std::map<int, double> borne;
            const int seed = first + static_cast<int>(i);
            Player player(seed, manner);
            for (int day = 1, stage = firstLater; day <= days; ++day) {
                player.live();
                for (; stage <= lastStage && dayOf(stage, manner) < day + 0.5; ++stage)
                    borne[stage] = bearable(player, stage, seed);
            }
            return borne;
        });
    for (int stage = firstLater; stage <= lastStage; ++stage) {
        fmt::print("{}", stage);
        for (const auto& [manner, lives] : all) {
            std::vector<double> each;
            for (const auto& borne : lives)
                if (borne.contains(stage)) each.push_back(borne.at(stage));
            std::ranges::sort(each);
            if (!each.empty())
                fmt::print(" {:.2f} ({:.2f}-{:.2f})", each[each.size() / 2], each.front(), each.back());
        }
        fmt::print("\n");
    }
    return 0;
}
