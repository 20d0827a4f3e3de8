#include "engine/Picture.h"
#include "core/Files.h"
#include "engine/BatchPainter.h"
#include "engine/Font.h"
#include "engine/Sprite.h"
#include "engine/Text.h"
#include "engine/Texture.h"
#include "engine/Theme.h"
#include "engine/Widgets.h"
#include "StageWithFiles.h"
#include <cmath>
#include <set>
#include <zstd.h>

using PictureTest = StageWithFiles;

TEST_F(PictureTest, APictureMayBeAWordThatIsRenderedAsText) {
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

// On a dimmed button, plain shapes turn grey like pictures. Nothing is drawn outside the visible area.
TEST_F(PictureTest, ShapesTurnGreyAndInvisibleOnesAreSkipped) {
    struct Seen : BatchPainter {
        using BatchPainter::drawing;
    } painter;
    painter.begin({{0, 0, 1136, 640}, 1136, 640}, {});
    painter.look.program = ProgramType::Gray;
    painter.fill({0, 0, 10, 10}, {250, 200, 50, 255});
    ASSERT_FALSE(painter.drawing.vertices.empty());
    const auto [r, g, b, a] = painter.drawing.vertices[0].color;
    EXPECT_TRUE(r == g && g == b);
    EXPECT_EQ(painter.drawing.vertices[0].program, 0)
        << "the colour is already grey, so no shader may change it again";

    EXPECT_TRUE(painter.isVisible({1130, 0, 100, 10}));
    EXPECT_FALSE(painter.isVisible({1140, 0, 100, 10}));
    painter.pushClip({100, 100, 100, 100});
    EXPECT_FALSE(painter.isVisible({0, 0, 50, 50}));
}

TEST_F(PictureTest, LettersBeginAtWholePixels) {
    struct Seen : BatchPainter {
        using BatchPainter::drawing;
    } painter;
    painter.begin({{0, 0, 1136, 640}, 1136, 640}, {});
    painter.look.toScreen = {1, 0, 0, 1, 100.4, 100.3};
    Label::create("灯")->draw(painter);
    ASSERT_FALSE(painter.drawing.vertices.empty());
    for (const BatchVertex& corner : painter.drawing.vertices)
        EXPECT_EQ((Vec2{corner.x, corner.y}), (Vec2{std::round(corner.x), std::round(corner.y)}))
            << "they would look blurred";
}

TEST_F(PictureTest, TextThatPulsatesIsNotRenderedAnewEachFrame) {
    const auto painter = makeCountingPainter();
    painter->begin({{0, 0, 1136, 640}, 1136, 640}, {});
    LetterScale scale;
    std::set<double> sizes;
    for (int frame = 0; frame < 200; ++frame) {
        const double zoom = 1.025 + 0.025 * std::sin(frame * 0.1);
        painter->look.toScreen = {zoom, 0, 0, zoom, 0, 0};
        sizes.insert(scale.next(*painter));
    }
    EXPECT_LE(sizes.size(), 2u);
    painter->look.toScreen = {2, 0, 0, 2, 0, 0};
    for (int frame = 0; frame < 10; ++frame) scale.next(*painter);
    EXPECT_EQ(scale.next(*painter), 2) << "a text that no longer changes its size is rendered in that size";
}

TEST_F(PictureTest, TextThatPopsUpIsCrispWhileItGrows) {
    const auto painter = makeCountingPainter();
    painter->begin({{0, 0, 1136, 640}, 1136, 640}, {});
    for (const double goal : {1.0, 3.0}) {
        LetterScale scale;
        std::set<double> sizes;
        for (int frame = 0; frame <= 10; ++frame) {
            const double zoom = goal * (0.1 + 0.09 * frame);
            painter->look.toScreen = {zoom, 0, 0, zoom, 0, 0};
            const double drawn = scale.next(*painter);
            EXPECT_GT(drawn * 1.16, zoom) << "frame " << frame;
            sizes.insert(drawn);
        }
        EXPECT_LE(sizes.size(), 5u) << "each size must be rendered again, which takes time";
    }
}

static std::string packed(const std::string& colours) {
    std::string bytes(ZSTD_compressBound(colours.size()), '\0');
    bytes.resize(ZSTD_compress(bytes.data(), bytes.size(), colours.data(), colours.size(), 1));
    return bytes;
}

// An atlas page (a large picture that holds many small ones) is a file of compressed pixels. In older patches
// it is an ordinary picture file, which must still work.
TEST_F(PictureTest, AnAtlasPageIsCompressedPixelsOrAPicture) {
    Pixels pixels(2, 1);
    const std::string colours("\xff\x80\x00\xff\x00\x10\x20\x40", pixels.bytes());
    std::copy(colours.begin(), colours.end(), pixels.rgba.get());
    write("Sheets/new-0.zst", packed(colours));
    write("Sheets/cut-0.zst", packed(colours).substr(0, packed(colours).size() - 1));
    write("Sheets/old-0.png", "");
    ASSERT_TRUE(savePixels(pixels, *Files_Find("Sheets/old-0.png")));
    const auto index = [](const std::string& name, const std::string& page) {
        return R"({ "density": 1, "pages": [)" + page + R"(], "frames": { "Test/)" + name +
               R"(": [0, 0, 0, 2, 1, 0, 0, 2, 1] } })";
    };
    write("Sheets/new.json", index("new", R"(["new-0.zst", 2, 1])"));
    write("Sheets/cut.json", index("cut", R"(["cut-0.zst", 2, 1])"));
    write("Sheets/wide.json", index("wide", R"(["new-0.zst", 2000000000, 2000000000])"));
    write("Sheets/old.json", index("old", R"("old-0.png")"));
    for (const char* name : {"Test/new", "Test/old"}) {
        const PicturePtr picture = Pictures_Get(name);
        ASSERT_TRUE(picture->texture) << name;
        EXPECT_EQ(picture->size, (Size{2, 1})) << name;
        const auto read = picture->texture->readContent(false);
        ASSERT_TRUE(read) << name;
        EXPECT_TRUE(std::equal(read->rgba.get(), read->rgba.get() + 4, colours.begin(), colours.begin() + 4,
                               [](std::uint8_t a, char b) { return a == static_cast<std::uint8_t>(b); }))
            << name;
    }
    EXPECT_FALSE(Pictures_Get("Test/cut")->texture->readContent(false));
    EXPECT_TRUE(Pictures_Get("Test/wide")->missing);
}

TEST_F(PictureTest, ALargeAtlasPageIsReadInStrips) {
    constexpr int width = 2, strip = 16, height = 2 * strip + 1;
    std::string colours;
    for (int y = 0; y < height; ++y) colours += std::string(4 * width, static_cast<char>(y));
    const std::size_t bytes = 4 * width * strip;
    std::string page;
    for (int i = 0; i < 3; ++i) page += packed(colours.substr(i * bytes, bytes));
    write("Sheets/whole.zst", page);
    write("Sheets/more.zst", page + packed(colours));
    const auto whole = readPage("Sheets/whole.zst", width, height),
               half = readPage("Sheets/whole.zst", width, height, true);
    ASSERT_TRUE(whole && half);
    EXPECT_EQ(std::string(whole->rgba.get(), whole->rgba.get() + whole->bytes()), colours);
    EXPECT_EQ(half->width, 1);
    EXPECT_EQ(half->height, strip + 1);
    for (int y = 0; y <= strip; ++y)
        EXPECT_EQ(half->rgba[4 * y], std::min(2 * y + 1, height - 1)) << "the mean of two rows, rounded up";
    EXPECT_FALSE(readPage("Sheets/more.zst", width, height));
    EXPECT_FALSE(readPage("Sheets/whole.zst", width, height + 1));
}

// The index of an atlas comes from a patch for an older version of the game, which contained only the one
// page (picture file) that it changed. The other pages were deleted with the old version, so the index is
// useless and must be ignored.
TEST_F(PictureTest, APatchedIndexWithMissingPagesIsIgnored) {
    const auto index = [](const std::string& pages, int size) {
        const std::string side = std::to_string(size);
        return R"({ "density": 1, "pages": )" + pages + R"(, "frames": { "Test/lamp": [0, 0, 0, )" + side +
               ", " + side + ", 0, 0, " + side + ", " + side + "] } }";
    };
    write("Sheets/Test.json", index(R"([["Test-0.zst", 8, 8]])", 8));
    write("Sheets/Test-0.zst", "");
    write("patch/Sheets/Test-1.png", "");
    write("patch/Sheets/Test.json", index(R"(["Test-0.png", "Test-1.png"])", 4));
    Files.searchPaths.insert(Files.searchPaths.begin(), folder + "/patch");
    EXPECT_EQ(Pictures_Get("Test/lamp")->size, (Size{8, 8}));
    write("patch/Sheets/Test.json", index(R"([["Test-0.zst", 8, 8], "Test-1.png"])", 4));
    Files_Patched();
    EXPECT_EQ(Pictures_Get("Test/lamp")->size, (Size{4, 4}))
        << "an index counts if all its pages exist, in any folder";
}

TEST_F(PictureTest, TextOutOfSightIsNotPrepared) {
    struct Seen : BatchPainter {
        using BatchPainter::drawing;
    } painter;
    painter.begin({{0, 0, 1136, 640}, 1136, 640}, {});
    const auto label = Label::create("云上的阿灯", Theme_Text("title"));
    painter.look.toScreen = {1, 0, 0, 1, 100, -300};
    label->draw(painter);
    EXPECT_TRUE(painter.drawing.vertices.empty());
    painter.look.toScreen = {1, 0, 0, 1, 100, 300};
    label->draw(painter);
    EXPECT_FALSE(painter.drawing.vertices.empty());
}

TEST_F(PictureTest, BoldLettersAreHeavierAndAsWide) {
    const Font& font = Font::get("");
    const unsigned glyph = font.letter(U'灯').glyph;
    const auto &plain = font.glyphSet(100, 0).cachedGlyph(glyph),
               &bold = font.glyphSet(100, 0, true).cachedGlyph(glyph);
    EXPECT_NEAR(bold.width - plain.width, 4, 1.5) << "bold letters are wider by 4 % of the font size";
    EXPECT_NEAR(bold.left + bold.width / 2, plain.left + plain.width / 2, 1)
        << "a bold letter has the same middle";
    TextStyle style = Theme_Text("title");
    const Size size = measureText("灯", style);
    style.bold = false;
    EXPECT_EQ(measureText("灯", style), size);
}
