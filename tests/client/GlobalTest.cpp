#include "engine/Harness.h"
#include "game/GameDef.h"
#include "game/Goods.h"
#include "game/Scp/Scp.h"
#include "ui/GlobalItems.h"
#include "ui/PicturesAndColors.h"
#include <gtest/gtest.h>

struct GlobalTest : testing::Test {
    GlobalTest() {
        Harness::findProjectFiles();
        initcfg();
    }
};

TEST_F(GlobalTest, AnItemsKindFollowsFromItsId) {
    for (const auto& [id, type] : {std::pair<int, int>{1000, GoodsType_Card},
                                   {10001, GoodsType_Equipment},
                                   {15000, GoodsType_Equipment},
                                   {1001, GoodsType_CardChip},
                                   {0, GoodsType_Invalid}})
        EXPECT_EQ(Global_GetItemType(id), type) << id;
}

TEST_F(GlobalTest, ItemsAreShownByTheirKind) {
    const auto infos = Global_GetItemInfo({{GoodsId_Diamond, 50},
                                           {GoodsId_SuperCoin, 10},
                                           {GoodsId_Gold, 0},
                                           {999999, 3},
                                           {1001, 2},
                                           {1, 1},
                                           {10001, 1}});
    ASSERT_EQ(infos.size(), 7u);
    EXPECT_EQ(infos[0]->imgIcon, "icon_diamond.png");
    EXPECT_EQ(infos[0]->resType, ResType::Sheet);
    EXPECT_EQ(infos[0]->strName, "钻石");
    EXPECT_EQ(infos[0]->num, 50);
    EXPECT_EQ(infos[0]->color, (Color{19, 235, 108}));
    EXPECT_EQ(infos[1]->color, (Color{0, 221, 255}));
    EXPECT_FALSE(infos[2]);
    EXPECT_EQ(infos[3]->num, 0);
    EXPECT_EQ(infos[3]->imgFrame + infos[3]->strName, "");
    EXPECT_EQ(infos[4]->imgDebris, "icon_soul.png");
    EXPECT_TRUE(infos[5]->imgIcon.starts_with("Image/SmallCard/"));
    EXPECT_TRUE(infos[6]->imgIcon.starts_with("Image/Equip/"));
}

TEST_F(GlobalTest, ARewardPackageIsRepresentedByItsFirstItem) {
    // Searches for suitable table rows instead of using fixed ids, because the rewards in the table may
    // change.
    int both = 0, item = 0;
    for (const CfgRow& row : GetCfg(cfg_giftreward)->rows()) {
        const int id = row.getInt("Id");
        if (row.getInt("GainGold") && row.getInt("GainDiamond")) both = id;
        if (!row.getInt("GainGold") && !row.getInt("GainDiamond") && !row.getInt("GainCardExp") &&
            !row.getInt("GainActorExp") && !row.getInt("GainStamina") && !row.getList("Prize").empty())
            item = id;
    }
    ASSERT_TRUE(both && item);
    const auto items = getItemIdsByRewardIds({both, item});
    ASSERT_EQ(items.size(), 2u);
    EXPECT_EQ(items[0], (ItemCount{GoodsId_Gold, GetEntry(cfg_giftreward, both)->getInt("GainGold")}));
    EXPECT_EQ(items[1].id, GetEntry(cfg_giftreward, item)->getList("Prize")[0]);
    EXPECT_TRUE(getItemIdsByRewardIds({both, -1, item}).empty());
}

TEST_F(GlobalTest, PicturesAndColoursByGrade) {
    EXPECT_EQ(images("headborder", 3), "frame_b_1.png");
    EXPECT_EQ(images("headborder13"), "frame_sss.png");
    EXPECT_EQ(images("headback", 2), images("headback", 3));
    EXPECT_EQ(images("heroback", 0), "Interface/HeroList/bg_content_whilte.png");
    EXPECT_EQ(images("star_", 6), "icon_star_6.png");
    for (const char* none : {"headborder14", "star_0", "vip", "nothing", "7", "vip99999999999"})
        EXPECT_EQ(images(none), "");
    EXPECT_FALSE(colors(13));
    EXPECT_EQ(colors(0), Scolors(1));
    EXPECT_EQ(Slight(6), "");
    EXPECT_EQ(r_SkillNameImage(2906), "text_skill_superstorm.png");
    EXPECT_EQ(r_seal(5), Card_Seal5);
    EXPECT_EQ(r_skill(7), 0);
}
