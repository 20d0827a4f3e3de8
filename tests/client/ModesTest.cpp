// Plays the trials, the raid boss and the treasure islands like a player: starts fights, returns from them,
// and meets every reason for which the game refuses a fight.
#include "client/Battle/BattleScene.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/StageData/BarrierChoice.h"
#include "client/Virtrial/Virtrial.h"
#include "core/Clock.h"
#include "engine/Figure.h"
#include "game/Scp/Scp.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/EntityClient.h"
#include "player/TreasureOccupyPart.h"
#include "player/VirtrialPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/Treasure.h"
#include "server/Trial.h"

struct ModesTest : PlayStand {
    void waitFor(int weekday, int hour = 12) { // moves the clock to the next such weekday; 1 is Sunday
        std::int64_t now = startOfDay(server.logic.clock()) + 86400 + hour * 3600;
        while (Calendar::of(now).weekday != weekday) now += 86400;
        game.setWallClock(now);
        game.run(2.5);
    }
    static bool dot(std::string_view name) { // is this red dot of the home screen shown?
        return find(UIManager_LoadLayer("Home"), name)->visible();
    }
    void loginAgain(const std::string& user) {
        ThirdPartSDK_Logout();
        game.run(1);
        login(user);
    }
    // Plays the battle from the line-up to its end and closes the victory screen.
    void fightToItsEnd() {
        ASSERT_TRUE(waitForScreen("Lineup"));
        tapBattle();
        ASSERT_TRUE(waitUntil(BattleScene_isStart));
        ASSERT_TRUE(fightToTheEnd());
        game.run(7);
        ASSERT_EQ(frontScreen(), "BattleWin");
        ASSERT_TRUE(tap("btn_close"));
        game.run(1);
    }
};

TEST_F(ModesTest, TheTrialOfTheDayIsFoughtAndSwept) {
    Account& account = login("full");
    waitFor(3); // Tuesday, when only the second kind of trial is open
    ASSERT_TRUE(tap("Button_virtual"));
    ASSERT_TRUE(waitForScreen("VirtrialOne"));
    ASSERT_TRUE(tap("btn_plan"));
    ASSERT_TRUE(waitForScreen("VirtrialPlan"));
    EXPECT_FALSE(game.tap("image1")) << "this trial isn't open today";
    ASSERT_TRUE(tap("image2"));
    ASSERT_TRUE(waitForScreen("VirtrialMain"));
    EXPECT_EQ(text("lab_times"), "3/3");
    const NodePtr hardest = std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_1"))->item(4);
    EXPECT_EQ(find<Image>(hardest, "img_star3")->picture()->name, "Image/common/star_list_on");

    ASSERT_TRUE(tap("btn_battle"));
    ASSERT_TRUE(waitForScreen("Barrier"));
    EXPECT_EQ(text("lab_zj"), "虚拟试炼-" + GetEntry(cfg_virtrialbarrier, 6)->getText("Name"));
    ASSERT_TRUE(tap("btn_battal"));
    fightToItsEnd();
    EXPECT_EQ(frontScreen(), "VirtrialMain");
    EXPECT_EQ(text("lab_times"), "2/3");
    EXPECT_EQ(account.of<Trials>().attemptsUsed, (std::array{0, 1, 0}));

    ASSERT_TRUE(tap("btn_battle"));
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    game.run(3);
    ASSERT_TRUE(tap("btn_pause") && tap("img_stop"));
    game.run(0.5);
    ASSERT_EQ(frontScreen(), "VirtrialMain");
    EXPECT_EQ(text("lab_times"), "1/3") << "a fight that was given up uses an attempt";
    account.of<Trials>().attemptsUsed[1] = 3; // no attempts left, but the client still shows some
    ASSERT_TRUE(tap("btn_battle"));
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    tapBattle();
    game.run(0.5);
    EXPECT_TRUE(isTextShown("今天的挑战次数用完了"));
    game.run(3);
    account.of<Trials>().attemptsUsed[1] = 1;
    sendChanges();
    for (const char* screen : {"Lineup", "Barrier"}) UIManager_Hide(screen);

    ASSERT_TRUE(tap("btn_battle"));
    ASSERT_TRUE(waitForScreen("Barrier"));
    ASSERT_TRUE(tap("btn_raidsnum")) << "sweeps with all attempts that are left";
    ASSERT_TRUE(waitForScreen("Reward"));
    UIManager_Hide("Reward");
    UIManager_Hide("Barrier");
    ASSERT_TRUE(waitForScreen("VirtrialMain"));
    EXPECT_EQ(text("lab_times"), "0/3");
    expectRefusal("btn_battle", "今天的试炼次数用完了");
    for (const int otherKind : {VIRTRIAL_STRONG, VIRTRIAL_GODDESS})
        EXPECT_EQ(getHero()->getVirtrialPart()->getTrialLeftTimes(otherKind), 3);
    EXPECT_FALSE(dot("Image_virtualTip")) << "nothing is left today";
    loginAgain("full");
    EXPECT_EQ(getHero()->getVirtrialPart()->getTrialLeftTimes(VIRTRIAL_LIMITS), 0);
    EXPECT_FALSE(dot("Image_virtualTip"));
    waitFor(1);
    EXPECT_TRUE(dot("Image_virtualTip"));
    EXPECT_EQ(getHero()->getVirtrialPart()->getTrialLeftTimes(VIRTRIAL_LIMITS), 3)
        << "the attempts are back on another day";
    ASSERT_TRUE(tap("Button_virtual"));
    EXPECT_TRUE(waitForScreen("VirtrialAll")) << "all trials are open on Sunday";
}

TEST_F(ModesTest, TheTrialOnScreenStillOpensAfterMidnight) {
    login("full");
    // Shows the trial of Saturday until after midnight. Although Sunday has other trials, too, the one on
    // screen must still open.
    waitFor(7);
    ASSERT_TRUE(tap("Button_virtual"));
    ASSERT_TRUE(waitForScreen("VirtrialOne"));
    game.setWallClock(server.logic.clock() + 86400);
    game.run(2.5);
    ASSERT_TRUE(tap("btn_enter"));
    ASSERT_TRUE(waitForScreen("VirtrialMain"));
    EXPECT_EQ(Virtrial->curBarrier, VIRTRIAL_GODDESS);
    // On Monday it is closed, and the player is told so: he still has all attempts.
    ASSERT_TRUE(tap("btn_battle") && waitForScreen("Barrier"));
    game.setWallClock(server.logic.clock() + 86400);
    game.run(2.5);
    EXPECT_EQ(text("lab_lefttimes"), "3/3");
    for (const char* button : {"btn_raids", "btn_raidsnum"})
        expectRefusal(button, "这场挑战今天已经结束，看看现在开放的吧");
}

TEST_F(ModesTest, AReconnectKeepsATrialsAttemptsAndStars) {
    login("full");
    waitFor(3);
    ASSERT_TRUE(tap("Button_virtual") && waitForScreen("VirtrialOne"));
    ASSERT_TRUE(tap("btn_enter") && waitForScreen("VirtrialMain"));
    ASSERT_TRUE(tap("btn_battle") && waitForScreen("Barrier"));
    ASSERT_EQ(text("lab_lefttimes"), "3/3");
    loseConnection();
    ASSERT_TRUE(tap("btn_raids"));
    reconnect();
    game.run(1);
    EXPECT_EQ(text("lab_lefttimes"), "3/3");
    EXPECT_TRUE(shown("btn_raids")) << "its stars are still known";
}

TEST_F(ModesTest, AfterAReconnectTheRaidBossHasTheAttemptsThatASweepHasLeft) {
    Account& account = login("1002");
    for (int stage = 2001; stage < 2100; ++stage) account.of<Stages>().records[stage].stars = 3;
    sendChanges();
    ASSERT_TRUE(tap("Button_attack") && waitForScreen("FortfieldPointBossInfo"));
    ASSERT_TRUE(tap("Button_challenge") && tap("Button_difficultyLv") && waitForScreen("Barrier"));
    loseReplyTo([this] { return tap("btn_raids"); });
    game.run(1);
    ASSERT_EQ(account.of<BossTries>().attemptsUsed, 1);
    EXPECT_EQ(text("lab_lefttimes"), "1/2");
}

TEST_F(ModesTest, ModesAndTrialsOpenAtTheirLevels) {
    Account& account = login("1001");
    const auto reachLevel = [&](int level) {
        account.attrs[Player_God_Level] = level;
        sendChanges();
        game.run(1);
        UIManager_Hide("LevelUp");
        game.run(0.5);
    };
    reachLevel(17);
    expectRefusal("Button_virtual", "虚拟试炼在战队18级开放");
    reachLevel(34);
    expectRefusal("Button_attack", "进击据点在战队35级开放");
    waitFor(2);
    ASSERT_TRUE(tap("Button_virtual"));
    ASSERT_TRUE(tap("btn_enter"));
    ASSERT_TRUE(waitForScreen("VirtrialMain"));
    const auto rows = std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_1"));
    ASSERT_EQ(rows->count(), 5);
    EXPECT_TRUE(find<Widget>(rows->item(1), "btn_battle")->touch())
        << "the second difficulty opens at level 30";
    EXPECT_FALSE(find<Widget>(rows->item(2), "btn_battle")->touch());
    EXPECT_EQ(find<Label>(rows->item(2), "lab_limit")->text(), "45级开放");
}

TEST_F(ModesTest, TheRaidBossHasTwoTriesADay) {
    Account& account = login("1002");
    waitFor(4);
    EXPECT_TRUE(dot("Image_attackTip"));
    const int gold = account.count(GoodsId_Gold), stamina = account.attr(Player_God_Stamina);
    const int boss = AttackOnFortfieldPoint->bossIndex;
    EXPECT_EQ(boss % 6, 1) << "the server sends the boss after the login";
    ASSERT_TRUE(tap("Button_attack"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    EXPECT_EQ(text("BitmapFontLabel_challengeCnt"), "2");
    ASSERT_TRUE(tap("Button_attackPlan"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossShow"));
    const Calendar tomorrow = Calendar::of(server.logic.clock() + 86400);
    EXPECT_EQ(text("Text_deadLine1"),
              std::to_string(tomorrow.month) + "月" + std::to_string(tomorrow.day) + "日5点进击");
    ASSERT_TRUE(tap("Button_return"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));

    ASSERT_TRUE(tap("Button_challenge"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossDifficultyShow"));
    ASSERT_TRUE(tap("Button_difficultyLv"));
    ASSERT_TRUE(waitForScreen("Barrier"));
    ASSERT_TRUE(tap("btn_battal"));
    fightToItsEnd();
    EXPECT_EQ(frontScreen(), "FortfieldPointBossInfo");
    EXPECT_EQ(account.of<BossTries>().attemptsUsed, 1);
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, 1);
    EXPECT_EQ(text("BitmapFontLabel_challengeCnt"), "1");
    EXPECT_GT(account.count(GoodsId_Gold), gold);
    EXPECT_EQ(getHero()->getInt(Player_God_Gold), account.count(GoodsId_Gold));
    EXPECT_LT(account.attr(Player_God_Stamina), stamina);

    for (int stage = 2001; stage < 2100; ++stage) account.of<Stages>().records[stage].stars = 3;
    sendChanges();
    ASSERT_TRUE(tap("Button_challenge"));
    ASSERT_TRUE(tap("Button_difficultyLv"));
    ASSERT_TRUE(waitForScreen("Barrier"));
    EXPECT_EQ(text("lab_lefttimes"), "1/2");
    EXPECT_TRUE(shown("btn_raidsnum"));
    ASSERT_TRUE(tap("btn_raids"));
    ASSERT_TRUE(waitForScreen("Reward"));
    EXPECT_EQ(account.of<BossTries>().attemptsUsed, 2);
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, 0);
    for (const char* screen : {"Reward", "Barrier"}) UIManager_Hide(screen);
    ASSERT_TRUE(tap("Button_close")) << "the list of difficulties is still open";
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    EXPECT_EQ(text("BitmapFontLabel_challengeCnt"), "0");
    expectRefusal("Button_challenge", "今天的进击次数用完了");
    ASSERT_TRUE(tap("Button_return"));
    ASSERT_TRUE(waitForScreen("Home"));
    EXPECT_FALSE(dot("Image_attackTip"));
    loginAgain("1002");
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, 0);
    EXPECT_FALSE(dot("Image_attackTip"));
    ASSERT_TRUE(tap("Button_attack"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    waitFor(5, 4);
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, 0) << "the attempts come back at five o'clock, not before";
    const auto figure = [&] {
        std::string name;
        widgetInFront("Node_boss1")->visit([&](Node& node) {
            if (dynamic_cast<Figure*>(&node)) name = node.name;
        });
        return name;
    };
    const std::string before = text("Text_skillInfo"), figureBefore = figure();
    waitFor(6, 6);
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, 2);
    EXPECT_NE(AttackOnFortfieldPoint->bossIndex, boss);
    ASSERT_TRUE(tap("Button_return"));
    ASSERT_TRUE(tap("Button_attack"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    EXPECT_EQ(text("BitmapFontLabel_challengeCnt"), "2");
    EXPECT_NE(text("Text_skillInfo"), before) << "the screen shows another boss";
    EXPECT_NE(figure(), figureBefore);
}

TEST_F(ModesTest, OpenScreensChangeWithTheRaidBoss) {
    login("1002");
    waitFor(4, 4);
    UIManager_Show("FortfieldPointBossShow");
    const auto image = std::dynamic_pointer_cast<Image>(widgetInFront("Image_bossName1"));
    const auto next = [&] { return image->picture()->name; };
    const std::string before = next();
    const auto expectNextOn = [&](std::int64_t time) {
        const Calendar day = Calendar::of(time);
        EXPECT_EQ(text("Text_deadLine1"),
                  std::to_string(day.month) + "月" + std::to_string(day.day) + "日5点进击");
    };
    expectNextOn(server.logic.clock());
    game.setWallClock(server.logic.clock() + 3600);
    game.run(2.5);
    EXPECT_NE(next(), before) << "at five o'clock this boss has come";
    expectNextOn(server.logic.clock() + 86400);

    UIManager_Hide("FortfieldPointBossShow");
    UIManager_Show("FortfieldPointBossDifficultyShow");
    game.setWallClock(server.logic.clock() + 86400);
    game.run(2.5);
    ASSERT_TRUE(tap("Button_difficultyLv") && waitForScreen("Barrier"));
    EXPECT_EQ(Barrier_GetData().barrierid,
              GetEntry(cfg_attackonfortfield, AttackOnFortfieldPoint->bossIndex)->getInt("elitebarrierId"));
}

TEST_F(ModesTest, GivingUpTheRaidBossUsesOneAttempt) {
    login("1002");
    ASSERT_TRUE(tap("Button_attack") && waitForScreen("FortfieldPointBossInfo"));
    ASSERT_TRUE(tap("Button_challenge") && tap("Button_difficultyLv") && waitForScreen("Barrier"));
    ASSERT_TRUE(tap("btn_battal") && waitForScreen("Lineup"));
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    game.run(3);
    ASSERT_TRUE(tap("btn_pause") && tap("img_stop"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    EXPECT_EQ(text("BitmapFontLabel_challengeCnt"), "1");
}

TEST_F(ModesTest, AnIslandIsWonHeldAndPaysOut) {
    reachLoginScreen();
    server.logic.account("full").of<Islands>() = {};
    Account& account = login("full");
    account.attrs[Player_God_Level] = 30; // at level 30 the player may send out one army
    UIManager_Show("TreasureHome");
    sendChanges();
    game.run(1);
    UIManager_Hide("LevelUp");
    ASSERT_TRUE(waitForScreen("TreasureHome"));
    EXPECT_EQ(text("Text_Army"), "0/1");
    expectRefusal("Panel_Node3", "这处宝藏在战队40级开放");
    ASSERT_TRUE(tap("Panel_Node1"));
    ASSERT_TRUE(waitForScreen("TreasureMonster"));
    ASSERT_TRUE(tap("Image_War"));
    fightToItsEnd();
    ASSERT_EQ(frontScreen(), "TreasureHome");
    EXPECT_TRUE(account.of<Islands>().islands[1].won);

    ASSERT_TRUE(tap("Panel_Node1"));
    ASSERT_TRUE(waitForScreen("TreasureOccupy"));
    ASSERT_TRUE(tap("CheckBox_1")) << "a tap on the chosen duration deselects it";
    expectRefusal("Button_OK", "先选好占领多久");
    ASSERT_TRUE(tap("CheckBox_2"));
    const std::string promised = text("Text_Gold2");
    ASSERT_TRUE(tap("Button_OK"));
    ASSERT_TRUE(waitForScreen("TreasureHome"));
    EXPECT_EQ(text("Text_Gold"), promised);
    EXPECT_EQ(text("Text_Army"), "1/1");
    game.run(2);
    EXPECT_EQ(text("Text_Timer").substr(0, 7), "02:59:5");
    account.of<Islands>().islands[2].won = true;
    sendChanges();
    game.run(3);
    expectRefusal("Panel_Node2", "队伍都已经派出去了");

    TreasureOccupyPart& part = *getHero()->getTreasureOccupyPart();
    const auto pass = [&](int seconds) { // sets the wall clock, not the timers, as if the device had slept
        game.setWallClock(account.of<Islands>().islands[1].startTime + seconds);
        game.run(0.1);
    };
    pass(3 * 3600 - 2);
    EXPECT_EQ(part.getCanRewardNodeCount(), 0);
    EXPECT_EQ(text("Text_Timer"), "00:00:02");
    game.run(5.5);
    EXPECT_EQ(part.getCanRewardNodeCount(), 1);
    EXPECT_TRUE(shown("Image_Reward")) << "the reward can be collected as soon as the countdown has ended";
    loginAgain("full");
    EXPECT_TRUE(dot("Image_takenupTip"));
    UIManager_Show("TreasureHome");
    ASSERT_TRUE(waitForScreen("TreasureHome"));
    EXPECT_EQ(text("Text_Army"), "1/1");
    const int gold = account.count(GoodsId_Gold);
    ASSERT_TRUE(tap("Panel_Node1"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_EQ(account.count(GoodsId_Gold), gold + 18 * 1000);
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("TreasureHome"));
    EXPECT_EQ(text("Text_Army"), "0/1");
    EXPECT_FALSE(dot("Image_takenupTip"));
}
