#include "core/Text.h"
#include <gtest/gtest.h>

TEST(FormatText, FillsTheSlotsOfTableTexts) {
    const struct {
        std::string pattern;
        std::vector<Value> values;
        std::string text;
    } cases[] = {
        {"%d/%d", {3, 10}, "3/10"},
        {"%02d:%02d", {5, 12}, "05:12"},
        {"%04d %3d|%-3d|", {-7, 5, 5}, "-007   5|5  |"},
        {"%.2f %0.1f%%", {1.005, 12}, "1.00 12.0%"},
        {"%s", {"50% of %d"}, "50% of %d"},   // a "%" inside a value stays
        {"%d %s", {"text", 2.5}, "text 2.5"}, // a value of another type is converted to text
        {"%d", {3.0}, "3"},
        {"%s and %s", {"one"}, "one and %s"}, // a placeholder without a value stays
        {"%s and %s", {Value(), 2}, "%s and 2"},
        {"100%% %s", {}, "100%% %s"},                         // no values at all: untouched
        {"50% off, %n %", {1}, "50% off, %n %"},              // a "%" that begins no placeholder stays
        {"%99999999999d|", {1}, std::string(98, ' ') + "1|"}, // a width has a limit of 99
        {"", {1}, ""},
    };
    for (const auto& one : cases) EXPECT_EQ(formatText(one.pattern, one.values), one.text) << one.pattern;
    EXPECT_EQ(formatText("%s体力", 5), "5体力");
}

TEST(Text, NumbersComeInTheirShortestForm) {
    const std::pair<double, const char*> cases[] = {
        {0.05, "0.05"}, {0.1 + 0.2, "0.3"}, {1234567, "1234567"}, {-0.0, "0"}, {1.0 / 3, "0.33333333333333"}};
    for (auto [number, text] : cases) EXPECT_EQ(numberText(number), text);
    for (const auto& [value, text] :
         {std::pair{999, "999"}, {1000, "1,000"}, {1234567, "1,234,567"}, {-999, "-999"}, {-1000, "-1,000"}})
        EXPECT_EQ(CreateCustomerNumber(value), text);
    EXPECT_EQ(parseInt("-12"), -12);
    for (const char* text : {"", "1x", " 1", "1.5", "99999999999999999999"})
        EXPECT_FALSE(parseInt(text)) << text;
}

TEST(Text, InvalidBytesAreReplacedOneByOne) {
    const std::pair<std::string, std::string> cases[] = {{"体力", "体力"},
                                                         {"a\xFF\xFE", "a\uFFFD\uFFFD"},
                                                         {"\xE4\xBD", "\uFFFD\uFFFD"},
                                                         {"\x80体", "\uFFFD体"}};
    for (const auto& [bytes, text] : cases) EXPECT_EQ(validText(bytes), text);
    EXPECT_EQ(textLength("体力5"), 3u);
    EXPECT_EQ(fromCodepoints(toCodepoints("体力😀")), "体力😀");
    EXPECT_EQ(cutText("体力", 5), "体");
    EXPECT_EQ(cutText("体力", 6), "体力");
}

TEST(Text, SplitsTrimsAndReplaces) {
    EXPECT_EQ(splitText("a||b|", "|"), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(trimText(" \t体力 \r\n"), "体力");
    EXPECT_EQ(replaceText("aaa", "a", "aa"), "aaaaaa");
    EXPECT_EQ(percentEncode("a b&c=体"), "a%20b%26c%3D%E4%BD%93");
}

TEST(RegularCheck, MatchesTheWholeText) {
    const std::string noDigitFirst = R"(^\D.+)", plain = R"([^'"`*?<>\[\]|,.;%:/(){}~!@#$^&+=]+)";
    const struct {
        std::string pattern, text;
        bool matches;
    } cases[] = {
        {noDigitFirst, "1abcdef", false},
        {noDigitFirst, "a1bcdef", true},
        {noDigitFirst, "a", false},
        {noDigitFirst, "体力", true},
        {noDigitFirst, "５体", true},
        {plain, "a b_c-体", true},
        {plain, "a.b", false},
        {plain, "", false},
        {plain, "体]力", false},
        {"(", "(", false},
        {plain, std::string(1000000, 'a'), false},
    };
    for (const auto& one : cases)
        EXPECT_EQ(regularCheck(one.pattern, one.text), one.matches)
            << one.pattern << " " << one.text.substr(0, 20);
}
