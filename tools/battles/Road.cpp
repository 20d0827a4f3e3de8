// The command `battles stages`: fights each stage with a line-up that players are expected to have when they
// reach it: the leader and five other heroes, chosen at random from those whom they can own by then. Levels,
// stars, advance levels and gear of the heroes follow tools/battletables/curves.py.
#include "Road.h"
#include "Cores.h"
#include "Fight.h"
#include "game/Goods.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <cmath>
#include <fmt/format.h>

namespace {
// Returns how many of the levels in `marks` the hero has reached.
int countReached(std::initializer_list<int> marks, int level) {
    return static_cast<int>(std::ranges::count_if(marks, [level](int mark) { return level >= mark; }));
}

// Returns the value at position `at`, interpolated linearly between the points {position, value}.
double interpolate(std::initializer_list<std::pair<int, double>> marks, int at) {
    const auto* right = std::ranges::find_if(marks, [at](const auto& mark) { return at <= mark.first; });
    if (right == marks.begin()) return right->second;
    const auto* left = right - 1;
    if (right == marks.end()) return left->second;
    return std::lerp(left->second, right->second, double(at - left->first) / (right->first - left->first));
}

int levelOf(const BarrierRow& stage) { return findRow<MonsterRow>(stage.MonsterInfo.front())->Level; }

// Returns the heroes whom a player of this level can own without summons: hero 8, whom every player has from
// the start, and those whose soul crystals can be won on earlier stages.
std::vector<int> friendsAt(int level) {
    std::vector<int> friends = {8};
    for (const CfgRow& row : GetCfg(cfg_barrier)->rows()) {
        const BarrierRow& stage = *findStage(row.getInt("Id"));
        if (levelOf(stage) >= level) break;
        for (const int drop : stage.DropShow) {
            const int hero = heroOfSoul(drop);
            const bool isFriend = isSoulStone(drop) && hero != 1; // 1 is the leading hero
            if (isFriend && !std::ranges::count(friends, hero)) friends.push_back(hero);
        }
    }
    return friends;
}

// Returns the leading hero and up to five others. `seed` chooses them from `heroes` and two random heroes.
CardMap team(std::vector<int> heroes, int level, int seed) {
    LgcRandom random;
    random.srand(seed);
    for (int summoned = 0; level > 1 && summoned < 2; ++summoned)
        if (const auto hero = static_cast<int>(random.rand(2, 34)); !std::ranges::count(heroes, hero))
            heroes.push_back(hero);
    while (heroes.size() > 5)
        heroes.erase(heroes.begin() + random.rand(0, static_cast<int>(heroes.size()) - 1));
    heroes.push_back(1);
    const double stars = interpolate({{1, 1}, {8, 1.2}, {15, 2}, {30, 3}, {45, 4}, {60, 5}}, level);
    const double gear = interpolate({{1, 0}, {10, 0.2}, {20, 0.35}, {60, 0.45}}, level);
    CardMap side;
    for (const int hero : heroes) {
        const int slot = Road_PlaceFor(hero, side);
        // With an average of 2.5 stars, half of the heroes have 2 and the others 3.
        const int star = static_cast<int>(stars + side.size() / 6.0);
        const auto card =
            BattleLineup_Hero(slot, hero, level, star, countReached({14, 24, 40, 50}, level), level);
        for (int stat = 0; stat < 5; ++stat)
            card->setInt(Card_MaxHP_Plus_P + stat, static_cast<int>(gear * 10000));
        card->endCalc();
        card->resetMaxHp();
        side[slot] = card;
    }
    return side;
}

std::string fightStage(const BarrierRow& stage) {
    constexpr int tries = 100;
    const int level = std::min(levelOf(stage), 60);
    const std::vector<int> friends = friendsAt(level);
    int won = 0, stars = 0, fallen = 0, steps = 0;
    for (int seed = 1; seed <= tries; ++seed) {
        Layout layout;
        layout.type = BATTLE_TYPE::Normal;
        layout.seed = seed;
        layout.own = team(friends, level, seed);
        layout.ownSkills = {2901, 2902, 0};
        for (const auto* group : {&stage.MonsterGroup1, &stage.MonsterGroup2, &stage.MonsterGroup3})
            if (static_cast<int>(layout.waves.size()) < stage.GroupNum)
                layout.waves.push_back(BattleLineup_Monsters(*group));
        const Outcome outcome = fight(layout);
        const bool win = outcome.result.ret == 0;
        won += win;
        stars += win ? *outcome.result.rate : 0;
        fallen += outcome.fallen;
        steps += outcome.ticks;
    }
    return fmt::format("{:5} {:5} {:4}% {:6.1f} {:7.1f} {:6}\n", stage.Id, level, won * 100 / tries,
                       won ? double(stars) / won : 0.0, double(fallen) / tries, steps / tries);
}
} // namespace

int Road_PlaceFor(int hero, const CardMap& side) {
    if (hero == 1) return 5;
    static const std::vector<int> orders[] = {
        {2, 3, 1, 6, 4, 8, 9, 7}, {6, 4, 8, 9, 7, 2, 3, 1}, {8, 9, 7, 6, 4, 2, 3, 1}};
    const auto& order = orders[std::clamp(findRow<HeroRow>(hero)->StandID / 1000, 1, 3) - 1];
    return *std::ranges::find_if(order, [&](int place) { return !side.contains(place); });
}

int Road_Run(int first, int last) {
    fmt::print("stage level   won  stars  fallen  steps\n");
    std::vector<const BarrierRow*> stages;
    for (int id = first; id <= last; ++id)
        if (const BarrierRow* stage = findStage(id)) stages.push_back(stage);
    for (const std::string& line :
         runOnAllCores(stages.size(), [&](std::size_t i) { return fightStage(*stages[i]); }))
        fmt::print("{}", line);
    return 0;
}
