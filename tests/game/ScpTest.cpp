#include "core/Files.h"
#include "game/Scp/CfgReader.h"
#include "game/Scp/Rows.h"
#include <algorithm>
#include <gtest/gtest.h>

namespace {

CfgTable read(std::string_view text, std::vector<CfgProblem>& problems) {
    return CfgReader::read("cfg_test", text, problems);
}

TEST(CfgReaderTest, ReadsWhatASpreadsheetSaves) {
    std::vector<CfgProblem> problems;
    CfgTable table = read("\xEF\xBB\xBFId,Name,Parts\r\nint,text,ints\r\n"
                          "7,\"a, \"\"b\"\"\r\nc\",1|-2|3\r\n"
                          "-1,,\r\n\r\n"
                          "9,0,0",
                          problems);
    EXPECT_TRUE(problems.empty());
    ASSERT_EQ(table.count(), 3);
    EXPECT_EQ(table.find(7)->getText("Name"), "a, \"b\"\r\nc");
    auto parts = table.find(7)->getList("Parts");
    EXPECT_EQ(std::vector<int>(parts.begin(), parts.end()), (std::vector<int>{1, -2, 3}));
    EXPECT_EQ(table.rows()[1].getInt("Id"), -1);
    EXPECT_TRUE(table.rows()[1].getList("Parts").empty());
    EXPECT_EQ(table.find(9)->getText("Name"), "0"); // a text that spells a number stays a text
    EXPECT_EQ(table.find(9)->getInt("Name"), 0);
    EXPECT_FALSE(table.find(9)->has("Other"));
}

TEST(CfgReaderTest, NamesTheLineAndColumnOfWhatIsWrong) {
    struct Case {
        const char *rows, *places; // `places`: "line:column" of each mistake
        int rowsLeft;
    };
    const Case cases[] = {
        {"1,2x,\n", "3:2 ", 1},                     // not a number
        {"1,99999999999,\n", "3:2 ", 1},            // too large for an int
        {"1,2,3||4\n", "3:3 ", 1},                  // a hole in a list
        {"1,2\n", "3:3 ", 1},                       // a cell too few
        {"1,2,3,4\n", "3:5 ", 1},                   // a cell too many
        {"1,2,3\n2,,\n1,,\n", "5:1 ", 2},           // a duplicate key
        {"\"1\",\"\n2\n\",\n", "3:2 ", 1},          // reported at the row's first line
        {"1,2,\n2,\"\n\",\n3,x,\n", "4:2 6:2 ", 3}, // the line break inside the quotes counts as a line
    };
    for (const Case& it : cases) {
        std::vector<CfgProblem> problems;
        CfgTable table = read(std::string("Id,Number,List\nint,int,ints\n") + it.rows, problems);
        std::string places;
        for (const CfgProblem& problem : problems) {
            places += std::to_string(problem.line) + ":" + std::to_string(problem.column) + " ";
            EXPECT_EQ(problem.file, "cfg_test.csv");
        }
        EXPECT_EQ(places, it.places) << it.rows;
        EXPECT_EQ(table.count(), it.rowsLeft) << it.rows;
    }
    std::vector<CfgProblem> problems;
    read("Id,What\nint,float\n1,2\n", problems);
    ASSERT_EQ(problems.size(), 1u);
    EXPECT_EQ(problems[0].line, 2);
}

class ScpTest : public testing::Test {
  protected:
    static void SetUpTestSuite() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
        problems = initcfg();
    }
    static std::vector<CfgProblem> problems;
};
std::vector<CfgProblem> ScpTest::problems;

TEST_F(ScpTest, LoadsEveryTable) {
    for (const CfgProblem& it : problems)
        ADD_FAILURE() << it.file << ":" << it.line << ":" << it.column << ": " << it.text;
    for (int id = 1; id <= GlobalCfgCount; id++) EXPECT_GT(GetCfg(id)->count(), 0) << GlobalCfgName[id];
}

TEST_F(ScpTest, ReturnsNothingForMissingRows) {
    EXPECT_EQ(GetEntry(0, 1), nullptr);
    EXPECT_EQ(GetEntry(55, 1), nullptr);
    EXPECT_EQ(GetCfg(0), nullptr);
    EXPECT_EQ(GetEntry(cfg_hero, 0), nullptr);
    EXPECT_EQ(GetEntry(cfg_hero, "1"), nullptr); // the text "1" is another key than the number
    EXPECT_NE(GetEntryByStr(cfg_hero, 1), nullptr);
    EXPECT_TRUE(GetEntryValue(cfg_hero, "Nam", 1).isNothing());
    EXPECT_EQ(findRow<SkillRow>(0), nullptr);
    EXPECT_EQ(GetConfig("NoSuchSetting", 7), 7);
}

TEST_F(ScpTest, FindsValuesByFieldAndKey) {
    EXPECT_EQ(GetEntryValue(cfg_config, "Value", "MaxStamina"), Value(999));
    EXPECT_TRUE(GetEntryValue(cfg_config, "MaxStamina", "Value").isNothing());
    EXPECT_EQ(GetEntryValue(cfg_upgrade, "Physical", 3), Value(60));
    EXPECT_TRUE(GetEntryValue(cfg_stage, "AchieveAmountS", 1).isList());
    for (int level : {1, 9, 12, 15}) EXPECT_NE(GetEntry(cfg_guideMain, level), nullptr) << level;
    for (int level : {10, 11, 13, 14}) EXPECT_EQ(GetEntry(cfg_guideMain, level), nullptr) << level;
}

TEST_F(ScpTest, FindsTheFirstBandThatHoldsAValue) {
    const CfgTable* bands = GetCfg(cfg_arenamaxrankprize);
    EXPECT_EQ(GetEntryBetween(bands, 2)->getInt("Id"), 1); // row 1 is for ranks 1 to 2, row 2 for 2 to 3
    EXPECT_EQ(GetEntryBetween(bands, 999999999)->getInt("Id"), 28);
    EXPECT_EQ(GetEntryBetween(bands, 0), nullptr);
    EXPECT_EQ(GetEntryBetween(GetCfg(cfg_hero), 1), nullptr); // has no columns Key1 and Key2
    EXPECT_EQ(GetEntryBetween(nullptr, 1), nullptr);
}

TEST_F(ScpTest, FindsRowsByTwoKeys) {
    EXPECT_EQ(GetEntryByDoubleKey(cfg_buff, 1, 3), GetEntry(cfg_buff, 10003));
    auto advance = [](int hero, int stage) { return std::int64_t{hero} * 100 + stage; };
    EXPECT_EQ(GetEntryByDoubleKey(cfg_herocrack, 3, 2, advance)->getInt("Id"), 302);
    EXPECT_EQ(GetEntryByDoubleKey(99, 1, 3), nullptr);
}

TEST_F(ScpTest, EachLevelOfAHerosSkillRaisesSomethingThatThePlayerIsTold) {
    // In DescType. A new level names the first effect of as many buffs. The other kinds of values always grow.
    constexpr int buff = 3;
    const auto grows = [](int id) {
        const auto* row = findRow<BuffRow>(id);
        return row && !row->EffectList.empty() && findRow<EffectRow>(row->EffectList.front())->Param5 != 0;
    };
    for (const CfgRow& hero : GetCfg(cfg_hero)->rows()) {
        if (hero.getInt("HeroSoulId") == 0) continue; // a monster
        const std::vector<int>& ids = findRow<HeroRow>(hero.getInt("Id"))->SkillGiftId;
        for (std::size_t slot = 1; slot < ids.size(); ++slot) { // the first can't be raised
            const SkillRow& skill = *findRow<SkillRow>(ids[slot]);
            const auto named = std::ranges::count(skill.DescType, buff);
            ASSERT_LE(named, std::ssize(skill.Buff)) << skill.Name;
            EXPECT_TRUE(named < std::ssize(skill.DescType) ||
                        std::any_of(skill.Buff.begin(), skill.Buff.begin() + named, grows))
                << skill.Name;
        }
    }
}

TEST_F(ScpTest, GivesTheSameRowsAsStructs) {
    const SkillRow* skill = findRow<SkillRow>(2);
    ASSERT_NE(skill, nullptr);
    EXPECT_EQ(skill->IntervalAttack, (std::vector<int>{0, 733}));
    EXPECT_EQ(skill->Name, GetEntry(cfg_skill, 2)->getText("Name"));
    EXPECT_EQ(findRow<HeroRow>(1)->HpK[0], 3402);
    EXPECT_EQ(findRow<MonsterRow>(3)->HeroId, 209);
    EXPECT_EQ(findRow<EffectRow>(203)->Param3, -100);
    EXPECT_EQ(findRow<AnimationRow>(1)->AmHitDelay, 633);
    EXPECT_EQ(findRow<EquipmentRow>(10001)->GrowPhysicalAttack, 620);
    EXPECT_EQ(findRow<LeechdomRow>(1003)->ResourceId, "card_small_0003.png");
    EXPECT_EQ(findStage(1)->MonsterGroup1, (std::vector<int>{0, 1, 1, 0, 0, 3, 0, 0, 0}));
    EXPECT_EQ(findStage(1001)->BarrierType, 3); // ids above 1000 are in another table
    EXPECT_EQ(findStage(1000), nullptr);
}

} // namespace
