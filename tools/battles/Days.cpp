// The command `battles days`: simulates the first weeks of a new player with the current tables, and prints a
// line for each day.
#include "Days.h"
#include "server/Barrier.h"
#include "server/Equip.h"
#include "server/Fighters.h"
#include <algorithm>
#include <fmt/format.h>
#include <utility>

namespace {
// Adds up the stars of all stage records, and the levels and power of the player's current
// fighters. Levels, advances and stars of the heroes are divided by the number of fighters; power
// stays a total.
void print(int day, const Player& player, bool hasProgress) {
    const Account& account = player.getAccount();
    const Progress reached = player.progress();
    int stars = 0, levels = 0, power = 0;
    for (const auto& [id, record] : account.of<Stages>().records) stars += record.stars;
    for (const int id : player.fighters()) {
        // Each fighter must be among the account's heroes, because the search result is used
        // directly.
        levels += std::ranges::find(account.heroes, id, &AccountHero::id)->level;
        power += Fighters_ForHero(account, id)->getPower();
    }
    // A double, so that the divisions below keep their fraction: levels 10 and 11 give 21 / 2 =
    // 10.5.
    const auto size = static_cast<double>(player.fighters().size());
    if (day == 1)
        fmt::print(" day level stage elite stars heroes  their level, stage, star   power pieces       "
                   "gold diamonds experience stamina\n");
    fmt::print("{:4} {:5} {:5} {:5} {:5} {:6} {:13.1f} {:6.1f} {:5.1f} {:7} {:6} {:10} {:8} {:10} {:7}{}\n",
               day, reached.level, reached.stage, reached.elite, stars, reached.heroes, levels / size,
               reached.advances / size, reached.stars / size, power, account.of<Equipment>().pieces.size(),
               account.count(GoodsId_Gold), account.count(GoodsId_Diamond), account.count(GoodsId_CardExp),
               account.count(GoodsId_Stamina), hasProgress ? "" : "  no progress");
}
} // namespace

int Days_Run(int days, int seed, Manner manner) {
    Player player(seed, manner);
    Progress before;
    for (int day = 1; day <= days; ++day) {
        player.live();
        const Progress current = player.progress();
        // std::exchange stores today's progress and returns yesterday's, so this compares the two
        // and prepares the next day. Day 1 is compared with a default Progress.
        print(day, player, std::exchange(before, current) != current);
    }
    return 0;
}
