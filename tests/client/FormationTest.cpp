// Tests which cell of the line-up each hero gets. The heroes exist only here, and their ids tell where they
// belong: hero 1102 stands in line 1, the front, and has priority 102.
#include "client/Lineup/Formation.h"
#include <gtest/gtest.h>
#include <map>
#include <random>
#include <sstream>

static HeroStand standOf(int guid) { return {guid / 1000, guid % 1000}; }

// Returns the heroes on the cells 2 3 (front), 5 6 (middle), 8 9 (back).
static std::string cellsOf(const Formation& formation) {
    std::string text;
    for (const int cell : {2, 3, 5, 6, 8, 9}) text += std::to_string(formation.at(cell)) + " ";
    return text;
}

TEST(FormationTest, HeroesArePlacedByRowAndPriority) {
    struct Case {
        const char *what, *moves, *cells; // "-1100" removes hero 1100
    };
    static constexpr Case cases[] = {
        {"the smaller priority stands first", "1100 1200", "1100 1200 1 0 0 0 "},
        {"also if it is added later", "1200 1100", "1100 1200 1 0 0 0 "},
        {"the front spills over", "1100 1200 1300 1400", "1100 1200 1 1300 0 1400 "},
        {"an equal one is not moved, a weaker one is", "1100 1200 1300 1400 2300",
         "1100 1200 1 1300 1400 2300 "},
        {"the order of coming counts", "2300 1100 1200 1300 1400", "1100 1200 1 2300 1400 1300 "},
        {"the next hero moves up", "1100 1200 -1100", "1200 0 1 0 0 0 "},
        {"the back fills from its own end", "3100 3200 3300", "0 0 1 3300 3100 3200 "},
        {"the middle's first go to the front", "2100 2200 2300 2400 2500", "2100 2200 1 2300 2500 2400 "},
        {"a hero can't be added twice", "1100 1100", "1100 0 1 0 0 0 "},
        {"the leading hero stays, and has no other cell", "1100 -1 1", "1100 0 1 0 0 0 "},
        {"the seventh is one too many", "1100 1200 2100 3100 3200 3300", "1100 1200 1 2100 3100 3200 "},
    };
    for (const Case& each : cases) {
        Formation formation(standOf);
        const LineupSlot saved[] = {{5, 1}};
        formation.load(saved);
        std::istringstream moves(each.moves);
        for (int guid; moves >> guid;)
            if (guid > 0)
                formation.add(guid);
            else
                formation.takeOff(-guid);
        EXPECT_EQ(cellsOf(formation), each.cells) << each.what;
    }
}

TEST(FormationTest, OnlyTheLeadingHeroKeepsItsSavedCell) {
    const LineupSlot saved[] = {{1, 3100}, {2, 3200}, {3, 0}, {4, 3200}, {5, 1}, {9, 1100}};
    Formation formation(standOf);
    formation.load(saved);
    EXPECT_EQ(cellsOf(formation), "1100 0 1 0 3100 3200 ");
    EXPECT_EQ(formation.count(), 4);
}

TEST(FormationTest, FiveHeroesFitWhenTheLeadingHeroIsMissing) {
    Formation formation(standOf);
    for (const int guid : {1200, 1300, 2200, 3200, 3300}) formation.add(guid);
    const std::string before = cellsOf(formation);
    EXPECT_EQ(formation.add(1100), Formation::Change::None)
        << "without the leading hero only five cells can be used";
    EXPECT_EQ(cellsOf(formation), before);
}

TEST(FormationTest, RandomTapsNeitherLoseNorDuplicateHeroes) {
    std::mt19937 random(7);
    std::vector<int> heroes;
    for (int i = 0; i < 33; ++i) heroes.push_back(1000 * (1 + i % 3) + 100 + 10 * (i / 5));
    // The last digit only makes the ids unique. A hero's priority is computed without it, so several heroes
    // have the same priority.
    for (std::size_t i = 0; i < heroes.size(); ++i) heroes[i] += static_cast<int>(i) % 5;
    Formation formation([](int guid) { return HeroStand{guid / 1000, guid % 1000 / 10}; });
    const LineupSlot saved[] = {{5, 1}};
    formation.load(saved);
    std::set<int> standing = {1};
    for (int tap = 0; tap < 100'000; ++tap) {
        const int guid = heroes[random() % heroes.size()];
        const bool stands = standing.contains(guid);
        const auto change = stands ? formation.takeOff(guid) : formation.add(guid);
        ASSERT_EQ(change, stands || standing.size() < 6 ? Formation::Change::Done : Formation::Change::Full);
        if (change == Formation::Change::Done)
            stands ? void(standing.erase(guid)) : void(standing.insert(guid));
        std::set<int> placed;
        for (int cell = 1; cell <= LineupCells; ++cell)
            if (formation.at(cell) != 0) placed.insert(formation.at(cell));
        ASSERT_EQ(placed, standing);
        ASSERT_EQ(formation.count(), static_cast<int>(standing.size()));
    }
}
