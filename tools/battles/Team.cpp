// The command `battles team`: fights the given battles with an account of the local server, and shows how
// often it wins. Tests rely on some of these results, so check them after a change of tables.
#include "Team.h"
#include "core/Text.h"
#include "Cores.h"
#include "Fight.h"
#include "game/Scp/Scp.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include <fmt/format.h>

namespace {
// `stars` is the sum over the battles won; Team_Run() divides it by `won` for the average.
struct Score {
    int won = 0, stars = 0;
};

// Uses the seeds 1 to `tries`, so that a repeated call meets the same battles. The line-up for
// LEVEL fights in the arena too.
Score countWins(const Account& account, const std::string& against, Run run, int tries) {
    const AccountLineup& lineup = account.of<Lineups>()[LineupType::LEVEL];
    // Also serves as the number of characters to skip: "a550" gives 550 from position 1, and "12"
    // gives 12 from position 0. Text that isn't a number gives the id 0.
    const bool arena = against[0] == 'a';
    const int id = static_cast<int>(parseInt(against.substr(arena)).value_or(0));
    Score score;
    for (int seed = 1; seed <= tries; ++seed) {
        Layout layout;
        layout.type = arena ? BATTLE_TYPE::Area : BATTLE_TYPE::Normal;
        layout.seed = seed;
        layout.ownSkills = lineup.skills;
        layout.own = Fighters_Of(account, LineupType::LEVEL);
        if (arena) {
            layout.waves = {BattleLineup_Dummy(id, 10)};
        } else if (const BarrierRow* stage = findStage(id)) {
            // Takes the groups in order up to GroupNum: with 2, the third group is left out.
            for (const auto* group : {&stage->MonsterGroup1, &stage->MonsterGroup2, &stage->MonsterGroup3})
                if (static_cast<int>(layout.waves.size()) < stage->GroupNum)
                    layout.waves.push_back(BattleLineup_Monsters(*group));
        }
        // An unknown stage or opponent leaves nothing to fight, so its line in the table shows
        // zeros.
        if (layout.waves.empty() || layout.waves[0].empty()) return score;
        const BattleResult result = fight(layout, run).result;
        score.won += result.ret == 0;
        score.stars += result.ret == 0 ? result.rate.value_or(0) : 0;
    }
    return score;
}
} // namespace

// words[0] is the account, so fewer than two words name no opponent, and the exit code is 2.
int Team_Run(const std::vector<std::string>& words) {
    constexpr int tries = 60;
    if (words.size() < 2) return 2;
    const Account account = createAccount(words[0]);
    fmt::print("{} battles each{:>23}{:>7}{:>27}{:>7}\n", tries, "automatic: won", "stars", "no skills: won",
               "stars");
    const auto lines = runOnAllCores(words.size() - 1, [&](std::size_t i) {
        const std::string& against = words[i + 1];
        // Both runs meet the same seeds, so the two halves of a line differ only in how the battle
        // is played.
        const Score automatic = countWins(account, against, Run::Headless, tries),
                    idle = countWins(account, against, Run::Idle, tries);
        // The average counts only battles won. Without a win it is 0, which avoids a division by
        // zero.
        return fmt::format("{:>10}{:>28}{:>7.1f}{:>27}{:>7.1f}\n", against, automatic.won,
                           automatic.won ? double(automatic.stars) / automatic.won : 0, idle.won,
                           idle.won ? double(idle.stars) / idle.won : 0);
    });
    for (const std::string& line : lines) fmt::print("{}", line);
    return 0;
}
