/*
 * Checks what it takes to raise a hero's skills, stages and stars. The fixture loads the game's
 * real tables anew for each test, and the expected values for heroes 1 and 7 and for the stars
 * depend on them. The first two tests fill in a skill row themselves.
 */
#include "game/Entity/Growth.h"
#include "core/Files.h"
#include "game/Scp/Scp.h"
#include <gtest/gtest.h>

struct GrowthTest : testing::Test {
    GrowthTest() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
        initcfg();
    }
    ~GrowthTest() override { Files.searchPaths.clear(); }
};

// The price is ReqMoney times level times a factor, which grows by one at levels 8, 23, 38 and 53:
// level 7 costs 10*7*1 = 70, level 8 costs 10*8*2 = 160.
TEST_F(GrowthTest, SkillPricesRiseInSteps) {
    SkillRow skill{};
    skill.ReqMoney = 10;
    const struct {
        int level, price;
    } cases[] = {{1, 10},    {7, 70},    {8, 160},   {22, 440}, {23, 690},
                 {37, 1110}, {38, 1520}, {52, 2080}, {53, 2650}};
    for (const auto& [level, price] : cases) EXPECT_EQ(Growth_SkillPrice(skill, level), price) << level;
}

// The skill's level plus LevelMax must stay below the hero's level: 4+5 is ready for hero level
// 10, 5+5 is not. When the sum reaches 60, the skill is finished.
TEST_F(GrowthTest, TheHerosLevelLimitsASkillsLevel) {
    const struct {
        int behind, level, heroLevel;
        SkillUpgrade step;
    } cases[] = {{0, 0, 60, SkillUpgrade::Locked},      {0, 9, 10, SkillUpgrade::Ready},
                 {0, 10, 10, SkillUpgrade::HeroTooLow}, {5, 4, 10, SkillUpgrade::Ready},
                 {5, 5, 10, SkillUpgrade::HeroTooLow},  {5, 54, 60, SkillUpgrade::Ready},
                 {5, 55, 60, SkillUpgrade::Finished},   {0, 60, 60, SkillUpgrade::Finished}};
    for (const auto& [behind, level, heroLevel, step] : cases) {
        SkillRow skill{};
        skill.LevelMax = behind;
        EXPECT_EQ(Growth_SkillUpgrade(skill, level, heroLevel), step) << level << " " << heroLevel;
    }
}

TEST_F(GrowthTest, StagesOpenSkillsAndAskForSeals) {
    const HeroRow &leader = *findRow<HeroRow>(1), &cook = *findRow<HeroRow>(7);
    EXPECT_EQ(Growth_SkillSlots(leader), 6);
    EXPECT_EQ(Growth_SkillSlots(cook), 4);
    EXPECT_FALSE(Growth_Skill(cook, 0) || Growth_Skill(cook, 5));
    EXPECT_EQ(Growth_SkillAdvanceLevel(1, 2), 1);
    EXPECT_EQ(Growth_SkillAdvanceLevel(7, 2), 0);
    EXPECT_EQ(Growth_SkillAdvanceLevel(7, 4), 4);

    // Advance level 1 uses the second crack row, and seals count from 1, so seal 3 has index 2.
    const auto* row = findRow<HeroCrackRow>(cook.HeroCrackId[1]);
    const auto seal = Growth_Seal(cook, 1, 3);
    ASSERT_TRUE(row && seal);
    EXPECT_EQ(seal->material, row->MaterialDemand[2]);
    EXPECT_EQ(seal->level, row->LevelDemand[2]);
    EXPECT_FALSE(Growth_Seal(cook, Growth_TopAdvanceLevel(cook), 1))
        << "there are no seals at the highest advance level";
    EXPECT_FALSE(Growth_Seal(cook, 1, 0) || Growth_Seal(cook, 1, 6) || Growth_Seal(cook, -1, 1));
}

TEST_F(GrowthTest, StarsTakeSoulsUpToTheTop) {
    EXPECT_EQ(Growth_StarSouls(2), 40);
    EXPECT_EQ(Growth_StarSouls(5), 160);
    EXPECT_FALSE(Growth_StarSouls(6));
}
