/*
 * Tests how a missing part is made out of its own materials, and whether a passed stage drops what
 * is still missing. The fixture loads a small table of recipes in place of the real one. The cases
 * then hand over a bag as a function that counts items, and a failure shows the name of its case.
 */
#include "game/Recipe.h"
#include "core/Files.h"
#include "game/Scp/Scp.h"
#include "TempPath.h"
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

// Replaces the table of recipes. A cloth is made of three threads, a coat of two cloths and a thread, a suit
// of a coat and a cloth, and a bow of ten splinters. An egg and a hen are made of each other.
struct RecipeTest : testing::Test {
    enum { Thread = 5001, Wax, Cloth = 5101, Coat = 5201, Suit };
    enum { Egg = 5301, Hen, Splinter = 11002, Bow = 10002 };
    RecipeTest() {
        const auto folder = std::filesystem::path(tempPath()) / "Script/Scp";
        std::filesystem::create_directories(folder);
        // Materials and Count belong together entry by entry: a coat, 5201, takes two of 5101 and
        // one of 5001. The stream is a temporary, so the file is closed at the end of this
        // statement, before initcfg() reads it.
        std::ofstream(folder / "cfg_complexitem.csv") << "Id,MaterialSpecies,Materials,Count,BarrierId\n"
                                                         "int,int,ints,ints,ints\n"
                                                         "5001,0,,,7|1003\n"
                                                         "5002,0,,,\n"
                                                         "5101,1,5001,3,\n"
                                                         "5201,2,5101|5001,2|1,\n"
                                                         "5202,2,5201|5101,1|1,\n"
                                                         "5301,1,5302,1,\n"
                                                         "5302,1,5301,1,\n"
                                                         "10002,1,11002,10,\n";
        // The temporary folder comes first, so its recipes replace the real ones, while the other
        // tables come from Resources.
        Files.searchPaths = {tempPath(), NIMBUS_SOURCE_DIR "/Resources"};
        initcfg();
    }
    ~RecipeTest() override {
        // Loads the real recipes again, so that later tests in the same process don't get the
        // small table.
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
        initcfg();
        Files.searchPaths.clear();
        std::filesystem::remove_all(tempPath());
    }
    using Bag = std::map<int, int>;
    // The function refers to the bag and doesn't copy it, so the bag must outlive it.
    static BagCount countOf(const Bag& bag) {
        return [&bag](int id) { return bag.contains(id) ? bag.at(id) : 0; };
    }
};

TEST_F(RecipeTest, MissingPartsAreMadeOfTheirOwnMaterials) {
    const struct {
        const char* what;
        int id, count;
        Bag bag;
        // What is taken out of the bag. No value means that the item can't be made.
        std::optional<Bag> taken;
    } cases[] = {
        {"just enough", Cloth, 1, {{Thread, 3}}, {{{Thread, 3}}}},
        {"one short", Cloth, 1, {{Thread, 2}}, {}},
        {"two at once", Cloth, 2, {{Thread, 7}}, {{{Thread, 6}}}},
        {"all there", Coat, 1, {{Cloth, 2}, {Thread, 9}}, {{{Cloth, 2}, {Thread, 1}}}},
        {"a cloth is made", Coat, 1, {{Cloth, 1}, {Thread, 4}}, {{{Cloth, 1}, {Thread, 4}}}},
        {"no thread counts twice", Coat, 1, {{Cloth, 1}, {Thread, 3}}, {}},
        {"from the ground up", Coat, 1, {{Thread, 7}}, {{{Thread, 7}}}},
        {"cloth is made for both its parts", Suit, 1, {{Thread, 10}}, {{{Thread, 10}}}},
        {"items that are made of each other", Egg, 1, {}, {}},
        {"one of these is there", Egg, 1, {{Hen, 1}}, {{{Hen, 1}}}},
        {"of fragments", Bow, 1, {{Splinter, 10}}, {{{Splinter, 10}}}},
        {"a base material", Thread, 1, {{Thread, 5}}, {}},
        {"unknown", 1, 1, {}, {}},
        {"far too many", Coat, 2'000'000'000, {{Cloth, 2'000'000'000}, {Thread, 2'000'000'000}}, {}},
    };
    // With one cloth and four threads, a coat takes the cloth, a second cloth made of three
    // threads, and the last thread. Three threads are one too few. Two billion coats need four
    // billion cloths, which is more than a 32-bit int holds.
    for (const auto& [what, id, count, bag, taken] : cases)
        EXPECT_EQ(Recipe_ItemsNeeded(id, count, countOf(bag)), taken) << what;
}

TEST_F(RecipeTest, AnItemCanBeGainedIfAPassedStageDropsWhatIsMissing) {
    const struct {
        const char* what;
        int id;
        Bag bag;
        // The last stages passed. A thread drops on stage 7 and elite stage 1003, so 6 and 1002
        // are both one short.
        int stage, elite;
        bool gained;
    } cases[] = {
        {"reached", Thread, {}, 7, 0, true},
        {"not yet", Thread, {}, 6, 1002, false},
        {"on an elite stage", Thread, {}, 0, 1003, true},
        {"dropped by none", Wax, {}, 110, 1036, false},
        {"through cloth to thread", Coat, {}, 7, 0, true},
        {"nothing is missing", Coat, {{Cloth, 2}, {Thread, 1}}, 7, 0, false},
        {"items that are made of each other", Egg, {}, 110, 1036, false},
    };
    for (const auto& [what, id, bag, stage, elite, gained] : cases)
        EXPECT_EQ(Recipe_CanWinMissingMaterial(id, countOf(bag), stage, elite), gained) << what;
}
