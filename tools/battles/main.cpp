// Simulates battles and players, to test the battle code and to balance the tables. Without arguments, the
// program prints a description of its commands.
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "core/Text.h"
#include "Days.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleVideo.h"
#include "game/Scp/Scp.h"
#include "Lives.h"
#include "Road.h"
#include "Storm.h"
#include "Team.h"
#include <algorithm>
#include <cstdio>
#include <fmt/format.h>

// The first argument selects the command, whose result becomes the exit code. Arguments that match
// no command lead to the usage text at the end.
int main(int count, char** words) {
    Log.toConsole = false;
    // Has to be set before initcfg(), which loads the tables that the commands use. The folder is
    // fixed when the program is compiled.
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources/Script/Scp"};
    initcfg("");
    const std::vector<std::string> all(words + 1, words + count);
    // Returns the argument at this place as a number, or `fallback` if it is absent or isn't a
    // number. This lets `days careless` work: "careless" stands where the days would be, so they
    // stay 60.
    const auto number = [&](std::size_t place, int fallback) {
        const auto it = place < all.size() ? parseInt(all[place]) : std::nullopt;
        return it ? static_cast<int>(*it) : fallback;
    };
    // The first number is also the fallback for the last: `stages 7` fights only stage 7, and
    // `stages` alone fights 1 to 110.
    if (!all.empty() && all[0] == "stages") return Road_Run(number(1, 1), number(2, number(1, 110)));
    if (!all.empty() && all[0] == "team") return Team_Run({all.begin() + 1, all.end()});
    std::vector<Manner> manners; // those named on the command line
    // The index in mannerNames is converted to a Manner, so both must have the same order. That
    // order, not the one on the command line, also decides which manner is manners[0] for `days`.
    for (std::size_t i = 0; i < std::size(mannerNames); ++i)
        if (std::ranges::count(all, mannerNames[i]) > 0) manners.push_back(Manner(i));
    if (!all.empty() && all[0] == "days")
        return Days_Run(number(1, 60), number(2, 1), manners.empty() ? Manner::Sensible : manners[0]);
    if (!all.empty() && all[0] == "weigh") return Lives_Weigh(number(1, 1), number(2, 20));
    if (!all.empty() && all[0] == "lives") {
        // Without a named manner, the summary compares these three.
        if (manners.empty()) manners = {Manner::Careless, Manner::Sensible, Manner::Payer};
        return Lives_Compare(number(1, 1), number(2, 40), manners);
    }
    // Opponent A gets the slots from 1 and opponent B those from 10. The seed is 1 unless a third
    // number is given, so the same arguments describe the same battle.
    if (!all.empty() && all[0] == "record") {
        BattleVideo video;
        video.Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 0, 0,
                   BattleLineup_Dummy(number(1, 1), 1), BattleLineup_Dummy(number(2, 2), 10), {2901, 2902, 0},
                   {2903, 2904, 0});
        video.SetRandomSeed(number(3, 1));
        fmt::print("{}\n", writeJson(video.ToJson(), 1));
        return 0;
    }
    if (!all.empty() && all[0] == "random") {
        StormOptions options;
        for (std::size_t i = 1; i < all.size(); ++i) {
            // The number after an option is read here but not skipped. The next pass finds that it
            // matches no option and goes on. In `--battles --wild`, the count keeps its default
            // and --wild still takes effect.
            if (all[i] == "--battles") options.battles = number(i + 1, options.battles);
            if (all[i] == "--seed") options.seed = number(i + 1, options.seed);
            if (all[i] == "--digest") options.digest = true;
            if (all[i] == "--wild") options.wild = true;
        }
        return Storm_Run(options);
    }
    // Written to stderr and followed by exit code 2, so that a script doesn't take the text for
    // the output of a command.
    std::fputs(
        "usage:\n"
        "battles random [--battles N] [--seed N] [--digest] [--wild]\n"
        "    Fights random battles, each in three ways, and compares the results.\n"
        "    --digest: prints a line for each battle; --wild: with random skills, buffs and effects.\n"
        "battles record A B [SEED]\n"
        "    Prints the record of a battle between the arena opponents A and B, for nimbus-battle.\n"
        "battles stages [FIRST [LAST]]\n"
        "    Fights stages with the line-up that players are expected to have (1 to 110; elite: from 1001).\n"
        "battles team ACCOUNT STAGE...\n"
        "    Fights stages with an account of the local server. a550: against the arena opponent 550.\n"
        "battles days [DAYS [SEED]] [careless|payer]\n"
        "    Simulates the first days (default: 60) of a new player, and prints a line for each.\n"
        "battles lives [FIRST [LAST]] [careless|sensible|payer]\n"
        "    Simulates sixty days of the players with these seeds, and prints a summary.\n"
        "battles weigh [FIRST [LAST]]\n"
        "    Prints how strong the monsters of each stage would have to be, as a multiple of their "
        "strength,\n"
        "    for players with these seeds to win half of their fights: first careless ones, then sensible "
        "ones.\n",
        stderr);
    return 2;
}
