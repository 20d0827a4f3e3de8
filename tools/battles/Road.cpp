// The campaign, fought stage by stage with the line-up that a player is expected to have there: the leader, the
// friend whom everybody starts with, and the heroes won on the way; levels, stars, advance stages and gear as
// tools/battletables/curves.py plans them.
#include "Road.h"
#include "Fight.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <cmath>
#include <fmt/format.h>

namespace {
// How many of the marks a level has reached.
int reached(std::initializer_list<int> marks, int level) {
    return static_cast<int>(std::ranges::count_if(marks, [level](int mark) { return level >= mark; }));
}

// What gear adds to every stat, in 1/10000.
int gear(int level) {
    const double share = level <= 10   ? 0.2 * (level - 1) / 9
                         : level <= 20 ? 0.2 + 0.015 * (level - 10)
                                       : 0.35 + 0.0025 * (level - 20);
    return static_cast<int>(std::lround(share * 10000));
}

// The leader stands on 5, everybody else in the own row or behind it.
int placeFor(int hero, const CardMap& side) {
    if (hero == 1) return 5;
    static const std::vector<int> orders[] = {
        {2, 3, 1, 6, 4, 8, 9, 7}, {6, 4, 8, 9, 7, 2, 3, 1}, {8, 9, 7, 6, 4, 2, 3, 1}};
    const auto& order = orders[std::clamp(findRow<HeroRow>(hero)->StandID / 1000, 1, 3) - 1];
    return *std::ranges::find_if(order, [&](int place) { return !side.contains(place); });
}

// The leader and five of the heroes, others in each battle.
CardMap team(std::vector<int> heroes, int level, int seed) {
    LgcRandom random;
    random.srand(seed);
    while (heroes.size() > 5)
        heroes.erase(heroes.begin() + random.rand(0, static_cast<int>(heroes.size()) - 1));
    heroes.push_back(1);
    CardMap side;
    for (const int hero : heroes) {
        const int slot = placeFor(hero, side);
        const auto card = BattleLineup_Hero(slot, hero, level, 1 + reached({15, 30, 45, 60}, level),
                                            reached({14, 24, 40, 50}, level), level);
        for (int stat = 0; stat < 5; ++stat) card->setInt(Card_MaxHP_Plus_P + stat, gear(level));
        card->endCalc();
        card->resetMaxHp();
        side[slot] = card;
    }
    return side;
}

void fightStage(const BarrierRow& stage, const std::vector<int>& heroes) {
    constexpr int tries = 100;
    const int level = findRow<MonsterRow>(stage.MonsterInfo.front())->Level;
    int won = 0, stars = 0, fallen = 0, steps = 0;
    for (int seed = 1; seed <= tries; ++seed) {
        Layout layout;
        layout.type = BATTLE_TYPE::Normal;
        layout.seed = seed;
        layout.own = team(heroes, std::min(level, 60), seed);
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
    fmt::print("{:5} {:5} {:6} {:4}% {:6.1f} {:7.1f} {:6}\n", stage.Id, level,
               std::min<std::size_t>(heroes.size() + 1, 6), won * 100 / tries,
               won ? double(stars) / won : 0.0, double(fallen) / tries, steps / tries);
}
} // namespace

int Road_Run(int first, int last) {
    fmt::print("stage level heroes   won  stars  fallen  steps\n");
    std::vector<int> heroes = {8};
    for (const CfgRow& row : GetCfg(cfg_barrier)->rows()) {
        const BarrierRow& stage = *findStage(row.getInt("Id"));
        if (stage.Id >= first && stage.Id <= last) fightStage(stage, heroes);
        for (const int drop : stage.DropShow) // the soul of a hero
            if (drop > 1001 && drop < 1035 && !std::ranges::count(heroes, drop - 1000))
                heroes.push_back(drop - 1000);
    }
    return 0;
}
