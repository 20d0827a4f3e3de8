#include "ui/Functions.h"
#include "core/Text.h"
#include "engine/Harness.h"
#include "game/Scp/Scp.h"
#include "ui/String.h"
#include <gtest/gtest.h>

TEST(Functions, TextsAreMeasuredAndWrappedByWholeCharacters) {
    const std::string eleven = "一二三四五六七八九十百", thirteen = eleven + "千万", emoji = "\U0001F600";
    EXPECT_EQ(utf8len2("ab好"), 2);
    EXPECT_EQ(utf8len2("a\xE5\xA5"), 1.5); // the last character is incomplete
    EXPECT_EQ(utf8clip(thirteen, 11).text, eleven + "\n千万");
    EXPECT_EQ(utf8clip(eleven, 11).text, eleven + "\n");
    EXPECT_EQ(utf8clip("ab" + thirteen + "c", 2).text.back(), 'c');
    EXPECT_EQ(utf8clip("abc好", 3, "|").text, "abc好");
    EXPECT_EQ(utf8clip("abc好", 3, "|").width, 3); // 2.5, rounded up
    EXPECT_EQ(utf8clip("abc好", 3, "|", true, true).width, 2.5);
    EXPECT_EQ(utf8clip("abc好", 2, "|", false).text, "ab|c好|");
    EXPECT_EQ(utf8clip("好", 11).width, 0); // fewer bytes than the limit: the width is not computed
    EXPECT_EQ(utf8clip_Table(eleven + eleven, 11).lines, (std::vector<std::string>{eleven, eleven, ""}));
    EXPECT_EQ(utf8clip_Table("ab", 11).lines, std::vector<std::string>{"ab"});
    EXPECT_EQ(utf8clipOne("一" + emoji + "三四", 2, 2, false), emoji + "三");
    EXPECT_EQ(utf8clipOne("abcd", 1, 1, true), "ab");
}

TEST(Functions, ColourMarkupGivesSegments) {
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

TEST(Functions, NumbersAndTimesAsTexts) {
    for (const auto& [value, text] :
         {std::pair{999, "999"}, {1000, "1,000"}, {1234567, "1,234,567"}, {-999, "-999"}, {-1000, "-1,000"}})
        EXPECT_EQ(CreateCustomerNumber(value), text);
    constexpr int time = 3600 + 2 * 60 + 5;
    EXPECT_EQ(timeConvert(time), "01:02:05");
    EXPECT_EQ(timeConvert1(time), "02:05");
    EXPECT_EQ(timeConvert2(time), "01:02");
    EXPECT_EQ(timeConvert(time, TimePart::Minute), "02");
    EXPECT_EQ(timeConvert(123 * 3600), "123:00:00");
    const std::int64_t midnight = startOfDay(1'700'000'000) + 86400;
    EXPECT_EQ(funcCompareTime(midnight - 60, midnight + 60), -1);
    EXPECT_EQ(funcCompareTime(midnight + 60, midnight - 60), 1);
    EXPECT_EQ(funcCompareTime(midnight, midnight + 86399), 0);
}

TEST(Functions, ForbiddenWordsAreReplacedWhereverTheyStand) {
    Harness::findProjectFiles();
    initcfg();
    const std::string word = GetCfg(cfg_invalidstring)->rows().front().getText("InvalidString");
    const CheckedText checked = String_Check("a" + word + "b" + word);
    EXPECT_EQ(checked.text, "a***b***");
    EXPECT_TRUE(checked.changed);
    EXPECT_FALSE(String_Check("提灯人").changed);
    EXPECT_EQ(String_SubStrNum("0110111", "1"), 5);
}
