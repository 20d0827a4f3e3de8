#include "game/Stage.h"
#include "core/Files.h"
#include "game/GameDef.h"
#include "game/Goods.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <gtest/gtest.h>

TEST(Stage, EachBattleTypeHasItsOwnStageNumbers) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    const struct {
        int kind, id, row; // `row`: the id of the expected table row, or 0 if there is no such stage
    } cases[] = {
        {BATTLE_TYPE::Normal, 7, 7},
        {BATTLE_TYPE::Elite, 1007, 1007},
        {BATTLE_TYPE::Elite, 7, 0},
        {BATTLE_TYPE::Strong, 1, 2001},
        {BATTLE_TYPE::Limits, 7, 2012},
        {BATTLE_TYPE::Goddess, 11, 2021},
        {BATTLE_TYPE::FORTFIELD, 2031, 2031},
        {BATTLE_TYPE::Occupy, 2301, 2301},
        {BATTLE_TYPE::Normal, 1001, 0},
        {BATTLE_TYPE::Limits, 99, 0},
        {BATTLE_TYPE::Area, 1, 0},
        {BATTLE_TYPE::ProtectXian, 1, 0},
    };
    for (const auto& [kind, id, row] : cases) {
        const BarrierRow* stage = findStage(kind, id);
        EXPECT_EQ(stage ? stage->Id : 0, row) << "kind " << kind << ", " << id;
    }
}

TEST(Stage, DropsFollowTheirChances) {
    BarrierRow stage{};
    stage.DropCardGroup1 = {5001, 5002};
    stage.DropProbability1 = 60;
    stage.DropCardGroup2 = {5101};
    stage.DropProbability2 = 0;
    stage.FirstPerfectPastDrop = {1008, 1008};
    const auto always = [](int least, int) { return least; };
    const auto never = [](int, int most) { return most; };
    EXPECT_EQ(pickDrops(stage, false, always), std::vector<int>{5001});
    EXPECT_EQ(pickDrops(stage, false, never), std::vector<int>{});
    EXPECT_EQ(pickDrops(stage, true, never), (std::vector<int>{1008, 1008}));
}

TEST(Stage, StagesCanDropTheItemsThatTheyShow) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    for (const int table : {cfg_barrier, cfg_elitebarrier})
        for (const CfgRow& stage : GetCfg(table)->rows())
            for (const int item : stage.getList("DropShow")) {
                bool drops = false;
                for (const char group : {'1', '2', '3', '4', '5'})
                    drops |= stage.getInt(std::string("DropProbability") + group) > 0 &&
                             std::ranges::count(stage.getList(std::string("DropCardGroup") + group), item);
                EXPECT_TRUE(drops) << item << " on stage " << stage.getInt("Id");
            }
    for (const CfgRow& recipe : GetCfg(cfg_complexitem)->rows())
        for (const int id : recipe.getList("BarrierId")) {
            const CfgRow* stage = GetEntry(isEliteStage(id) ? cfg_elitebarrier : cfg_barrier, id);
            EXPECT_TRUE(stage && std::ranges::count(stage->getList("DropShow"), recipe.getInt("Id")))
                << recipe.getInt("Id") << " on stage " << id;
        }
}

TEST(Stage, ElitesAreFoughtInTheLandscapeOfTheirChapter) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    constexpr int firstElite = 1001; // an exception: it is fought in the forest
    for (int chapter = 1; chapter <= Campaign{}.chapterCount(); ++chapter)
        for (const BarrierRow* elite : Campaign{true}.stages(chapter))
            if (elite->Id != firstElite) {
                EXPECT_EQ(elite->ZoneCall, Campaign{}.stages(chapter)[0]->ZoneCall) << elite->Name;
            }
}

TEST(Stage, EachChapterHasThreeChests) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    std::string chests;
    for (int number = 0; number <= 4; ++number) {
        const auto [chapter, stars, gift] = findStarChest({}, number);
        chests += std::to_string(chapter) + ":" + std::to_string(stars) + "=" + std::to_string(gift) + " ";
    }
    EXPECT_EQ(chests, "0:0=0 1:6=201 1:12=202 1:18=203 2:6=204 ");
}

TEST(Goods, AGiftHoldsEverythingInItsRow) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    EXPECT_EQ(giftContents(14), (std::vector<ItemCount>{{GoodsId_Gold, 1000000}, {10014, 1}, {2005, 3}}));
    EXPECT_EQ(giftContents(-1), std::vector<ItemCount>{});
}
