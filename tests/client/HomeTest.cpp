// Tests the home screen with an account of the local server: what the screen shows, where its buttons lead,
// and that nothing is left of it after a logout.
#include "client/Home/Home.h"
#include "client/Home/MoneyShare.h"
#include "client/ScreenList.h"
#include "client/Session/NetReceive.h"
#include "client/Session/ThirdPartSDK.h"
#include "engine/Audio.h"
#include "engine/Figure.h"
#include "engine/Views.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/Net.h"
#include "PlayStand.h"
#include "server/Lineup.h"
#include "ui/AudioManager.h"
#include "ui/Screen.h"

struct HomeTest : PlayStand {
    ~HomeTest() override { screenCode = nullptr; }
    std::string team() const { // the names of the heroes' figures, from place 1 to 6
        std::string names;
        for (int i = 1; i <= 6; ++i) {
            const NodePtr stand = widgetInFront("Node_hero" + std::to_string(i));
            names += (stand->children().empty() ? "-" : stand->children()[0]->name.substr(5)) + " ";
            EXPECT_LE(stand->children().size(), 1u);
        }
        return names;
    }
};

TEST_F(HomeTest, ShowsTheAccountAndEveryChangeOfIt) {
    Account& account = login("1001");
    EXPECT_EQ(text("Text_name"), "提灯的阿禾");
    EXPECT_EQ(text("Text_Lv"), "Lv.30");
    EXPECT_EQ(text("BitmapFontLabel_vipLv"), "3");
    EXPECT_NEAR(find<ProgressBar>(UIManager_LoadLayer("Home"), "LoadingBar_exp")->percent(),
                100.0 * account.attr(Player_God_Exp) / GetEntry(cfg_upgrade, 30)->getInt("Exp"), 1);
    EXPECT_EQ(text("BitmapFontLabel_gold"), "350,000");
    EXPECT_EQ(text("BitmapFontLabel_diamond"), "2,500");
    EXPECT_EQ(text("BitmapFontLabel_stamina"), "86/100");
    const int power = getHero()->getLineupPart()->getLineupPower(LineupType::LEVEL);
    EXPECT_EQ(text("BitmapFontLabel_warPower"), std::to_string(power));
    EXPECT_EQ(team(), "01 08 21 07 12 05 ");

    account.name = "阿禾";
    account.attrs[Player_God_Level] = 31;
    account.attrs[Player_God_Gold] = 1'000'999;
    sendMessage(account.playerUpdate({Player_God_Name, Player_God_Level, Player_God_Gold}));
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "LevelUp");
    UIManager_Hide("LevelUp");
    EXPECT_EQ(text("Text_name"), "阿禾");
    EXPECT_EQ(text("Text_Lv"), "Lv.31");
    EXPECT_EQ(text("BitmapFontLabel_gold"), "1,000,999");

    const NodePtr leader = widgetInFront("Node_hero1")->children()[0],
                  stone = widgetInFront("Node_hero2")->children()[0];
    account.of<Lineups>()[LineupType::LEVEL].heroes = {8, 0, 0, 15, 1};
    sendMessage(lineupList(account));
    EXPECT_EQ(team(), "01 08 21 07 12 05 ");
    sendMessage(account.playerUpdate({Player_God_Gold}));
    EXPECT_EQ(team(), "01 08 15 - - - ");
    EXPECT_EQ(widgetInFront("Node_hero1")->children()[0], leader)
        << "a hero who stays in his place keeps his figure";
    EXPECT_EQ(widgetInFront("Node_hero2")->children()[0], stone);
}

TEST_F(HomeTest, ALogoutLeavesNothingOfTheOldPlayerInTheHub) {
    login("1001");
    ThirdPartSDK_Logout();
    game.run(1);
    EXPECT_FALSE(UIManager_IsLoaded("Home"));
    login("new");
    EXPECT_EQ(text("Text_name"), getHero()->getName());
    EXPECT_EQ(text("Text_Lv"), "Lv.1");
    EXPECT_EQ(text("BitmapFontLabel_gold"), "0");
    EXPECT_EQ(text("BitmapFontLabel_stamina"), "50/50");
    EXPECT_EQ(team(), "01 - - - - - ");
    sendMessage(LgcOBuff_New(MsgId_Lgc_Arena_RequestChallengeCount).outputInt(5));
    EXPECT_FALSE(widgetInFront("Image_arenaTip")->visible()) << "the arena opens at a higher level";
    EXPECT_FALSE(EntityClient_Get(1)) << "the data of the first player is gone";
}

TEST_F(HomeTest, EveryLockedPlaceNamesTheLevelItNeeds) {
    Account& account = login("1001");
    account.attrs[Player_God_Level] = 9;
    account.of<Shops>().shelves[ShopType_Secret].closesAt = 0;
    sendChanges();
    const std::pair<const char*, const char*> places[] = {
        {"Button_legion", "军团在战队20级开放"},      {"Button_attack", "进击据点在战队35级开放"},
        {"Button_arena", "竞技场在战队10级开放"},     {"Button_treasure", "战队10级开放"},
        {"Button_virtual", "虚拟试炼在战队18级开放"}, {"Button_zion", "守护灯塔在战队30级开放"}};
    for (const auto& [button, refusal] : places) {
        widgetInFront(button)->visit([&](Node& node) { // taps the label on the button
            if (dynamic_cast<Label*>(&node)) game.tap(node.worldPosition());
        });
        EXPECT_TRUE(isTextShown(refusal)) << button;
        game.run(3);
        EXPECT_FALSE(isTextShown(refusal)) << button;
    }
}

TEST_F(HomeTest, AButtonOpensItsScreenOnceTheHubHasSlidOut) {
    reachLoginScreen();
    static constexpr ScreenCode plain{[]() -> NodePtr { return std::make_shared<Layer>(); }};
    static int asked;
    asked = 0;
    static constexpr ScreenCode mails{.load = [] { return NodePtr(std::make_shared<Layer>()); },
                                      .enter = [] { ++asked; }};
    screenCode = [](std::string_view name) {
        if (name == "MailMain") return &mails;
        return name == "Home" ? findScreen(name) : name == "HeroList" ? &plain : nullptr;
    };
    login("1001");
    ASSERT_TRUE(game.tap("Button_hero"));
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Home") << "the home screen first slides out";
    game.run(1);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "HeroList");
    UIManager_Hide("HeroList");
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Home");
    ASSERT_TRUE(tap("Button_mail"));
    EXPECT_EQ(asked, 1);
    EXPECT_FALSE(UIManager_IsLoaded("MailMain")) << "the screen opens only when the server replies";
}

TEST_F(HomeTest, OnlyTheFirstButtonCountsWhileTheHubSlidesOut) {
    login("1001");
    const Vec2 buttons = widgetInFront("Panel_buttons")->position(),
               role = widgetInFront("Panel_roleinfo")->position();
    int left = 0;
    Home_OnButtonClickedShowHideAnimation([&] { ++left; });
    Home_OnButtonClickedShowHideAnimation([&] { left += 10; });
    game.run(0.3);
    EXPECT_NE(widgetInFront("Panel_buttons")->position(), buttons);
    game.tap("Panel_npc");
    EXPECT_EQ(left, 0);
    game.run(0.6);
    EXPECT_EQ(left, 1);
    EXPECT_FALSE(UIManager_IsLoaded("ChallengeHall")) << "other buttons are ignored meanwhile";
    EXPECT_NE(widgetInFront("Panel_buttons")->position(), buttons)
        << "the buttons don't flash up just before the server's reply opens a screen";
    game.run(1.5);
    EXPECT_EQ(widgetInFront("Panel_buttons")->position(), buttons) << "they return if no screen opens";
    EXPECT_EQ(widgetInFront("Panel_roleinfo")->position(), role);
    Home_OnButtonClickedShowHideAnimation([&] { ++left; });
    game.run(2.5);
    EXPECT_EQ(left, 2);
    EXPECT_TRUE(game.tap("Panel_npc"));
    game.run(1);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "ChallengeHall");
}

TEST_F(HomeTest, ReopeningTheHubShowsEverythingAgain) {
    login("1001");
    UIManager_Hide("Home");
    EXPECT_FALSE(UIManager_IsLoaded("Home"));
    UIManager_Show("Home");
    game.run(1);
    EXPECT_EQ(text("BitmapFontLabel_gold"), "350,000");
    EXPECT_TRUE(widgetInFront("BitmapFontLabel_gold")->visibleInTree());
    EXPECT_EQ(team(), "01 08 21 07 12 05 ");
}

TEST_F(HomeTest, ARedDotAsksItsScreenWhetherToShow) {
    static int asked;
    static std::optional<bool> waits;
    waits = true;
    static constexpr ScreenCode mails{.load = [] { return NodePtr(std::make_shared<Layer>()); },
                                      .hasRedDot = [] { return ++asked, waits; }};
    screenCode = [](std::string_view name) {
        return name == "MailMain" ? &mails : name == "SignIn" ? nullptr : findScreen(name);
    };
    Account& account = login("1001");
    const auto shows = [&](const char* dot) { return widgetInFront(dot)->visible(); };
    EXPECT_TRUE(shows("Image_mailTip"));
    EXPECT_FALSE(UIManager_IsLoaded("MailMain"));

    asked = 0;
    sendMessage(account.playerUpdate({Player_God_Gold, Player_God_Exp, Player_God_Level}));
    EXPECT_EQ(asked, 1) << "the screen is asked only once for several changes";

    waits = false;
    widgetInFront("Image_signTip")->setVisible(true);
    Home_RefreshTip("MailMain");
    EXPECT_FALSE(shows("Image_mailTip"));
    EXPECT_TRUE(shows("Image_signTip")) << "the other red dots stay as they are";

    waits = std::nullopt;
    widgetInFront("Image_mailTip")->setVisible(true);
    Home_InitData();
    game.step();
    EXPECT_TRUE(shows("Image_mailTip")) << "if the screen can't tell, the dot stays as it is";
    EXPECT_FALSE(shows("Image_signTip")) << "without the screen's code there is no red dot";
}

TEST_F(HomeTest, NewGoodsShowARedDotOnlyIfAShopIsUnlocked) {
    Account& account = login("1001");
    const CLgcOBuff news = LgcOBuff_New(MsgId_StoreRefresh).outputByte(1);
    const auto dotAfterNewGoods = [&](int level, int vip) {
        account.attrs[Player_God_Level] = level;
        account.attrs[Player_God_VipLevel] = vip;
        sendChanges();
        UIManager_Hide("LevelUp");
        sendMessage(news);
        return shown("Image_treasureTip");
    };
    EXPECT_FALSE(dotAfterNewGoods(9, 7));
    account.attrs[Player_God_Level] = 10;
    sendChanges();
    UIManager_Hide("LevelUp");
    EXPECT_FALSE(shown("Image_treasureTip")) << "the dot appears only when new goods arrive";
    EXPECT_TRUE(dotAfterNewGoods(10, 7));
    EXPECT_TRUE(dotAfterNewGoods(1, 8));
}

TEST_F(HomeTest, HeroesPauseUntilTheNextRefresh) {
    login("1001");
    const auto paused = [&] { return widgetInFront("Node_hero1")->children()[0]->paused(); };
    Home_PauseAnimation();
    EXPECT_TRUE(paused());
    Home_InitData();
    EXPECT_FALSE(paused());
}

TEST_F(HomeTest, TheMoneyBarPulsesWhatChanged) {
    Account& account = login("1001");
    game.run(1);
    const auto scales = [&] {
        std::string changed;
        for (const char* name :
             {"BitmapFontLabel_gold", "BitmapFontLabel_stamina", "BitmapFontLabel_diamond"})
            changed += widgetInFront(name)->scaleX() > 1.05 ? "*" : "-";
        return changed;
    };
    EXPECT_EQ(scales(), "---");
    account.attrs[Player_God_Gold] += 5;
    sendMessage(account.playerUpdate({Player_God_Gold, Player_God_Exp}));
    EXPECT_EQ(scales(), "*--");
    game.run(1);
    account.attrs[Player_God_Stamina] += 5;
    account.attrs[Player_God_BindMoney] += 5;
    sendMessage(account.playerUpdate({Player_God_Stamina, Player_God_BindMoney}));
    EXPECT_EQ(scales(), "-**");
}

TEST_F(HomeTest, AReconnectBringsWhatHasChangedMeanwhile) {
    Account& account = login("1001");
    account.attrs[Player_God_Gold] = 777;
    Net_Connect();
    ASSERT_TRUE(waitUntil([] { return ClientSession_GetStateId() != ConnectStateType_Play; }) &&
                waitForPlay());
    game.step();
    EXPECT_EQ(text("BitmapFontLabel_gold"), "777");
}

TEST_F(HomeTest, SparklesCanStopAndRestartWithinOneFrame) {
    login("1001");
    const auto parts = [&] { return widgetInFront("Panel_gold")->children().size(); };
    const std::size_t before = parts();
    MoneyShare_StopAnimations("Home");
    EXPECT_EQ(parts(), before - 1);
    MoneyShare_SetData("Home");
    EXPECT_EQ(parts(), before);
}

TEST_F(HomeTest, ACancelledExitQuestionChangesNothing) {
    login("1002");
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    game.run(1);
    game.drag({568, 200}, {568, 400});
    game.run(2);
    const auto list = std::dynamic_pointer_cast<ScrollView>(widgetInFront("scv_heroes"));
    const Vec2 scrolledTo = list->innerOffset();
    AudioManager.pauseBgMusic(); // as on the screen with a battle's result
    game.key(Key::Back);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "HeroList")
        << "replies that come now are meant for this screen";
    ASSERT_TRUE(tap("button_cancel"));
    game.run(2);
    EXPECT_EQ(list->innerOffset(), scrolledTo);
    EXPECT_FALSE(Audio_MusicPlaying());
}

TEST_F(HomeTest, AnExitQuestionCoveredByAScreenDoesNotComeBack) {
    login("1001");
    ASSERT_TRUE(tap("Button_bag"));
    game.key(Key::Back); // opens the exit question, while the home screen still slides out
    ASSERT_TRUE(waitForScreen("Skep"));
    game.run(1);
    UIManager_Hide("Skep");
    game.run(1);
    EXPECT_EQ(frontScreen(), "Home");
}
