#include "engine/Layout.h"
#include "Stage.h"

// Checks the files in tests/data_check, which contain mistakes on purpose.
TEST(LayoutCheck, NamesEveryMistakeWithItsPlaceAndRemedy) {
    const std::string folder = NIMBUS_SOURCE_DIR "/tests/data_check/Resources";
    Files.searchPaths = {folder + "/Interface", folder};
    auto found = [](const char* file) {
        std::string all;
        for (const LayoutProblem& it : checkLayout(file))
            all += std::to_string(it.line) + ":" + std::to_string(it.column) + ": " + it.text + "\n";
        return all;
    };
    EXPECT_EQ(found("Login/Login"), R"(3:7: there is no type "buton"; the nearest is "button"
4:46: there is no style of a button "primry"; the nearest is "primary"
4:65: there is no picture Image/go
5:44: there is no property of a text "txt"; the nearest is "text"
5:61: "pos" should be a pair such as [10, 20]
5:75: there is no text style "bdoy"; the nearest is "body"
7:7: there is no node "Panel_gb"; the nearest is "Panel_bg"
8:27: there is no key of a panel "scal"; the nearest is "scale"
9:71: there is no easing "bakOut"; the nearest is "backOut"
9:86: "scale" should be a number, or a pair such as [1, 0.5]
)");
    EXPECT_EQ(found("Login/Long"), R"(3:65: the text is 46 too wide for its place: 一二三四五六七
4:73: the text is 22 too wide for its place: 一二三四五六
5:58: the text is 22 too high for its place: 一二三四五六
)");
    EXPECT_EQ(found("Login/Hidden"),
              "5:23: a search for \"text_count\" finds that of Login/Cell, which stands before it\n");
    EXPECT_EQ(found("Skeleton/walker/walker"), R"(1:63: there is no picture Skeleton/walker/head
2:29: there is no type "button"; the nearest is "node"
3:57: there is no node "haed"; the nearest is "head"
)");
    EXPECT_EQ(found("theme"), R"(2:33: "color" should be a colour: "#rrggbb" or a name of the theme
3:46: there is no property of a text "colour"; the nearest is "color"
4:77: "zoom" should be true or false
4:59: there is no style of a button "primry"; the nearest is "primary"
)");
    EXPECT_EQ(found("Effect/hit"),
              "1:26: syntax error while parsing object key - unexpected '}'; expected string literal\n");
}
