#include "engine/Harness.h"
#include "game/Scp/Scp.h"
#include "ui/ForbiddenWords.h"
#include "ui/WrapText.h"
#include <gtest/gtest.h>

TEST(Texts, AreMeasuredAndWrappedByWholeCharacters) {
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

TEST(Texts, ForbiddenWordsAreReplacedWhereverTheyStand) {
    Harness::findProjectFiles();
    initcfg();
    const std::string word = GetCfg(cfg_invalidstring)->rows().front().getText("InvalidString");
    const CheckedText checked = String_Check("a" + word + "b" + word);
    EXPECT_EQ(checked.text, "a***b***");
    EXPECT_TRUE(checked.changed);
    EXPECT_FALSE(String_Check("提灯人").changed);
    EXPECT_EQ(String_SubStrNum("0110111", "1"), 5);
}
