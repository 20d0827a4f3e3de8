#include "ui/StringEffect.h"
#include "core/Text.h"
#include "engine/Layout.h"
#include "ScreenStand.h"
#include "ui/MsgBox.h"
#include "ui/SystemTips.h"
#include <gtest/gtest.h>

namespace {
struct Floats : ::testing::Test, ScreenStand {
    // Returns the texts that are floating now, oldest first.
    static std::string shown() {
        std::string texts;
        for (const NodePtr& node : UIManager.MainScene->children())
            if (const auto label = uiOrNull<Label>(node, "Text_1"))
                texts += (texts.empty() ? "" : "|") + label->text();
        return texts;
    }
};

TEST_F(Floats, OnlyOneTextOfTheMainStyleFloatsAtATime) {
    int gone = 0;
    const auto count = [&] { ++gone; };
    StringEffecf_FloatWord(4008, {}, {.callbackfun = count});
    StringEffecf_FloatWord(4010, {}, {.callbackfun = count});
    StringEffecf_FloatWord4String("晚了", {}, {.callbackfun = count});
    EXPECT_EQ(shown(), "金币不足");
    game.run(2);
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(gone, 1);
    StringEffecf_FloatWord(987654); // no such table row: shows nothing and blocks no other text
    StringEffecf_FloatWord(4010, {}, {.speed = 4});
    EXPECT_EQ(shown(), "钻石不足");
    game.run(0.5);
    EXPECT_EQ(shown(), "");
}

TEST_F(Floats, ATextThatCannotBeShownDoesNotBlockTheNext) {
    const auto paths = std::exchange(Files.searchPaths, {});
    const auto report = std::exchange(onMissingNode, nullptr);
    StringEffecf_FloatWord(4008);
    Files.searchPaths = paths;
    onMissingNode = report;
    game.step();
    StringEffecf_FloatWord(4010, {}, {.callbackfun = [] { StringEffecf_FloatWord(4008); }});
    EXPECT_EQ(shown(), "钻石不足");
    game.run(1.8);
    EXPECT_EQ(shown(), "金币不足"); // started by the callback of the previous text
}

TEST_F(Floats, NotesMayOverlapAndHaveTheirOwnStyle) {
    StringEffecf_FloatWord(4008);
    StringEffect_FloatWords2(4064, {}, {.pos = Vec2{284, 320}, .color = Color{0, 229, 32}});
    StringEffect_FloatWords2("生命 %+d", {"+12"}, {.size = 20});
    EXPECT_EQ(shown(), "金币不足|团长不能离开，先把军团交给别人吧|生命 +12");
    StringEffecf_FloatWord(4010);
    EXPECT_EQ(splitText(shown(), "|").size(), 3U);
}

TEST_F(Floats, ASeriesStaysReadableAfterALongFrame) {
    StringEffect_FloatSeries({"一", "二", "三", "四", "五"});
    game.step(3);
    game.run(0.25);
    EXPECT_EQ(shown(), "一|二");
    game.run(1.5);
    EXPECT_TRUE(shown().ends_with("四|五")) << shown();
    StringEffect_EndSeries();
    EXPECT_EQ(shown(), "") << "the texts were about a hero who is no longer on screen";
}

TEST_F(Floats, EachFloatingTextRemovesTheBusyOverlay) {
    for (int round = 0; round < 2; ++round) { // the second text is dropped, because the first still floats
        UIManager_Show("Loading");
        StringEffecf_FloatWord(4008);
        EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    }
    UIManager_Show("Loading");
    StringEffect_FloatWords2("灯");
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
}

TEST_F(Floats, ALongTextFloatsWithoutTheStripBehindIt) {
    std::string text = "a"; // half a letter wide
    for (int i = 0; i < 29; ++i) text += "灯";
    for (const auto& [more, visible] : {std::pair{"", true}, {"a", false}}) {
        StringEffecf_FloatWord4String(text + more);
        EXPECT_EQ(uiOrNull(UIManager.MainScene, "Sprite_1")->visible(), visible);
        game.run(2);
    }
}

TEST_F(Floats, LabelsTakeTextSizeAndColourOfARow) {
    Label label;
    StringEffecf_SetStringToCfg(label, 3001, {50, 60});
    EXPECT_EQ(label.text(), "花费50钻石购买60点体力吗？\n（今天已购买%d次）");
    EXPECT_EQ(label.style().size, 24);
    EXPECT_EQ(label.color(), (Color{229, 229, 229}));
    StringEffecf_SetStringToCfg(label, 987654);
    EXPECT_EQ(label.style().size, 24);
}

TEST_F(Floats, TipsOfTheServerFloatOrOpenABox) {
    const struct {
        int type, position, strId;
        const char *text, *floats, *box;
    } cases[] = {
        {TipType_Operate, InfoPos_CenterTip, 4008, "", "金币不足", ""},
        {TipType_Operate, InfoPos_CenterTip, 4003, "7", "已有这位英雄，化作7颗灵魂石", ""},
        {TipType_Operate, InfoPos_CenterTip, 4003, "", "已有这位英雄，化作%d颗灵魂石", ""},
        {TipType_Operate, InfoPos_MsgBox, 4008, "", "", "提示:金币不足"},
        {TipType_Operate, InfoPos_MsgBox, 4008, "停机", "", "提示:停机"},
        {TipType_Operate, InfoPos_MouseTrack, 4008, "", "", ""},
        {TipType_Operate, InfoPos_CenterTip | InfoPos_MsgBox, 4008, "", "", ""},
        {TipType_System, InfoPos_CenterTip, 4008, "", "", ""},
    };
    for (const auto& tip : cases) {
        *MsgBox = {};
        func_MsgId_Common_SystemTipsRespond(tip.type, tip.position, tip.strId, tip.text);
        EXPECT_EQ(shown(), tip.floats);
        const auto& said = MsgBox->tabMsgInfo;
        EXPECT_EQ(said.empty() ? "" : MsgBox->title + ":" + said[0].text, tip.box);
        game.run(2);
    }
}

TEST_F(Floats, ATextFromBeforeAFightGoesOnAfterIt) {
    StringEffecf_FloatWord(4008);
    game.run(0.3);
    Director::get().pushScene(std::make_shared<Scene>());
    game.run(2);
    Director::get().popScene();
    game.step();
    EXPECT_EQ(shown(), "金币不足");
    game.run(2);
    StringEffecf_FloatWord(4010);
    EXPECT_EQ(shown(), "钻石不足");
}

TEST_F(Floats, ALongTipWrapsWithinTheScreen) {
    std::string text;
    for (int i = 0; i < 80; ++i) text += "灯";
    StringEffecf_FloatWord4String(text);
    const auto label = uiOrNull<Label>(UIManager.MainScene, "Text_1");
    EXPECT_LE(label->size().width, 800);
    EXPECT_GT(label->size().height, 2 * label->style().size);
}

} // namespace
