// Tests how items and heroes are shown in their cells.
#include "engine/Layout.h"
#include "game/Scp/Rows.h"
#include "ScreenStand.h"
#include "ui/CellParts.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include <gtest/gtest.h>

namespace {
struct Cells : ::testing::Test, ScreenStand {
    static NodePtr cellOf(std::initializer_list<const char*> images,
                          std::initializer_list<const char*> texts) {
        const auto cell = Panel::create({130, 146});
        for (const char* name : images) cell->add(named(Image::create(), name));
        for (const char* name : texts) cell->add(named(Label::create(), name));
        return cell;
    }
    static NodePtr named(const NodePtr& node, const char* name) {
        node->name = name;
        node->setPosition(65, 20);
        return node;
    }
};

TEST_F(Cells, EachPlaceHasItsOwnLookForTheSameItem) {
    const struct {
        ItemLook look;
        int id;
        // `frame`: the series of frame pictures, one for each quality. `mark`: the picture in the corner of a
        // cell that marks an item as a fragment or as a hero's soul.
        const char *frame, *mark;
        std::optional<Color> (*name)(int quality);
    } cases[] = {
        {ItemLook::Usual, 1, "headborder", "", colors},
        {ItemLook::Usual, 1004, "headborder", "icon_soul.png", colors},
        {ItemLook::Usual, 10001, "itemboder", "", Scolors},
        {ItemLook::Usual, 11010, "debrisboder", "icon_debris.png", Scolors},
        {ItemLook::Usual, 2001, "itemboder", "", Scolors},
        {ItemLook::Bag, 1004, "soulboder", "icon_soul.png", Scolors},
        {ItemLook::Bag, 11010, "debrisboder", "icon_debris.png", Scolors},
        {ItemLook::Quest, 11010, "headborder", "icon_debris.png", colors},
        {ItemLook::Quest, 2001, "itemboder", "", Scolors},
        {ItemLook::Portrait, 2001, "headborder", "", colors},
        {ItemLook::Box, 1004, "headborder", "icon_soul.png", colors},
        {ItemLook::Box, 10001, "headborder", "", Scolors},
        {ItemLook::Box, 2001, "headborder", "", Scolors},
    };
    for (const auto& it : cases) {
        const auto info = ItemCell_GetInfo(it.id, it.look);
        ASSERT_TRUE(info) << it.id;
        const auto* item = findRow<LeechdomRow>(it.id);
        const auto* equip = findRow<EquipmentRow>(it.id);
        const auto* hero = findRow<HeroRow>(it.id);
        const int quality = item ? item->Quality : equip ? equip->Quality : hero->StarLevel;
        EXPECT_EQ(info->imgFrame, images(it.frame, quality)) << it.id;
        EXPECT_EQ(info->imgDebris, it.mark) << it.id;
        EXPECT_EQ(info->color, it.name(quality)) << it.id;
    }
    // Item 1004 is the soul of hero 4. A portrait shows the hero himself, without the mark of souls.
    EXPECT_EQ(ItemCell_GetInfo(1004, ItemLook::Portrait)->imgDebris, "");
    EXPECT_EQ(ItemCell_GetInfo(GoodsId_Gold)->imgFrame, images("itemboder", 5));
    EXPECT_FALSE(ItemCell_GetInfo(999999));
}

// Layouts use different names for the parts of a cell. Parts that a cell lacks are skipped.
TEST_F(Cells, CellsAreFilledWhateverTheirNodesAreCalled) {
    for (const NodePtr& cell :
         {cellOf({"image_bg", "image_item", "image_frame", "image_debris"}, {"text_count", "text_name"}),
          cellOf({"img_bj", "img_ico1", "img_fream1", "img_soul"}, {"lab_count", "lab_name"}),
          cellOf({"Image_bg2", "Image_icon2", "Image_frame2", "Image_tip2"}, {"Text_num2", "Text_name2"})}) {
        ItemCell_Set(cell, {11010, 12});
        const CellParts parts = CellParts::of(cell);
        for (const auto& image : {parts.ground, parts.frame, parts.icon, parts.mark}) {
            ASSERT_TRUE(image);
            EXPECT_TRUE(image->picture() && image->visible());
        }
        EXPECT_EQ(std::static_pointer_cast<Label>(parts.count)->text(), "12");
        EXPECT_EQ(std::static_pointer_cast<Label>(parts.name)->text(), findRow<LeechdomRow>(11010)->Name);
        ItemCell_Set(cell, {2001, 0}); // hides the count 0 and the mark of fragments
        EXPECT_FALSE(parts.mark->visible() || parts.count->visible());
    }
    ItemCell_Set(cellOf({}, {}), {2001, 1});
    ItemCell_Set(nullptr, {2001, 1});
}

TEST_F(Cells, LongNamesAreCutAndLongNumbersShrink) {
    const NodePtr cell = cellOf({}, {"text_count", "text_name"});
    const auto name = ui<Label>(cell, "text_name"), count = ui<Label>(cell, "text_count");
    ItemCell_SetInfo(cell, {.num = 2'000'000'000, .strName = "一件名字特别长的东西"});
    EXPECT_LE(name->size().width, 130);
    EXPECT_TRUE(name->text().starts_with("一件名") && name->text().ends_with("…"));
    EXPECT_EQ(count->text(), "2000000000");
    EXPECT_LE(count->size().width * count->scaleX(), 130);
    ItemCell_SetInfo(cell, {.num = 2, .strName = "灯"});
    EXPECT_EQ(name->text(), "灯");
    EXPECT_EQ(count->scaleX(), 1);
}

TEST_F(Cells, AHeroHeadShowsLevelAndStarsOfOwnedHeroes) {
    const NodePtr head = loadLayout("Common/HeroHead").root;
    const CellParts parts = CellParts::of(head);
    HeroHead_Set(head, {.heroId = 1, .advance = 2, .star = 3, .level = 7});
    EXPECT_EQ(std::static_pointer_cast<Label>(parts.level)->text(), "7");
    EXPECT_TRUE(parts.level->visible() && parts.star->visible() && parts.icon->bright());
    HeroHead_Set(head, {.heroId = 1, .owned = false});
    EXPECT_FALSE(parts.level->visible() || parts.star->visible() || parts.icon->bright());
    HeroHead_Set(head, {.heroId = 1, .level = 7});
    EXPECT_TRUE(parts.level->visible() && parts.icon->bright());
    EXPECT_FALSE(parts.star->visible()); // a hero without stars
    HeroHead_Set(head, {.heroId = 1, .star = 3, .level = 7});
    HeroHead_SetMonster(head, GetCfg(cfg_monster)->rows().front().getInt("Id"));
    EXPECT_FALSE(parts.star->visible());
}
} // namespace
