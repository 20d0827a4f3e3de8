// Tests the screen with the player's own data (name, portrait, stamina, sound), and the challenge hall, from
// which he enters game modes such as the arena.
#include "client/Session/NetReceive.h"
#include "client/Session/ThirdPartSDK.h"
#include "game/Goods.h"
#include "game/LgcOBuff.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "PlayStand.h"
#include "ui/AudioManager.h"
#include "ui/Global.h"
#include "ui/HeroHead.h"

struct RoleTest : PlayStand {
    void expectFloat(const std::string& text) {
        game.run(0.3);
        EXPECT_TRUE(isTextShown(text)) << text << " over " << frontScreen();
        game.run(3);
    }
    void rename(const std::string& name) {
        std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_inputname"))->setText(name);
        EXPECT_TRUE(tap("Button_ok"));
    }
    void pass(int seconds) { game.setWallClock(server.logic.clock() + seconds); }
    std::string countdown() const { return text("Text_powerRecover_timeLeft"); }
};

TEST_F(RoleTest, ThePageCountsDownToTheNextPointOfStamina) {
    Account& account = login("1001");
    account.attrs[Player_God_RestoreStaTime] = static_cast<int>(server.logic.clock()) - 98;
    sendChanges();
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitUntil([&] { return frontScreen() == "RoleInfo"; }))
        << "the screen opens when the server has sent its time";
    EXPECT_EQ(text("Text_name"), "提灯的阿禾");
    EXPECT_EQ(text("Text_squadron_lv"), "30");
    EXPECT_EQ(text("Text_squadronexp_max").substr(0, 4), "210/");
    EXPECT_EQ(text("Text_heronum"), "12");
    game.run(1);
    const std::string first = countdown();
    EXPECT_TRUE(first == "04:22" || first == "04:21") << first;
    game.run(1);
    EXPECT_LT(countdown(), first);

    pass(360); // the device has slept, and one point of stamina has come back
    game.run(1);
    EXPECT_GE(countdown(), "04:17");
    EXPECT_LE(countdown(), first);

    account.attrs[Player_God_Stamina] = 100;
    sendChanges();
    game.run(1.1);
    EXPECT_EQ(countdown(), "00:00");
    account.attrs[Player_God_Stamina] = 50;
    account.attrs[Player_God_RestoreStaTime] = static_cast<int>(server.logic.clock());
    sendChanges();
    game.run(2);
    EXPECT_EQ(countdown().substr(0, 4), "05:5")
        << "the countdown starts again when stamina is below its maximum";
}

TEST_F(RoleTest, AfterAChangeOfAccountTheStaminaCountdownIsTheNewOnes) {
    login("1001");
    pass(60);
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    game.run(2);
    ASSERT_TRUE(tap("Button_switchAccount"));
    game.run(1);
    EXPECT_FALSE(UIManager_IsLoaded("RoleInfo"));
    Account& account = login("1002");
    account.attrs[Player_God_RestoreStaTime] = static_cast<int>(server.logic.clock()) - 300;
    sendChanges();
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    game.run(1);
    EXPECT_EQ(countdown().substr(0, 3), "00:") << countdown();
}

TEST_F(RoleTest, SoundSwitchesShowAndChangeTheSettings) {
    AudioManager.effectDie = true;
    login("1001");
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    const auto on = [&](const char* name) {
        return std::dynamic_pointer_cast<CheckBox>(widgetInFront(name))->selected();
    };
    EXPECT_TRUE(on("CheckBox_music"));
    EXPECT_FALSE(on("CheckBox_soundeffect")) << "it was switched off before";
    ASSERT_TRUE(tap("CheckBox_music"));
    ASSERT_TRUE(tap("CheckBox_soundeffect"));
    EXPECT_TRUE(AudioManager.musicDie);
    EXPECT_FALSE(AudioManager.effectDie);
    ASSERT_TRUE(tap("CheckBox_music"));
    EXPECT_FALSE(AudioManager.musicDie);
}

TEST_F(RoleTest, QuittingTheGameAsksFirst) {
    login("1001");
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    for (const char* answer : {"button_cancel", "button_ok"}) {
        ASSERT_TRUE(tap("Button_quit"));
        ASSERT_TRUE(waitForScreen("ExitBox"));
        EXPECT_EQ(text("text_info"), "真的要退出游戏吗？");
        EXPECT_FALSE(Director::get().ended());
        ASSERT_TRUE(tap(answer));
        ASSERT_TRUE(waitForScreen("RoleInfo"));
    }
    EXPECT_TRUE(Director::get().ended());
}

TEST_F(RoleTest, ANewNameIsFreeOnceAndThenCosts) {
    Account& account = login("1001");
    account.attrs[Player_God_Money] = 0;
    account.attrs[Player_God_BindMoney] = 150;
    sendChanges();
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    ASSERT_TRUE(tap("Button_change_nickname"));
    ASSERT_TRUE(waitForScreen("ChangeName"));
    EXPECT_FALSE(widgetInFront("Text_price")->visible());
    const std::pair<const char*, const char*> refusals[] = {{"提灯的阿禾", "新名字和现在的一样"},
                                                            {"阿", "这个名字不能用，换一个吧"},
                                                            {"阿禾!!", "这个名字不能用，换一个吧"},
                                                            {"守灯人老秦", "这个名字已经有人用了"}};
    for (const auto& [name, refusal] : refusals) {
        rename(name);
        expectFloat(refusal);
    }
    ASSERT_TRUE(tap("Button_random"));
    EXPECT_NE(std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_inputname"))->text(),
              "守灯人老秦");
    rename("远方的灯");
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    EXPECT_EQ(text("Text_name"), "远方的灯");
    EXPECT_EQ(account.name, "远方的灯");
    EXPECT_EQ(account.count(GoodsId_Diamond), 150);

    ASSERT_TRUE(tap("Button_change_nickname"));
    ASSERT_TRUE(waitForScreen("ChangeName"));
    EXPECT_EQ(text("Text_price"), "100");
    EXPECT_TRUE(widgetInFront("Text_price")->visible());
    rename("近处的灯");
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    EXPECT_EQ(account.count(GoodsId_Diamond), 50);
    ASSERT_TRUE(tap("Button_change_nickname"));
    ASSERT_TRUE(waitForScreen("ChangeName"));
    rename("别处的灯");
    expectFloat("钻石不足，先补充一些吧");
    EXPECT_EQ(account.name, "近处的灯");
}

TEST_F(RoleTest, AfterEachRefusalAnotherNameCanBeTried) {
    login("1001");
    UIManager_Show("ChangeName");
    const std::pair<int, const char*> codes[] = {{1001, "名字太长或太短了"},
                                                 {1002, "改名没有成功，请稍后再试"},
                                                 {1005, "这个名字不能用，换一个吧"},
                                                 {1006, "钻石不足，先补充一些吧"}};
    for (const auto& [code, reason] : codes) {
        sendMessage(LgcOBuff_New(MsgId_Lgc_Entity_Rename).outputUShort(code));
        expectFloat(reason);
        sendMessage(CLgcOBuff().outputMsgHead(MsgId_Login_ActorRename).outputInt(code));
        expectFloat(reason);
    }
    sendMessage(LgcOBuff_New(MsgId_Lgc_Entity_Rename).outputByte(1)); // cut short
    EXPECT_EQ(frontScreen(), "ChangeName");
    rename("远方的灯");
    EXPECT_TRUE(waitForScreen("Home"));
}

TEST_F(RoleTest, ThePortraitIsChosenAmongTheHeroesOfTheHighestStage) {
    Account& account = login("full");
    ASSERT_TRUE(tap("Panel_portrait"));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    EXPECT_EQ(text("Text_squadronexp_max"), "0/5200");
    ASSERT_TRUE(tap("Button_change_portrait"));
    ASSERT_TRUE(waitForScreen("ChangeHead"));
    EXPECT_FALSE(widgetInFront("Text_tips2")->visible());
    EXPECT_EQ(widgetInFront("Panel_heroPortrait_nest")->children().size(), 29U);
    const NodePtr seventh =
        widgetInFront("Panel_heroPortrait_nest")->children()[1]; // the portraits begin with hero 6
    ASSERT_TRUE(game.tap(*find(seventh, "Image_portrait_hero")));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    EXPECT_EQ(account.attr(Player_God_PortraitId), 7);
    EXPECT_EQ(getHero()->getInt(Player_God_PortraitId), 7);
    const auto portrait = find<Image>(UIManager_LoadLayer("Home"), "Image_portrait");
    const PicturePtr chosen = portrait->picture();
    HeroHead_SetPicture(portrait, 7);
    EXPECT_EQ(chosen, portrait->picture()) << "the home screen shows the new portrait, too";

    getHero()->lgcRequestChangePortrait(200);
    game.run(0.5);
    EXPECT_EQ(account.attr(Player_God_PortraitId), 7) << "a portrait of an unknown hero is refused";
}

TEST_F(RoleTest, TheHallLeadsToTheModes) {
    Account& account = login("1001");
    ASSERT_TRUE(tap("Panel_npc"));
    ASSERT_TRUE(waitForScreen("ChallengeHall"));
    game.run(2);
    ASSERT_TRUE(tap("Panel_card4"));
    ASSERT_TRUE(waitForScreen("SummonUI"));
    UIManager_Hide("SummonUI");
    ASSERT_TRUE(waitForScreen("ChallengeHall"));
    game.run(2);
    account.attrs[Player_God_Level] = 9;
    account.of<Shops>().shelves[ShopType_Secret].closesAt = 0;
    sendChanges();
    const std::pair<const char*, const char*> refusals[] = {
        {"Panel_card3", "战队10级开放"},           {"Panel_card2", "守护灯塔在战队30级开放"},
        {"Panel_card1", "进击据点在战队35级开放"}, {"Panel_card5", "竞技场在战队10级开放"},
        {"Panel_card6", "战队15级开放"},           {"Panel_card7", "虚拟试炼在战队18级开放"}};
    for (const auto& [card, refusal] : refusals) {
        const auto widget = std::dynamic_pointer_cast<Widget>(widgetInFront(card));
        for (int tap = 0; tap < 2; ++tap) { // the first tap moves the card to the middle, the second opens it
            EXPECT_FALSE(isTextShown(refusal)) << card;
            for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) widget->callHandler(phase);
            if (tap == 0) game.run(2);
        }
        expectFloat(refusal);
    }
    ASSERT_TRUE(tap("Button_close"));
    EXPECT_TRUE(waitForScreen("Home"));
}

TEST_F(RoleTest, ASilentServerBlocksNothingAndLateRepliesLeaveNothingBehind) {
    login("1001");
    const auto answers = std::exchange(server.logic.net.onMessage, [](int, int, CLgcIBuff&) {});
    ASSERT_TRUE(tap("Panel_portrait"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "Home") << "the screen doesn't open before the server has sent its time";
    UIManager_Show("ChangeName");
    rename("远方的灯");
    game.run(4);
    EXPECT_EQ(frontScreen(), "ChangeName");
    ASSERT_TRUE(tap("Button_close"));
    server.logic.net.onMessage = answers;
    for (int time = 0; time < 2; ++time)
        sendMessage(
            LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(PartId_RoleInfo).outputUInt(1'700'000'000));
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    ASSERT_TRUE(tap("Button_change_nickname"));
    ASSERT_TRUE(waitForScreen("ChangeName"));
    rename("远方的灯");
    ASSERT_TRUE(waitForScreen("RoleInfo")) << "the lost request doesn't block the next one";
    ASSERT_TRUE(tap("Button_close"));
    EXPECT_TRUE(waitForScreen("Home"));
    const CLgcOBuff time = LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(PartId_RoleInfo).outputUInt(5);
    for (std::size_t bytes = 0; bytes < time.payload().size(); ++bytes) {
        CLgcIBuff reader(time.payload().first(bytes));
        Net_OnReceivedEx(*getHero(), time.id(), reader, 0);
    }
    EXPECT_EQ(frontScreen(), "Home") << "an incomplete message opens no screen";
}
