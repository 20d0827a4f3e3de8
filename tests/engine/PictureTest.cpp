#include "engine/Picture.h"
#include "engine/BatchPainter.h"
#include "engine/Font.h"
#include "engine/Sprite.h"
#include "engine/Text.h"
#include "engine/Theme.h"
#include "engine/Widgets.h"
#include "Written.h"
#include <cmath>
#include <set>

using PictureTest = Written;

TEST_F(PictureTest, AWordIsAPictureWithoutADrawing) {
    write("theme.json", R"({ "text": { "title": { "size": 30 } } })");
    write("Quest/words.json", R"({ "done": ["已完成", "title"], "broken": ["half"] })");
    EXPECT_TRUE(Pictures_Exists("Quest/done.png"));
    const auto image = Image::create("Quest/done.png");
    EXPECT_EQ(image->size(), measureText("已完成", Theme_Text("title")));
    EXPECT_DOUBLE_EQ(image->size().width, 90);
    EXPECT_FALSE(image->picture()->missing);
    for (const char* name : {"Quest/broken", "Quest/other", "done"}) {
        EXPECT_FALSE(Pictures_Exists(name)) << name;
        EXPECT_TRUE(Pictures_Get(name)->missing) << name;
    }
}

TEST_F(PictureTest, AMissingMaskLeavesThePictureWhole) {
    const auto sprite = maskedSprite("Image/common/icon_diamond", 2, "no/mask", 1, true);
    EXPECT_EQ(sprite->picture(), Pictures_Get("Image/common/icon_diamond"));
    EXPECT_EQ(sprite->size().width, 2 * sprite->picture()->size.width);
}

TEST_F(PictureTest, ABrokenFontBecomesTheDefaultOne) {
    write("Font/broken.ttf", "no font");
    EXPECT_EQ(&Font::get("Font/broken.ttf"), &Font::get(""));
}

// What is drawn as a bright golden text on a dim button, and far outside of a list.
TEST_F(PictureTest, GreyIsGreyAndWhatNobodySeesIsNotDrawn) {
    struct Seen : BatchPainter {
        using BatchPainter::vertices;
    } painter;
    painter.begin({{0, 0, 1136, 640}, 1136, 640}, {});
    painter.look.program = ColorProgram::Gray;
    painter.fill({0, 0, 10, 10}, {250, 200, 50, 255});
    ASSERT_FALSE(painter.vertices.empty());
    const auto [r, g, b, a] = painter.vertices[0].color;
    EXPECT_TRUE(r == g && g == b);
    EXPECT_EQ(painter.vertices[0].program, 0) << "it would brighten it once more";

    EXPECT_TRUE(painter.sees({1130, 0, 100, 10}));
    EXPECT_FALSE(painter.sees({1140, 0, 100, 10}));
    painter.pushClip({100, 100, 100, 100});
    EXPECT_FALSE(painter.sees({0, 0, 50, 50}));
}

TEST_F(PictureTest, TextThatBreathesIsDrawnOnce) {
    const auto painter = makeCountingPainter();
    painter->begin({{0, 0, 1136, 640}, 1136, 640}, {});
    LetterScale scale;
    std::set<double> sizes;
    for (int frame = 0; frame < 200; ++frame) {
        const double now = 1.025 + 0.025 * std::sin(frame * 0.1);
        painter->look.toScreen = {now, 0, 0, now, 0, 0};
        sizes.insert(scale.next(*painter));
    }
    EXPECT_LE(sizes.size(), 2u);
    painter->look.toScreen = {2, 0, 0, 2, 0, 0};
    for (int frame = 0; frame < 10; ++frame) scale.next(*painter);
    EXPECT_EQ(scale.next(*painter), 2) << "once it has come to rest it is crisp";
}
