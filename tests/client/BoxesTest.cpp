// Tests the boxes and overlays that all screens use: message boxes, boxes that show rewards, the "Loading"
// overlay and the box that asks before the game ends.
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "TempPath.h"
#include "ui/AnimationManager.h"
#include "ui/ExitBox.h"
#include "ui/Loading.h"
#include "ui/MsgBoxEx.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include <cmath>
#include <gtest/gtest.h>

// Drives the game's real boxes and overlays through a simulated game: each test opens a box by
// name, lets a fixed amount of game time pass, taps buttons by name and checks what is on screen
// and which callbacks ran. GoogleTest builds a fresh fixture for each test, so the constructor
// starts the game and ends the start scene, and the destructor shuts the game down. The log is
// global, so its console output is switched back on at the end. Opening and closing take time,
// which is why most taps stand between two runs of half a second.
struct BoxesTest : testing::Test {
    Harness game;
    BoxesTest() {
        Harness::findProjectFiles();
        Log.toConsole = false;
        Settings.writablePath = tempPath();
        Nimbus_Start();
        NimbusInit();
        StartScene_End();
    }
    ~BoxesTest() override {
        Nimbus_End();
        Log.toConsole = true;
    }
    // A screen that is loaded but covered by another counts as not shown, because it is not
    // running. The loaded check comes first so that merely asking does not load the screen.
    static bool shows(const std::string& screen) {
        return UIManager_IsLoaded(screen) && UIManager_LoadLayer(screen)->running();
    }
    // Searches the scene that is on top now, so the named node must exist there. After a scene is
    // pushed, the same name can lead to a different node.
    Node& node(const char* name) { return *game.scene().find(name); }
    static RichText& messageText() { return *find<RichText>(UIManager_LoadLayer("MsgBox"), "text_info"); }
};

TEST_F(BoxesTest, AMessageBoxAnswersOnceAfterItHasClosed) {
    // While a battle is paused, all animations stand still. The box must open and close even then.
    for (const bool paused : {false, true}) {
        SCOPED_TRACE(paused);
        Director::get().setPaused(paused);
        std::string answers;
        const auto answer = [&](const char* text) {
            // The callback looks at the box itself when it runs, so an answer given before the box
            // has gone leaves "too early" in the text and fails the comparison.
            return [&answers, text] { answers += shows("MsgBox") ? "too early" : text; };
        };
        // The data is set once but the box is shown twice, so both callbacks must survive the
        // first closing.
        MsgBox_SetData(
            {.tabMsgInfo = {{3001, {50, 120, 2}}}, .funOk = answer("ok "), .funCancel = answer("cancel ")});
        for (const char* button : {"button_ok", "button_cancel"}) {
            UIManager_Show("MsgBox");
            game.run(0.5);
            EXPECT_TRUE(game.tap(button));
            game.tap("button_ok"); // ignored, because the box is closing
            game.run(0.5);
        }
        EXPECT_EQ(answers, "ok cancel ");
    }
}

TEST_F(BoxesTest, TwoFingersCloseABoxOnce) {
    int closed = 0;
    const auto close = [&] { AnimationManager.closeWindowAnimation(game.scene(), [&] { ++closed; }); };
    for (const bool paused : {false, true}) {
        Director::get().setPaused(paused);
        close(), close();
        game.run(0.5);
        // The counter runs on across both rounds: two calls to close add one in the first round
        // and one more in the paused round, which makes 2.
        EXPECT_EQ(closed, paused ? 2 : 1);
    }
}

// The player confirms a purchase, and while the box is still closing, another box or screen opens. His answer
// must count all the same.
TEST_F(BoxesTest, AnAnswerCountsWhateverOpensWhileTheBoxCloses) {
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"nothing", [] {}},
        {"another text", [] { MsgBox_ShowText("提示", "第二条"); }},
        {"a page", [] { UIManager_Show("Home"); }},
        {"a page and another text",
         [] {
             UIManager_Show("Home");
             MsgBox_ShowText("提示", "第二条");
         }},
    };
    for (const auto& [what, interrupt] : cases) {
        SCOPED_TRACE(what);
        std::string answers;
        UIManager_Show("Login");
        // The answer opens a box of its own, which has to coexist with whatever the interruption
        // has already opened.
        MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}, .funOk = [&] {
                            answers += shows("MsgBox") ? "too early " : "bought ";
                            MsgBox_ShowText("提示", "买到了");
                        }});
        UIManager_Show("MsgBox");
        game.run(0.5);
        ASSERT_TRUE(game.tap("button_ok"));
        // Runs right after the tap with no time in between, so the box is still closing at this
        // moment.
        interrupt();
        game.run(0.5);
        EXPECT_EQ(answers, "bought ");
        std::string read;
        while (shows("MsgBox")) {
            read += messageText().elements()[0].text + " ";
            ASSERT_TRUE(game.tap("button_ok"));
            game.run(0.5);
        }
        // The text shown by the callback comes first, although the interruption asked for its text
        // earlier. The word "text" in the case name decides whether a second message is expected.
        EXPECT_EQ(read, std::string(what).find("text") == std::string::npos ? "买到了 " : "买到了 第二条 ");
        UIManager_Hide("Home");
        EXPECT_FALSE(shows("MsgBox"));
    }
}

// A question that is covered by a screen or a battle can still be answered afterwards, and so can a question
// asked meanwhile.
TEST_F(BoxesTest, CoveredQuestionsCanStillBeAnswered) {
    const auto battle = std::make_shared<Scene>();
    std::string answers;
    const auto ask = [&](const char* name) {
        MsgBox_SetData(
            {.tabMsgInfo = {{3001, {50, 120, 2}}}, .funOk = [&answers, name] { answers += name; }});
        UIManager_Show("MsgBox");
        game.run(0.5);
    };
    const auto answerAll = [&] {
        while (shows("MsgBox")) {
            // A failed tap returns from the lambda, so a box that cannot be answered does not keep
            // the loop running forever.
            ASSERT_TRUE(game.tap("button_ok"));
            game.run(0.5);
        }
    };
    UIManager_Show("Login");
    ask("one ");
    // The first question stays in the scene below while the second is asked on top of the battle.
    // After the pop both are answered in the order in which they were asked.
    Director::get().pushScene(battle);
    ask("two ");
    Director::get().popScene();
    answerAll();
    EXPECT_EQ(answers, "one two ");

    answers = "";
    ask("one ");
    UIManager_Show("Home");
    EXPECT_FALSE(shows("MsgBox"));
    ask("two "); // this box blocks the new screen until it is answered
    answerAll();
    // The order is reversed here: the second question lies over the new page and is answered
    // first, then the covered one comes back.
    EXPECT_EQ(answers, "two one ");

    answers = "";
    ask("one ");
    UIManager_Show("MapMain");
    UIManager_Hide("MapMain");
    answerAll();
    EXPECT_EQ(answers, "one ");

    answers = "";
    ask("one ");
    ask("two ");
    UIManager_Hide("MsgBox"); // withdraws the first question, which is on screen
    game.run(0.5);
    answerAll();
    EXPECT_EQ(answers, "two ");
}

TEST_F(BoxesTest, ALongQueueDropsOldMessagesButNoQuestions) {
    bool bought = false;
    MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}});
    UIManager_Show("MsgBox");
    // This question is set while another box is open and gets no show call of its own, so it has
    // to wait in the queue ahead of the flood of messages.
    MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}, .funOk = [&] { bought = true; }});
    for (int i = 1; i <= 10'000; ++i) MsgBox_ShowText("提示", std::to_string(i));
    int taps = 0;
    // The limit of 20 taps ends the loop even if no message was dropped. Otherwise it would have
    // to tap through thousands of boxes.
    for (; shows("MsgBox") && taps < 20; ++taps) {
        game.run(0.5);
        if (messageText().elements()[0].text == "10000") break;
        EXPECT_TRUE(game.tap("button_ok"));
        game.run(0.5);
    }
    EXPECT_LE(taps, 10);
    EXPECT_EQ(messageText().elements()[0].text, "10000") << "the latest message is shown";
    EXPECT_TRUE(bought) << "a question is never dropped";
}

TEST_F(BoxesTest, ALogoutCancelsAnAnswerWhoseBoxIsStillClosing) {
    bool bought = false;
    MsgBox_SetData({.tabMsgInfo = {{3001, {50, 120, 2}}}, .funOk = [&] { bought = true; }});
    UIManager_Show("MsgBox");
    game.run(0.5);
    ASSERT_TRUE(game.tap("button_ok"));
    ThirdPartSDK_ReturnToLogin();
    // One second is twice the time other tests allow for closing, so a callback that was merely
    // late would be noticed.
    game.run(1);
    EXPECT_FALSE(bought);
}

TEST_F(BoxesTest, RewardsThatComeTogetherAreShownOneAfterTheOther) {
    std::string answers;
    for (const int gold : {5, 7}) {
        MsgBoxEx_SetDataEx({.funOk = [&answers, gold] { answers += std::to_string(gold); }},
                           {{GoodsId_Gold, gold}});
        UIManager_Show("MsgBoxEx");
    }
    for (const char* count : {"5", "7"}) {
        // From the second round on, this run covers both the closing of the box just tapped and
        // the opening of the next one.
        game.run(0.5);
        EXPECT_EQ(find<Label>(game.scene().self(), "text_count")->text(), count);
        EXPECT_TRUE(game.tap("button_ok"));
    }
    game.run(0.5);
    EXPECT_EQ(answers, "57");
    EXPECT_FALSE(UIManager_IsLoaded("MsgBoxEx"));
}

TEST_F(BoxesTest, AMessageOfAnyLengthStaysInItsBox) {
    for (const int letters : {4, 60, 2000}) {
        std::string text;
        for (int i = 0; i < letters; ++i) text += "灯";
        MsgBox_ShowText("提示", text);
        game.run(0.5);
        const auto view = find<ScrollView>(game.scene().self(), "scrollview_info");
        const Rect seen = view->worldRect(), words = messageText().worldRect();
        EXPECT_TRUE(node("panel_bg").worldRect().y < seen.y && node("button_ok").worldRect().y < seen.y);
        // The y axis points up, so y plus height is the upper edge. The text must begin inside the
        // view, at least one unit above its lower edge and not above its upper one.
        EXPECT_GE(words.y + words.height, seen.y + 1) << "the beginning of the text is visible";
        EXPECT_LE(words.y + words.height, seen.y + seen.height + 1e-6);
        // Only the text of 2000 letters is taller than the view and has to scroll; those of 4 and
        // 60 letters fit.
        EXPECT_EQ(words.height > seen.height, letters > 100);
        if (letters > 100) {
            view->jumpToBottom();
            EXPECT_NEAR(messageText().worldRect().y, seen.y, 1e-6);
        }
        ASSERT_TRUE(game.tap("button_ok"));
        game.run(0.5);
    }
}

TEST_F(BoxesTest, AMessageBoxWithOneButtonHasItInTheMiddle) {
    // Going back to type 1 after type 2 checks that the layout for two buttons is undone.
    for (const int type : {1, 2, 1}) {
        MsgBox_SetData({.type = type, .tabMsgInfo = {{3001, {50, 120, 2}}}});
        UIManager_Show("MsgBox");
        EXPECT_EQ(node("button_cancel").visible(), type == 2);
        EXPECT_EQ(node("button_ok").position().x, type == 2 ? 312 : 220);
        // The message is set anew in each round, so a second element would mean that the old text
        // was not cleared.
        EXPECT_EQ(static_cast<RichText&>(node("text_info")).elements().size(), 1u);
        UIManager_Hide("MsgBox");
    }
}

// In `cells`, "290:5" means an item cell at the x position 290 that shows the number 5. A single item has no
// number.
TEST_F(BoxesTest, ItemsAreCentredAndACountOfZeroLeavesAGap) {
    const struct {
        std::vector<ItemCount> items;
        std::string cells;
    } cases[] = {
        {{{GoodsId_Gold, 5}}, "290:5 "},
        {{{GoodsId_Gold, 5}, {GoodsId_Diamond, 0}, {2001, 1}}, "160:5 420: "},
        {{{1, 1}, {1, 2}, {1, 3}, {1, 4}, {1, 5}, {1, 6}}, "75: 205:2 335:3 465:4 595:5 725:6 "},
    };
    for (const auto& it : cases) {
        MsgBoxEx_SetDataEx({.titleId = MsgBoxTitle_Reward}, it.items);
        UIManager_Show("MsgBoxEx");
        game.run(1.5);
        std::string cells;
        const auto strip = find<ScrollView>(game.scene().self(), "scv_itemlist");
        const double left = node("panel_bg").fromWorld(strip->worldPosition()).x - strip->size().width / 2;
        game.drag({700, 330}, {400, 330}); // cells out of sight are created when they scroll into view
        game.run(1);
        for (const NodePtr& cell : strip->children()) {
            const auto count = find<Label>(cell, "text_count");
            // Converts the cell's position from the strip to the panel, so the expected numbers do
            // not depend on where the panel stands on the screen.
            const double x = left + cell->position().x;
            cells += std::to_string(std::lround(x)) + ":" + (count->visible() ? count->text() : "") + " ";
        }
        EXPECT_EQ(cells, it.cells);
        EXPECT_TRUE(game.tap("button_ok"));
        game.run(0.5);
        EXPECT_FALSE(UIManager_IsLoaded("MsgBoxEx"));
    }
}

TEST_F(BoxesTest, TheCallbackOfAnItemBoxMayOpenTheNextOne) {
    MsgBoxEx_SetDataEx({.funOk =
                            [] {
                                // Runs while the first box is being finished, so cleaning up that
                                // box must not discard the data set here. The new box has no
                                // callback, which ends the chain.
                                MsgBoxEx_SetDataEx({}, {{GoodsId_Diamond, 7}});
                                UIManager_Show("MsgBoxEx");
                            }},
                       {{GoodsId_Gold, 5}});
    UIManager_Show("MsgBoxEx");
    for (const char* count : {"5", "7"}) {
        game.run(0.5);
        EXPECT_EQ(find<Label>(game.scene().self(), "text_count")->text(), count);
        EXPECT_TRUE(game.tap("button_ok"));
    }
    game.run(0.5);
    EXPECT_FALSE(UIManager_IsLoaded("MsgBoxEx"));
}

TEST_F(BoxesTest, TheBusyOverlayAppearsAfterADelayAndTimesOut) {
    const auto seen = [&] { return shows("Loading") && node("panel_bg").visible(); };
    UIManager_Show("Loading");
    EXPECT_FALSE(game.tap("nothing") || seen());
    game.run(0.4);
    UIManager_Show("Loading"); // restarts both the delay and the timeout
    // Now 0.8 seconds have passed since the first show but only 0.4 since the second. The overlay
    // is still hidden here and visible 0.2 later, so the delay lies between 0.4 and 0.6 seconds.
    game.run(0.4);
    EXPECT_FALSE(seen());
    game.run(0.2);
    EXPECT_TRUE(seen());
    game.run(2.2);
    EXPECT_TRUE(seen());
    // Brings the time since the second show from 2.8 to 3.2 seconds, and the timeout must fall in
    // between. Counted from the first show, it would already have struck at the previous check.
    game.run(0.4);
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));

    // The timeout has unloaded the overlay, so it is loaded again before its times are set. With
    // both at zero it appears at once and stays.
    UIManager_LoadLayer("Loading");
    Loading_SetNetTimeOut(0, 0);
    UIManager_Show("Loading");
    EXPECT_TRUE(seen());
    game.run(60);
    EXPECT_TRUE(seen());
}

TEST_F(BoxesTest, TheWaitOverlayEndsThreeRealSecondsAfterItsLastShow) {
    Director::get().setTimeScale(2);
    UIManager_Show("Wait");
    game.run(2);
    UIManager_Show("Wait");
    // At double speed 2.9 real seconds are 5.8 game seconds, so a timer running on scaled time
    // would already have ended. So would one counting from the first show, 4.9 seconds ago.
    game.run(2.9);
    EXPECT_TRUE(shows("Wait"));
    game.run(0.2);
    EXPECT_FALSE(shows("Wait"));
}

TEST_F(BoxesTest, AnExitBoxThatWasClosedInABattleDoesNotComeBack) {
    UIManager_Show("Login");
    game.key(Key::Back);
    Director::get().pushScene(std::make_shared<Scene>());
    game.key(Key::Back);
    game.run(0.5);
    EXPECT_TRUE(game.tap("button_cancel"));
    Director::get().popScene();
    // Covering and uncovering the scene is what brings covered boxes back, so an exit box left
    // over from before the battle would reappear here.
    UIManager_Show("Home");
    UIManager_Hide("Home");
    EXPECT_FALSE(shows("ExitBox"));
}

TEST_F(BoxesTest, TheExitBoxOpensAndClosesOverAPausedBattle) {
    const auto battle = std::make_shared<Scene>();
    Director::get().pushScene(battle);
    Director::get().setPaused(true);
    for (int time = 0; time < 2; ++time) {
        game.key(Key::Back);
        game.key(Key::Back);
        // No time has passed since the key presses, so the box must have its full size at once
        // instead of growing in an animation.
        EXPECT_EQ(node("panel_bg").scaleX(), 1);
        EXPECT_TRUE(game.tap("button_cancel"));
        // One cancel must leave nothing behind in the battle, even though the key was pressed
        // twice. The second round shows that the box can be opened again afterwards.
        EXPECT_TRUE(battle->children().empty());
    }
    game.key(Key::Back);
    EXPECT_TRUE(game.tap("button_ok"));
    EXPECT_TRUE(Director::get().ended());
}
