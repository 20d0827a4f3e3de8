#include "ui/RichTTF.h"
#include "core/Text.h"
#include "engine/Harness.h"
#include <gtest/gtest.h>

namespace {
std::string colorText(const std::optional<Color>& color) {
    return color ? formatText("%d/%d/%d", color->r, color->g, color->b) : "-";
}

TEST(RichTTF, MarkupGivesSegmentsAndAWidth) {
    const struct {
        const char *text, *segments; // each segment as "text colour outline underline bold"
        double width;
    } cases[] = {
        {"a##b", "a#b - - -;", 2},
        {"#TC(255/0/0)]abc", " - - -;abc 255/0/0 - -;", 1.5},
        {"红#tc(255/0/0)b(y)]粗#T]还粗#TB(N)]细", "红 - - -;粗 255/0/0 - - B;还粗 - - - B;细 - - -;", 5},
        {"#[S(0/0/0)]a", " - - -;a - 0/0/0 -;", 6.5}, // this markup counts as text when measured
        {"#TL(1/2/3) ? C]线", " - - -;线 0/0/0 - 1/2/3;", 1},
        {"#TC(300/9/9)]x", " - - -;x 255/9/9 - -;", 0.5},
        {"x#", "x - - -; - - -;", 1.5},
        {"x#TC(1/2", "x - - -; 0/0/0 - -;", 0.5},
        {"", " - - -;", 0},
    };
    for (const auto& it : cases) {
        std::string found;
        for (const RichSegment& part : utf8clipwithType_Table(it.text))
            found += part.str + " " + colorText(part.color) + " " + colorText(part.stroke) + " " +
                     colorText(part.line) + (part.bold ? " B;" : ";");
        EXPECT_EQ(found, it.segments) << it.text;
        EXPECT_EQ(utf8RichLen(it.text), it.width) << it.text;
    }
}

TEST(RichTTF, ColourMarkupGivesSegments) {
    const struct {
        const char *text, *segments;
    } cases[] = {
        {"a##b", "a#b:255,255,255 "},
        {"x#C(255/0/0)y", "x:255,255,255 y:255,0,0 "},
        {"x#cy#z#", "x:255,255,255 y:0,0,0 z:0,0,0 :0,0,0 "},
        {"x#C(1/2", "x:255,255,255 :255,255,255 "},
        {"#C(300/-1)好", ":255,255,255 好:255,0,0 "},
        {"", ":255,255,255 "},
    };
    for (const auto& [text, segments] : cases) {
        std::string found;
        for (const auto& [str, color] : utf8clipwithcolor_Table(text))
            found += formatText("%s:%d,%d,%d ", str, color.r, color.g, color.b);
        EXPECT_EQ(found, segments) << text;
    }
}

// Lays out a text with letters of 20 units in a parent 200 units high. Returns its pieces as
// "text@column,line", and then the number of the next free line.
std::string laidOut(const std::string& text, const RichLines& lines) {
    const auto parent = std::make_shared<Node>();
    parent->setSize({400, 200});
    const auto like = Label::create();
    like->setFontSize(20);
    const int next = BuildRichTTF(*like, text, *parent, lines);
    std::string found;
    for (const NodePtr& piece : parent->children())
        found += static_cast<Label&>(*piece).text() + "@" + numberText(piece->position().x / 20) + "," +
                 numberText((180 - piece->position().y) / 20) + " ";
    EXPECT_FALSE(like->visible());
    return found + numberText(next);
}

TEST(RichTTF, TextsWrapAtTheGivenWidth) {
    Harness::findProjectFiles();
    const struct {
        const char* text;
        RichLines lines;
        const char* pieces;
    } cases[] = {
        {"一二三四五六", {.width = 4}, "一二三四@0,0 五六@0,1 2"},
        {"一二三四", {.width = 4}, "一二三四@0,0 1"},
        {"一二#T]三四#T]五", {.width = 4, .first = 1}, "一二@0,1 三四@2,1 五@0,2 3"},
        {"一二三#T]四五六", {.width = 4}, "一二三@0,0 四@3,0 五六@0,1 2"},
        {"a一二三四", {.width = 4}, "a一二三四@0,0 1"}, // half a letter may exceed the width
        {"一#T]二三四五六七", {.width = 4, .gap = 10}, "一@0,0 二三四@1,0 五@0,1.5 六七@1,1.5 2"},
        {"ab一#T]二三四", {.width = 3}, "ab一@0,0 二@2,0 三四@0,1 2"},
        {"", {.width = 4, .first = 3}, "4"},
        {"一\n二三#T]四\n\n五", {.width = 4}, "一@0,0 二三@0,1 四@2,1 五@0,3 4"}, // line breaks in the text
        {"一二三四\n五", {.width = 4}, "一二三四@0,0 五@0,1 2"},
        {"一二#T]三", {}, "一二@0,9 三@2,9 1"},
    };
    for (const auto& it : cases) EXPECT_EQ(laidOut(it.text, it.lines), it.pieces) << it.text;
}

TEST(RichTTF, PiecesCarryTheirDecorations) {
    Harness::findProjectFiles();
    const auto parent = std::make_shared<Node>();
    const auto like = Label::create();
    like->setZ(5);
    BuildRichTTF(*like, "#TB(Y)S(0/0/0)L(9/9/9)]灯", *parent);
    std::string found;
    for (const NodePtr& piece : parent->children()) {
        const Vec2 at = piece->position();
        found += formatText("%s %d,%d z%d; ", static_cast<Label&>(*piece).text(), at.x, at.y, piece->z());
    }
    // The outline and the underline are drawn behind the text.
    EXPECT_EQ(found, "灯 1,0 z4; 灯 -1,0 z4; 灯 0,1 z4; 灯 0,-1 z4; ___ 0,0 z4; ___ 0,-1 z4; "
                     "灯 0,0 z5; 灯 1,0 z5; 灯 -1,0 z5; 灯 0,1 z5; 灯 0,-1 z5; ");
}
} // namespace
