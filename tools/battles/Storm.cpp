// The command `battles random`: fights battles between random line-ups, to test the battle code.
#include "Storm.h"
#include "Cores.h"
#include "Fight.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include <fmt/format.h>
#include <stdexcept>

namespace {
// Wraps one generator, so that everything drawn from it follows from the seed and the order of the
// calls. An added, removed or moved roll changes the values after it, and a seed noted earlier
// then stands for another battle.
class Dice {
  public:
    explicit Dice(int seed) { random.srand(seed); }
    // Callers rely on both bounds being included: pick() passes the last index as `b`, and
    // chance(30) holds for the rolls 1 to 30 of 100.
    int roll(int a, int b) { return static_cast<int>(random.rand(a, b)); }
    bool chance(int percent) { return roll(1, 100) <= percent; }
    template <class T>
    const T& pick(const std::vector<T>& list) {
        // The list must have at least one element, since an empty one would ask for a roll from 0
        // to -1. The result refers into the list and is valid only as long as the list is.
        return list[roll(0, static_cast<int>(list.size()) - 1)];
    }

  private:
    LgcRandom random;
};

std::vector<int> ids(GlobalCfgId table) {
    std::vector<int> all;
    for (const CfgRow& row : GetCfg(table)->rows()) all.push_back(row.getInt("Id"));
    return all;
}

// Fills some of the nine slots from `firstSlot` on: 1 to 9 for the own side, 10 to 18 for an
// opposing line-up.
CardMap heroes(Dice& dice, int firstSlot) {
    static const std::vector<int> all = ids(cfg_hero);
    static const int levels = GetCfg(cfg_herobaseprop)->count();
    // Rolled once for the side, not for each slot, so that both sparse and full line-ups occur.
    const int fillPercent = dice.roll(10, 100);
    CardMap side;
    for (int slot = firstSlot; slot < firstSlot + 9; ++slot) {
        // The fifth slot (5 or 14) is always filled, so that no side is empty.
        if (slot != firstSlot + 4 && !dice.chance(fillPercent)) continue;
        // Each roll has its own variable because these are evaluated in order. As arguments of one
        // call, their order would be up to the compiler, and a seed could give different heroes in
        // different builds.
        const int hero = dice.pick(all), level = dice.roll(1, levels), star = dice.roll(1, 6);
        const int advance = dice.roll(0, 4), skillLevel = dice.roll(0, levels);
        side[slot] = BattleLineup_Hero(slot, hero, level, star, advance, skillLevel);
    }
    return side;
}

// Must return an equal layout whenever it gets the same seed and tables, because fightThrice()
// builds the layout again for each of its fights.
Layout randomLayout(int seed) {
    static const std::vector<int> skills = ids(cfg_skill), monsters = ids(cfg_monster);
    Dice dice(seed);
    Layout layout;
    layout.seed = seed;
    // Half of the battles are of type Area, against one line-up of heroes. The others roll a type
    // from Normal to Show; types other than Area get one to three waves of monsters.
    layout.type =
        dice.chance(50) ? int{BATTLE_TYPE::Area} : dice.roll(BATTLE_TYPE::Normal, BATTLE_TYPE::Show);
    layout.own = heroes(dice, 1);
    if (layout.type == BATTLE_TYPE::Area)
        layout.waves = {heroes(dice, 10)};
    else
        for (int wave = dice.roll(1, 3); wave > 0; --wave) {
            std::vector<int> group(9);
            // An entry is 0 with a chance of one half, so about one group in 512 consists of zeros
            // only.
            for (int& monster : group) monster = dice.chance(50) ? dice.pick(monsters) : 0;
            layout.waves.push_back(BattleLineup_Monsters(group));
        }
    for (auto* side : {&layout.ownSkills, &layout.enemySkills})
        for (int& skill : *side) skill = dice.chance(90) ? dice.pick(skills) : 0;
    return layout;
}

// Fills skills, buffs and effects with random values, to test what the rules allow but no row of the tables uses.
void randomizeTables(Dice& dice) {
    initcfg("");
    // The lists are gathered on the first call and stay valid for later batches, because the loops
    // below don't change the Id of a row.
    static const std::vector<int> skills = ids(cfg_skill), buffs = ids(cfg_buff), effects = ids(cfg_effect);
    static const std::vector<int> targets = {101, 102, 103, 104, 105, 106, 107, 108, 109, 201, 202,
                                             203, 204, 205, 206, 207, 208, 209, 501, 502, 503, 504,
                                             505, 506, 507, 508, 509, 601, 702, 703, 704};
    static const std::vector<int> lengths = {-1, 20, 100, 500, 3000, 9000};
    // Returns 0 to `maxCount` ids. The list can be empty, and an id can occur in it more than
    // once.
    const auto randomIds = [&](const std::vector<int>& list, int maxCount) {
        std::vector<int> chosen(static_cast<std::size_t>(dice.roll(0, maxCount)));
        for (int& id : chosen) id = dice.pick(list);
        return chosen;
    };
    // Changes the loaded table rows with const_cast, because all other code has only read access to them.
    for (const int id : skills) {
        auto& row = const_cast<SkillRow&>(*findRow<SkillRow>(id));
        row.Target = dice.pick(targets);
        row.Type = dice.roll(SKILL_TYPE::Physical, SKILL_TYPE::Passive);
        row.CountAttack = dice.roll(1, 4);
        row.Buff = randomIds(buffs, 3);
        row.BuffProb = dice.roll(0, 20000);
        row.FlyTime = dice.pick(lengths);
        row.AccumulateTime = dice.roll(0, 1500);
    }
    for (const CfgRow& crack : GetCfg(cfg_herocrack)->rows()) {
        auto& row = const_cast<HeroCrackRow&>(*findRow<HeroCrackRow>(crack.getInt("Id")));
        row.FirstSkillId = randomIds(skills, 2);
        row.CycleSkill = randomIds(skills, 5);
    }
    for (const int id : buffs) {
        auto& row = const_cast<BuffRow&>(*findRow<BuffRow>(id));
        row.Type = dice.chance(70) ? 0 : dice.roll(BuffType_BuffStatusType, BuffType_BuffStatusMFMY);
        row.EffectList = randomIds(effects, 3);
        row.Bouts = dice.pick(lengths);
        row.EndType = dice.roll(0, 16);
        row.Overlapped = dice.roll(0, 1);
        row.Helpful = dice.roll(0, 1);
    }
    for (const int id : effects) {
        auto& row = const_cast<EffectRow&>(*findRow<EffectRow>(id));
        row.Type = dice.roll(1, EffectType_FH);
        row.Param1 = dice.roll(0, 1);
        // Depends on the Type rolled above, so Type has to come first: EffectType_SHXS gets 1 or
        // 2, other types 1 to 10.
        row.Param2 = dice.roll(1, row.Type == EffectType_SHXS ? 2 : 10);
        row.Param3 = dice.roll(-3000, 3000);
        row.Param5 = dice.roll(-100, 100);
    }
}

// `problem` is empty if the battle passed. Otherwise `outcome` has only its default values.
struct CheckedBattle {
    Outcome outcome;
    std::string problem;
};

// Turns an exception into text, so that Storm_Run() can print it together with the seed of the
// battle.
CheckedBattle fightThrice(int seed) {
    try {
        // Each fight gets a newly built layout. A CardMap holds pointers, so fights with copies of
        // one layout would share their heroes, including any changes from an earlier fight.
        const Outcome outcome = fight(randomLayout(seed));
        const Outcome onClient = fight(randomLayout(seed), Run::Client);
        if (outcome.digest != onClient.digest || outcome.draws != onClient.draws)
            throw std::runtime_error("the battle has another result on the client than on the server");
        // The outcome of this run isn't compared with the others; the battle fails here only if an
        // exception is thrown.
        fight(randomLayout(seed), Run::Tapped);
        return {outcome, ""};
    } catch (const std::exception& problem) {
        return {{}, problem.what()};
    }
}
} // namespace

int Storm_Run(const StormOptions& options) {
    long long ticks = 0;
    int longest = 0;
    // With options.wild, the tables get new random values after this many battles.
    constexpr int batchSize = 100;
    for (int done = 0; done < options.battles; done += batchSize) {
        // With seed 1 and 250 battles, the batches start at the seeds 1, 101 and 201, and the last
        // one has 50 battles.
        const int first = options.seed + done;
        if (options.wild) {
            // The tables follow from the first seed of the batch. To repeat the wild battle 150 of
            // a run from seed 1, start at seed 101, not at 150. They change only here, between two
            // batches, while no other core reads them.
            Dice dice(first);
            randomizeTables(dice);
        }
        const auto count = static_cast<std::size_t>(std::min(batchSize, options.battles - done));
        const auto all =
            runOnAllCores(count, [&](std::size_t i) { return fightThrice(first + static_cast<int>(i)); });
        // Counts the seed along with the results, which relies on runOnAllCores() returning them
        // in the order of their index.
        for (int seed = first; const auto& [outcome, problem] : all) {
            // Stops at the lowest failing seed of the batch, although the whole batch has been
            // fought by then.
            if (!problem.empty()) {
                fmt::print(stderr, "battle {}: {}\n", seed, problem);
                return 1;
            }
            ticks += outcome.ticks;
            longest = std::max(longest, outcome.ticks);
            if (options.digest)
                fmt::print("{} ret {} rate {} ticks {} draws {} digest {:016x}\n", seed,
                           outcome.result.ret.value_or(-1), outcome.result.rate.value_or(-1), outcome.ticks,
                           outcome.draws, outcome.digest);
            ++seed;
        }
    }
    // Goes to stderr, so that stdout holds nothing but the digest lines and can be compared
    // directly between builds.
    fmt::print(stderr, "{} battles, {} combat steps, the longest {}\n", options.battles, ticks, longest);
    return 0;
}
