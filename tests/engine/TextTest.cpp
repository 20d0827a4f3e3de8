#include "core/Text.h"
#include "engine/Text.h"
#include "Stage.h"

TEST(Text, WrapsWhereAReaderExpectsIt) {
    Harness::findProjectFiles();
    const struct {
        const char *text, *lines, *why; // "|" separates the expected lines
    } cases[] = {
        {"一二三四五六七八九十", "一二三四五六|七八九十", "six letters fit into a line"},
        {"一二三\n\n四五六", "一二三||四五六", "line breaks of the text"},
        {"一二三四五 六七八九", "一二三四五 |六七八九", "a blank"},
        {"一二三四 Nimbus", "一二三四 |Nimbus", "a word stays whole"},
        {"一二三四五六，七八九十", "一二三四五|六，七八九十", "no line begins with a comma"},
        {"一二三四五（六七八九）", "一二三四五|（六七八九）", "no line ends with an opening bracket"},
        {"一二三四五六七", "一二三四|五六七", "no single letter on the last line"},
        {"一二三，四五六七", "一二三，|四五六七", "a break after a comma is better"},
    };
    TextStyle style;
    for (const auto& it : cases) {
        const TextPiece piece{it.text, style, {}};
        const TextBlock block = layOutText({&piece, 1}, 6 * style.size);
        std::string lines;
        std::size_t begin = 0;
        for (const TextLine& line : block.lines) {
            if (begin > 0) lines += '|';
            for (; begin < line.end; ++begin) lines += fromCodepoints({&block.letters[begin].character, 1});
        }
        EXPECT_EQ(lines, it.lines) << it.why;
    }
}
