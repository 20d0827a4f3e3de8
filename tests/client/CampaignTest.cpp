// Plays the campaign from the home screen into a fight: maps, chests, stages, repeating a stage without
// fighting, attempts, stamina, the line-up, and every reason for which the game refuses an action.
#include "client/Lineup/Formation.h"
#include "client/Lineup/Lineup.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/StageData/BarrierChoice.h"
#include "client/StageData/Chapters.h"
#include "client/StageData/StageRecord.h"
#include "core/Scheduler.h"
#include "engine/Figure.h"
#include "engine/Views.h"
#include "engine/Widgets.h"
#include "game/Scp/Scp.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/BarrierPart.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/Lineup.h"
#include "server/Mail.h"
#include "server/Trial.h"
#include "ui/MsgBox.h"
#include <random>

struct CampaignTest : PlayStand {
    Account& openMap(const std::string& user = "1001") {
        Account& account = login(user);
        EXPECT_TRUE(tap("Panel_adventure"));
        game.run(1);
        EXPECT_EQ(frontScreen(), "MapMain");
        return account;
    }
    void openStage(int id) {
        const int type = id > 1000 ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal;
        Barrier_SetData({.barrierid = id, .type = type});
        UIManager_Show("Barrier");
        game.run(1);
        EXPECT_EQ(frontScreen(), "Barrier");
        int stars = 0, drops = 0, monsters = 0;
        const NodePtr layout = loadLayout("Barrier/Barrier").root; // shows no stars
        for (const char* star : {"img1", "img2", "img3"})
            stars += std::dynamic_pointer_cast<Image>(widgetInFront(star))->picture() !=
                     find<Image>(layout, star)->picture();
        for (int place = 1; place <= 5; ++place) {
            drops += shown("Panel_item" + std::to_string(place));
            monsters += shown("Panel_small" + std::to_string(place));
        }
        EXPECT_EQ(stars, findStageRecord(type, id).stars) << "stage " << id;
        EXPECT_EQ(drops, findStage(id)->DropShow.size()) << "stage " << id;
        const auto& all = findStage(id)->MonsterInfo;
        EXPECT_EQ(monsters, all.size() - std::ranges::count(all, 0)) << "stage " << id;
    }
    void set(Account& account, std::map<int, int> attrs) {
        for (const auto& [attr, value] : attrs) account.attrs[attr] = value;
        sendChanges();
    }
    void expectQuestion(const char* words) { // expects this question and answers no
        EXPECT_TRUE(waitForScreen("MsgBox"));
        EXPECT_EQ(question(), words);
        EXPECT_TRUE(tap("button_cancel"));
        game.run(0.5);
    }
    // Expects the client's data to equal the server's.
    void expectAgreement(const Account& account) const {
        const Player& player = *getHero();
        for (const int attr : {Player_God_Gold, Player_God_Stamina, Player_God_BuyStaminaNum,
                               Player_God_Level, Player_God_PassBarrierId, Player_God_PassEliteBariId})
            EXPECT_EQ(player.getInt(attr), account.attr(attr)) << attr;
        EXPECT_EQ(player.getDiamonds(), account.count(GoodsId_Diamond));
        for (const auto& [id, count] : account.items)
            EXPECT_EQ(player.getSkepPart()->getItemCount(id), count) << id;
        const Stages& stages = account.of<Stages>();
        for (int id = 1; id <= 1036; id = id == 110 ? 1001 : id + 1) {
            const StageRecord record =
                findStageRecord(id > 1000 ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal, id);
            const auto found = stages.records.find(id);
            EXPECT_EQ(record.left, stages.attemptsLeft(id)) << id;
            EXPECT_EQ(record.stars, found == stages.records.end() ? 0 : found->second.stars) << id;
        }
        for (int chest = 1; chest <= 18; ++chest)
            EXPECT_EQ(player.getBarrierPart()->getBarrierGetSFlag(chest), stages.chests.contains(chest));
    }
    std::string stack() const {
        std::string names;
        for (const ShownLayer& layer : UIManager_GetCurLayerStack()) names += layer.UIName + " ";
        return names;
    }
};

TEST_F(CampaignTest, ClientAndServerAgreeAlongTheCampaignAndAfterANewLogin) {
    Account& account = openMap();
    ASSERT_TRUE(tap("btn_barrier6")); // the last stage of the second chapter
    game.run(1);
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    ASSERT_TRUE(fightToTheEnd());
    ASSERT_TRUE(waitForScreen("BattleWin"));
    game.run(6);
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("MapMain"));
    EXPECT_EQ(account.of<Mails>().all.back().sender, "阿蜂") << "the character who was freed sends a letter";
    game.run(1);
    EXPECT_EQ(text("lab_chat"), "第三章 " + GetEntry(cfg_stage, 3)->getText("Name"));
    ASSERT_TRUE(tap("btn_elite"));
    ASSERT_TRUE(waitForScreen("EliteMapMain"));
    ASSERT_TRUE(tap("btn_common"));
    ASSERT_TRUE(waitForScreen("MapMain"));
    for (int page = 0; page < 2; ++page) tap("btn_last"), game.run(1);
    ASSERT_TRUE(tap("img_12"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);

    ASSERT_TRUE(tap("btn_barrier2")); // three stars, no attempts left
    ASSERT_TRUE(waitForScreen("Barrier"));
    game.run(1);
    ASSERT_TRUE(tap("btn_buytimes"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    ASSERT_TRUE(tap("btn_raids"));
    ASSERT_TRUE(waitForScreen("Reward"));
    game.tap({568, 20});
    // If repeating the stage has revealed a hidden shop, closes the box that asks whether to visit it.
    for (int times = 0; times < 2; ++times) {
        game.run(1);
        if (frontScreen() == "MsgBox") tap("button_cancel");
    }
    game.tap({568, 20});
    ASSERT_TRUE(waitForScreen("Barrier"));
    ASSERT_TRUE(tap("Image_stamina"));
    ASSERT_TRUE(waitForScreen("StaminaPotions"));
    ASSERT_TRUE(tap("Button_use"));
    game.run(0.5);
    ASSERT_TRUE(tap("Button_close"));
    game.run(0.5);
    set(account, {{Player_God_Stamina, 0}});
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    EXPECT_EQ(account.attr(Player_God_Stamina), 100);
    EXPECT_EQ(account.attr(Player_God_PassBarrierId), 36);
    expectAgreement(account);

    ThirdPartSDK_Logout();
    game.run(1);
    EXPECT_EQ(&login("1001"), &account);
    expectAgreement(account);
    ASSERT_TRUE(tap("Panel_adventure"));
    ASSERT_TRUE(waitForScreen("MapMain"));
    EXPECT_EQ(text("lab_chat"), "第三章 " + GetEntry(cfg_stage, 3)->getText("Name"));
}

TEST_F(CampaignTest, TheMapShowsHowFarThePlayerHasCome) {
    Account& account = openMap();
    EXPECT_EQ(text("lab_chat"), "第二章 萤火林");
    EXPECT_TRUE(shown("btn_last"));
    EXPECT_FALSE(shown("btn_next"));
    expectRefusal("btn_elite", "通关普通第二章后开放精英关卡");
    ASSERT_TRUE(tap("btn_last"));
    game.run(1);
    EXPECT_EQ(text("lab_chat"), "第一章 青麦滩");
    EXPECT_EQ(text("lab_stars"), "14/18");
    EXPECT_TRUE(shown("btn_next"));

    const int diamonds = account.count(GoodsId_Diamond);
    ASSERT_FALSE(game.tap("img_6")) << "this chest has already been opened";
    const auto sparkles = [&] { return widgetInFront("Node_sparkles")->children().size(); };
    EXPECT_EQ(sparkles(), 1U) << "only the chest that can be opened sparkles";
    ASSERT_TRUE(tap("img_12"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_TRUE(account.of<Stages>().chests.contains(2));
    EXPECT_GT(account.count(GoodsId_Diamond), diamonds);
    ASSERT_TRUE(tap("button_ok"));
    game.run(1);
    EXPECT_EQ(sparkles(), 0U);
    ASSERT_FALSE(game.tap("img_12"));
    ASSERT_TRUE(tap("img_18")) << stack() << "a tap shows what the closed chest contains";
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "MsgBoxEx");
    EXPECT_FALSE(shown("node_light")) << "the box only shows the contents, without the effect of a reward";
    EXPECT_EQ(text("text_info1"), "集齐18颗星就能打开");
    EXPECT_FALSE(account.of<Stages>().chests.contains(3));
    ASSERT_TRUE(tap("button_ok"));
    game.run(1);

    // Jumps ahead by several chapters.
    set(account, {{Player_God_PassBarrierId, 80}, {Player_God_PassEliteBariId, 1009}});
    ASSERT_TRUE(tap("btn_elite"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "EliteMapMain");
    EXPECT_EQ(text("lab_chat"), "第二章 萤火林");
    ASSERT_TRUE(tap("btn_common"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "MapMain");
    EXPECT_EQ(text("lab_chat"), "第五章 " + GetEntry(cfg_stage, 5)->getText("Name"));
    set(account, {{Player_God_PassBarrierId, 109}});
    EXPECT_EQ(Chapters_GetNext({}), 110) << "the last stage is also found as the next one";
    ASSERT_TRUE(tap("btn_close"));
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Home");
}

TEST_F(CampaignTest, AChestIsTakenAfterAReconnectThoughItsReplyWasLost) {
    openMap();
    ASSERT_TRUE(tap("btn_last"));
    game.run(1);
    loseReplyTo([this] { return tap("img_12"); });
    ASSERT_TRUE(waitForScreen("MapMain"));
    EXPECT_EQ(text("lab_chat"), "第一章 青麦滩");
    EXPECT_FALSE(game.tap("img_12"));
}

TEST_F(CampaignTest, TheLastEliteChapterOpensAtTheNextLoginWhicheverMapWasOpenedFirst) {
    for (const bool eliteFirst : {false, true}) {
        Account& account = login("1002");
        set(account, {{Player_God_PassBarrierId, 100}, {Player_God_PassEliteBariId, 1030}});
        Chapters_GetNewest({eliteFirst});
        set(account, {{Player_God_PassBarrierId, 110}});
        EXPECT_EQ(Chapters_GetNewest({true}), 5) << "the last chapter opens only at the next login";
        ThirdPartSDK_Logout();
        game.run(1);
    }
}

TEST_F(CampaignTest, ATouchThatOutlastsALogoutDoesNothing) {
    openMap();
    openStage(8);
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    const Rect skill = widgetInFront("Panel_skill1")->worldRect();
    const Vec2 finger{skill.x + skill.width / 2, skill.y + skill.height / 2};
    game.touch(TouchPhase::Began, finger);
    ThirdPartSDK_ReturnToLogin();
    game.run(1);
    game.touch(TouchPhase::Ended, finger);
    EXPECT_EQ(frontScreen(), "Login");
}

TEST_F(CampaignTest, AFreedHeroKeepsHisPortraitIfThePlayerLeavesTheMapWhileItAppears) {
    Account& account = openMap();
    UIManager_Show("Skep");
    set(account, {{Player_God_PassBarrierId, Chapters_GetNext({false})}});
    game.run(1);
    UIManager_Hide("Skep");
    ASSERT_EQ(frontScreen(), "MapMain");
    game.run(0.2); // the portrait is still hidden
    UIManager_Show("Skep");
    game.run(1);
    UIManager_Hide("Skep");
    game.run(1);
    int portraits = 0;
    game.scene().visit([&](Node& node) {
        if (!node.name.starts_with("btn_barrier")) return;
        for (const NodePtr& portrait : node.children()) {
            EXPECT_TRUE(portrait->visible()) << node.name;
            ++portraits;
        }
    });
    EXPECT_GT(portraits, 0);
}

TEST_F(CampaignTest, TheLandscapeOfAChapterReachesAllSidesOfTheScreen) {
    openMap();
    for (const auto& [width, height] : {std::pair{1136, 640}, {2560, 1080}, {3840, 1080}, {2160, 1856}}) {
        Director::get().setScreenSize(width, height);
        game.step();
        const auto pages = std::dynamic_pointer_cast<PageView>(widgetInFront("pageview"));
        const NodePtr chapter = pages->children().at(static_cast<std::size_t>(pages->page()));
        const Rect area = Director::get().visibleArea();
        const double right = area.x + area.width - 1, top = area.y + area.height - 1;
        for (const Vec2 corner : {Vec2{area.x + 1, area.y + 1}, Vec2{right, area.y + 1}, Vec2{right, top}}) {
            const auto isBehind = [corner](const NodePtr& node) {
                const auto* ground = dynamic_cast<Image*>(node.get());
                return ground && ground->picture() && node->worldRect().contains(corner);
            };
            EXPECT_TRUE(std::ranges::any_of(find(chapter, "Node_land")->children(), isBehind))
                << width << " x " << height << " at " << corner.x << ", " << corner.y;
        }
    }
}

TEST_F(CampaignTest, TheLineupAsksAboutFreePlacesAndIsSavedOnceConfirmed) {
    Account& account = openMap();
    ASSERT_TRUE(tap("btn_barrier6"));
    game.run(1);
    EXPECT_EQ(text("lab_zj"), "萤火林-蜂后巢");
    ASSERT_TRUE(tap("btn_battal"));
    game.run(1);
    ASSERT_EQ(frontScreen(), "Lineup");
    EXPECT_EQ(text("labPower"),
              std::to_string(getHero()->getLineupPart()->getLineupPower(LineupType::LEVEL)));
    CardPart& heroes = *getHero()->getCardPart();
    EXPECT_EQ(heroes.getIsCallCard()[0], heroes.findLeadingCard())
        << "the leading hero stays first in the list of heroes";
    expectRefusal("Panel_cell5", "主角是队伍的核心，不能离队");
    expectRefusal("Panel_skill3", "最多带两个技能出战");
    ASSERT_TRUE(tap("Panel_cell9"));
    game.run(0.5);
    ASSERT_TRUE(tap("Panel_skill2")) << "a tap on a chosen skill deselects it";
    ASSERT_TRUE(tap("btn_battle"));
    game.run(0.5);
    EXPECT_EQ(question(), "队伍还没有满六人，就这样定了吗？");
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    EXPECT_EQ(question(), "还能再带一个主角技能，就这样定了吗？");
    const AccountLineup before = account.of<Lineups>()[LineupType::LEVEL];
    EXPECT_EQ(before, createAccount("1001").of<Lineups>()[LineupType::LEVEL])
        << "nothing is saved before the last question is answered";
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.6);
    const AccountLineup saved = account.of<Lineups>()[LineupType::LEVEL];
    EXPECT_EQ(std::ranges::count(saved.heroes, 0), 4);
    EXPECT_EQ(saved.skills, (std::array{2901, 0, 0}));
}

TEST_F(CampaignTest, TheLineupAsksBeforeHeroesOrSkillsAreLeftUnused) {
    login("1001");
    openStage(1);
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    game.run(1);
    const auto tapHero = [&](int place) { // index in the list of heroes
        const int line = place / 4;
        game.tap({678.0 + 113 * (place % 4), 456.0 - 111 * line});
        game.run(0.6);
    };
    tapHero(7);
    EXPECT_TRUE(isTextShown("最多六名英雄上阵"));
    game.run(3);
    tapHero(0);
    EXPECT_TRUE(isTextShown("主角是队伍的核心，不能离队"));
    game.run(3);
    for (const char* skill : {"Panel_skill1", "Panel_skill2"}) tap(skill), game.run(0.3);
    ASSERT_TRUE(tap("btn_battle"));
    expectQuestion("还没有选主角技能，就这样定了吗？");
    ASSERT_TRUE(tap("btn_back"));
    game.run(0.5);

    UIManager_Hide("Barrier");
    ThirdPartSDK_Logout();
    game.run(1);
    login("new"); // this account has two heroes, and only one is in the line-up
    openStage(1);
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    ASSERT_TRUE(tap("btn_battle"));
    expectQuestion("还有英雄没上阵，就这样定了吗？");
}

TEST_F(CampaignTest, AStageReportsMissingAttemptsBeforeMissingStamina) {
    Account& account = openMap();
    openStage(4); // three stars, no attempts left
    EXPECT_FALSE(shown("btn_raids"));
    set(account, {{Player_God_Stamina, 0}});
    expectRefusal("btn_battal", "今天的挑战次数用完了");
    openStage(2); // a small stage, won before: it can't be fought again, although an attempt is left
    EXPECT_TRUE(shown("img2")) << "the stars of a small stage are grey";
    set(account, {{Player_God_Stamina, 50}});
    expectRefusal("btn_battal", "这一关打过一次就好，去看看后面吧");
    openStage(36);
    set(account, {{Player_God_Stamina, 4}});
    ASSERT_TRUE(tap("btn_battal"));
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "MsgBox") << "the box that offers stamina";
    ASSERT_TRUE(tap("button_cancel"));
    game.run(0.5);
    set(account, {{Player_God_BuyStaminaNum, 5}});
    expectRefusal("btn_battal", GetEntry(cfg_string, 1023)->getText("Desc"));
    set(account, {{Player_God_BuyStaminaNum, 0}, {Player_God_Money, 0}, {Player_God_BindMoney, 49}});
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    expectRefusal("button_ok", "钻石不足，没有买成");
}

TEST_F(CampaignTest, AttemptsAreBoughtAndUsedForSweeps) {
    Account& account = openMap();
    openStage(4);
    ASSERT_TRUE(tap("btn_buytimes"));
    game.run(0.5);
    EXPECT_EQ(question(), "花费20钻石重置挑战次数吗？\n（今天已重置0次）");
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    EXPECT_EQ(text("lab_lefttimes"), "10/10");
    EXPECT_EQ(account.count(GoodsId_Diamond), 2480);
    EXPECT_EQ(text("lab_raidsnum"), "扫荡10次");

    set(account, {{Player_God_Stamina, 17}});
    UIManager_Hide("Barrier");
    openStage(4);
    EXPECT_EQ(text("lab_raidsnum"), "扫荡3次");
    const int gold = account.count(GoodsId_Gold), things = thingsOwned(account);
    account.of<FoundShop>().kind = ShopType_Mystery;
    ASSERT_TRUE(tap("btn_raidsnum"));
    ASSERT_TRUE(waitForScreen("Reward"));
    EXPECT_EQ(TimerHandler.scheduler->timeScale(), 1.2);
    EXPECT_EQ(account.count(GoodsId_Gold), gold + 3 * findStage(4)->Money);
    EXPECT_EQ(account.attr(Player_God_Stamina), 2);
    game.run(0.5);
    game.tap({568, 20});
    game.run(1);
    EXPECT_EQ(TimerHandler.scheduler->timeScale(), 1);
    ASSERT_TRUE(waitForScreen("MsgBox")) << "the box that offers to visit the shop";
    ASSERT_TRUE(tap("button_cancel"));
    game.run(0.5);
    const auto rows = std::dynamic_pointer_cast<ListView>(widgetInFront("list_rows"));
    const int loot = thingsShown(rows, "panel_item");
    EXPECT_GT(loot, 0);
    EXPECT_EQ(loot, thingsOwned(account) - things);
    const double end = rows->innerOffset().y;
    game.drag({640, 420}, {640, 220});
    game.run(1);
    EXPECT_EQ(frontScreen(), "Reward") << "a drag scrolls the list and doesn't close the screen";
    EXPECT_NE(rows->innerOffset().y, end);
    game.tap({568, 20});
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Barrier");
    EXPECT_EQ(text("lab_lefttimes"), "7/10");
    EXPECT_EQ(text("lab_raidsnum"), "扫荡0次");
    ASSERT_TRUE(tap("btn_raidsnum"));
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "MsgBox") << "the box that offers stamina";

    set(account, {{Player_God_Stamina, 17}});
    EXPECT_EQ(find<Label>(UIManager_LoadLayer("Barrier"), "lab_raidsnum")->text(), "扫荡3次")
        << "the number changes for any new stamina";
    set(account, {{Player_God_Stamina, 2}});

    const int bought = account.count(GoodsId_Diamond);
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    EXPECT_EQ(account.attr(Player_God_Stamina), 102);
    EXPECT_EQ(account.count(GoodsId_Diamond), bought - 50);
    EXPECT_EQ(text("lab_raidsnum"), "扫荡7次") << "the stage screen uses the new stamina";
    account.of<Stages>().records[4] = {.stars = 3, .attemptsUsed = 10, .purchases = 5};
    sendChanges();
    UIManager_Hide("Barrier");
    openStage(4);
    expectRefusal("btn_buytimes", "今天不能再重置了，VIP等级越高次数越多");

    game.setWallClock(server.logic.clock() + 86400);
    game.run(1);
    EXPECT_EQ(text("lab_lefttimes"), "10/10") << "a new day";
    EXPECT_FALSE(shown("btn_buytimes"));
    const int diamonds = account.count(GoodsId_Diamond);
    getHero()->getBarrierPart()->requestBuyEliteTimes(4);
    game.run(0.5);
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds) << "attempts can't be bought while all are left";
}

TEST_F(CampaignTest, ADoubleTapShowsAllTheLootWithoutClosingIt) {
    Account& account = openMap();
    account.of<Stages>().records[4].attemptsUsed = 0;
    sendChanges();
    openStage(4);
    for (const Vec2 place : {Vec2{568, 20}, {500, 400}}) {
        ASSERT_TRUE(tap("btn_raids"));
        ASSERT_TRUE(waitForScreen("Reward"));
        game.run(1);
        game.tap(place);
        game.run(0.2);
        game.tap(place);
        game.run(0.5);
        EXPECT_EQ(frontScreen(), "Reward");
        game.tap(place);
        game.run(0.5);
        EXPECT_EQ(frontScreen(), "Barrier");
    }
}

TEST_F(CampaignTest, ADoubleTapThatClosesTheLootDoesNotSweepAgain) {
    auto& stage = openMap().of<Stages>().records[4];
    stage.attemptsUsed = 0;
    sendChanges();
    openStage(4);
    const Vec2 sweep = widgetInFront("btn_raids")->worldRect().middle();
    ASSERT_TRUE(tap("btn_raids") && waitForScreen("Reward"));
    game.run(10);
    for (int time = 0; time < 2; ++time) {
        game.tap(sweep);
        game.run(0.4);
    }
    EXPECT_EQ(frontScreen(), "Barrier");
    EXPECT_EQ(stage.attemptsUsed, 1);
}

// The server's replies arrive so late that the "Loading" overlay has timed out and the player has opened
// other screens.
TEST_F(CampaignTest, ALateReplyAppliesToTheStageThatWasRequested) {
    Account& account = login("full");
    account.of<Stages>() = {};
    account.of<Stages>().records[1].stars = 3;
    set(account, {{Player_God_Stamina, 300}});
    ASSERT_TRUE(tap("Button_attack"));
    ASSERT_TRUE(waitForScreen("FortfieldPointBossInfo"));
    const int tries = AttackOnFortfieldPoint->leftCnt;
    const auto deliver = server.logic.deliver;
    std::vector<CLgcOBuff> late;
    const auto ask = [&](const char* widget) {
        server.logic.deliver = [&](int, const CLgcOBuff& message) { late.push_back(message); };
        EXPECT_TRUE(tap(widget));
        game.run(4);
        UIManager_Hide("Lineup");
        UIManager_Hide("Barrier");
    };
    const auto deliverLate = [&] {
        Lineup_SetData({.type = LineupType::ARENA});
        Barrier_SetData({.barrierid = 2031, .type = BATTLE_TYPE::FORTFIELD});
        server.logic.deliver = deliver;
        for (const CLgcOBuff& message : std::exchange(late, {})) sendMessage(message);
    };
    openStage(1);
    ask("btn_raids");
    deliverLate();
    ASSERT_TRUE(waitForScreen("Reward"));
    EXPECT_EQ(text("lab_gk"), findStage(1)->Name);
    EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, tries)
        << "repeating a stage uses no attempt for the raid boss";
    UIManager_Hide("Reward");

    MsgBox_SetData({.tabMsgInfo = {{1037}}});
    UIManager_Show("MsgBox");
    sendMessage(LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina).outputUShort(5));
    EXPECT_EQ(frontScreen(), "MsgBox") << "this question is about something else";
    UIManager_Hide("MsgBox");

    const auto askToFight = [&](int stage) {
        openStage(stage);
        ASSERT_TRUE(tap("btn_battal"));
        ASSERT_TRUE(waitForScreen("Lineup"));
        ask("btn_battle");
    };
    askToFight(1);
    Lineup_SetData({.otherActorId = 1});
    UIManager_Show("Lineup");
    game.run(1);
    ask("btn_battle");
    deliverLate();
    EXPECT_FALSE(BattleScene_isStart()) << "a later request for an arena fight cancels this one";
    askToFight(1);
    askToFight(4);
    deliverLate();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    EXPECT_EQ(BattleScene->barrierId, 4) << "the last fight that was requested starts";
    EXPECT_EQ(Barrier->curBarrierid, 4) << "the victory screen shows the same stage";
    EXPECT_EQ(Lineup_GetType(), LineupType::LEVEL) << "the line-up of the campaign fights";
}

TEST_F(CampaignTest, NothingOfASweepIsLeftAfterALogout) {
    Account& account = openMap();
    openStage(1);
    ASSERT_TRUE(tap("btn_battal"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    // The player reaches a new level. As the line-up is open, the level-up screen is postponed. It must not
    // appear for the next player, who logs in below.
    set(account, {{Player_God_Level, 31}});
    UIManager_Hide("Lineup");
    game.run(0.5);
    ASSERT_TRUE(tap("btn_raidsnum"));
    ASSERT_TRUE(waitForScreen("Reward"));
    game.run(0.5);
    game.tap({568, 20});
    ThirdPartSDK_Logout();
    game.run(1);
    EXPECT_EQ(TimerHandler.scheduler->timeScale(), 1);
    Account& next = login("new");
    EXPECT_EQ(Barrier->curBarrierid, 0);
    set(next, {{Player_God_Gold, 7}});
    EXPECT_EQ(frontScreen(), "Home") << "the new level was that of the previous player";
}

TEST_F(CampaignTest, BrokenAnswersChangeNothing) {
    Account& account = openMap();
    openStage(1);
    const CLgcOBuff sweep = LgcOBuff_New(MsgId_Barrier_Raids)
                                .outputByte(1)
                                .outputInt(1)
                                .outputInt(1)
                                .outputInt(5001)
                                .outputInt(0)
                                .outputInt(0);
    const CLgcOBuff answers[] = {
        sweep, LgcOBuff_New(MsgId_Barrier_Buy).outputByte(1).outputInt(1).outputInt(10),
        LgcOBuff_New(MsgId_EliteBarrier_Buy).outputByte(1).outputInt(1001).outputInt(3),
        LgcOBuff_New(MsgId_Lgc_Barrier_GetSPrizeResult).outputByte(0).outputInt(1),
        LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina).outputUShort(5)};
    constexpr std::size_t subId = 2;
    for (const CLgcOBuff& answer : answers)
        for (std::size_t length = subId; length < answer.payload().size(); ++length)
            sendMessage(CLgcOBuff().outputMsgHead(answer.id()).outputRaw(answer.payload().first(length)));
    EXPECT_EQ(frontScreen(), "Barrier");
    std::mt19937 random(5);
    for (int i = 0; i < 200; ++i) { // complete messages with wrong numbers
        const CLgcOBuff& answer = answers[random() % std::size(answers)];
        std::vector<std::uint8_t> bytes(answer.payload().begin(), answer.payload().end());
        for (int wrong = 0; wrong < 2; ++wrong)
            bytes[subId + 1 + random() % (bytes.size() - subId - 1)] = static_cast<std::uint8_t>(random());
        sendMessage(CLgcOBuff().outputMsgHead(answer.id()).outputRaw(bytes));
    }
    for (const char* opened : {"MsgBoxEx", "Reward"}) UIManager_Hide(opened);
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Barrier") << stack();
    EXPECT_EQ(TimerHandler.scheduler->timeScale(), 1);
    expectAgreement(account);
}

TEST_F(CampaignTest, StaminaIsRestoredByPotionsDiamondsAndTime) {
    Account& account = login("1001");
    ASSERT_TRUE(tap("Image_staminaBg"));
    ASSERT_TRUE(waitForScreen("HomeStaminaTip"));
    EXPECT_EQ(text("Text_hasBoughtVal"), "0/5");
    std::set<std::string> times;
    for (int second = 0; second < 400; ++second) {
        game.run(1);
        times.insert(text("Text_recoverAllVal"));
    }
    EXPECT_EQ(times.size(), 399U)
        << "the countdown changes every second, except when a point of stamina comes back";
    EXPECT_EQ(account.attr(Player_God_Stamina), 87) << "one point of stamina has come back";
    ASSERT_TRUE(tap("Panel_hide"));
    game.run(0.5);
    ASSERT_TRUE(tap("Image_stamina"));
    ASSERT_TRUE(waitForScreen("StaminaPotions"));
    ASSERT_TRUE(tap("Panel_portrait"));
    EXPECT_TRUE(waitForScreen("RoleInfo")) << "buttons beside the potions still work";
    for (const char* box : {"RoleInfo", "StaminaPotions"}) UIManager_Hide(box);
    for (int i = 0; i < 4; ++i) {
        ASSERT_TRUE(tap("Image_stamina"));
        ASSERT_TRUE(waitForScreen("StaminaPotions"));
        game.run(0.5);
        ASSERT_TRUE(tap(i % 2 ? "Panel_cellImg" : "Button_use"));
        game.run(0.5);
        UIManager_Hide("StaminaPotions");
        set(account, {{Player_God_Stamina, 50}});
    }
    EXPECT_EQ(account.count(2008) + account.count(2009), 0);
    ASSERT_TRUE(tap("Image_stamina"));
    ASSERT_TRUE(waitForScreen("MsgBox")) << "without potions the game offers stamina for diamonds";
    ASSERT_TRUE(tap("button_ok"));
    game.run(0.5);
    EXPECT_EQ(account.attr(Player_God_Stamina), 150) << stack();
    set(account, {{Player_God_Stamina, 950}});
    expectRefusal("Image_stamina", "体力最多存999点，先用掉一些吧");
    set(account, {{Player_God_Stamina, 100}, {Player_God_BuyStaminaNum, 5}});
    expectRefusal("Image_stamina", "该功能暂未开放！"); // with a higher VIP level he could buy more
    set(account, {{Player_God_VipLevel, 12}, {Player_God_BuyStaminaNum, 14}});
    expectRefusal("Image_stamina", "今天的体力买满了，明天再来");
    set(account, {{Player_God_BuyStaminaNum, 0}, {Player_God_Money, 0}, {Player_God_BindMoney, 0}});
    expectRefusal("Image_stamina", "钻石不足，先补充一些吧");
}

TEST_F(CampaignTest, ALevelUpShowsTheFeaturesThatItUnlocks) {
    Account& account = login("1001");
    set(account, {{Player_God_Level, 35}});
    ASSERT_TRUE(waitForScreen("LevelUp"));
    EXPECT_EQ(text("Text_level"), "35");
    EXPECT_EQ(text("Text_captainLvOldVal"), "30");
    EXPECT_EQ(text("Text_captainLvnNewVal"), "35");
    EXPECT_EQ(text("Text_unlockModule1"), "进击据点");
    game.run(0.5); // taps are ignored at first, because the screen opened by itself, perhaps under a finger
    game.touch(TouchPhase::Began, {568, 200});
    game.step();
    EXPECT_EQ(frontScreen(), "Home") << "the screen closes as soon as a finger touches it";
    game.touch(TouchPhase::Ended, {568, 200});
    set(account, {{Player_God_Level, 36}});
    ASSERT_TRUE(waitForScreen("LevelUp"));
    EXPECT_EQ(text("Text_captainLvOldVal"), "35");
    EXPECT_FALSE(shown("Panel_unlock"));
}

TEST_F(CampaignTest, AServerThatIsSilentLeavesTheScreensUsable) {
    openMap();
    server.logic.deliver = [](int, const CLgcOBuff&) {};
    ASSERT_TRUE(tap("btn_last"));
    game.run(1);
    ASSERT_TRUE(tap("img_12"));
    game.run(3.5);
    openStage(1);
    ASSERT_TRUE(tap("btn_raids"));
    game.run(3.5);
    EXPECT_TRUE(game.tap("btn_battal"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "Lineup");
    ASSERT_TRUE(tap("btn_battle"));
    game.run(3.5);
    EXPECT_TRUE(game.tap("btn_back"));
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Barrier");
}

TEST_F(CampaignTest, TheStageScreenShowsTheAttemptsOfEachBattleType) {
    Account& account = login("1002");
    const auto show = [&](int type, int id) {
        Barrier_SetData({.barrierid = id, .type = type});
        UIManager_Hide("Barrier");
        UIManager_Show("Barrier");
        game.run(1);
        return text("lab_zj") + " " + (shown("lab_lefttimes") ? text("lab_lefttimes") : "-") +
               (shown("btn_raids") ? " " + text("lab_raidsnum") : "");
    };
    EXPECT_EQ(show(BATTLE_TYPE::Normal, 2), "青麦滩-浅水湾 -") << "a small stage shows no attempts";
    EXPECT_EQ(show(BATTLE_TYPE::Elite, 1001), "青麦滩-码头夜渡 3/3 扫荡3次");
    const int today =
        GetEntry(cfg_attackonfortfield, AttackOnFortfieldPoint->bossIndex)->getInt("elitebarrierId");
    account.of<Trials>().attemptsUsed.fill(3);
    account.of<BossTries>().attemptsUsed = 2;
    sendChanges();
    EXPECT_EQ(show(BATTLE_TYPE::Strong, 1).substr(0, 13), "虚拟试炼-");
    expectRefusal("btn_battal", "今天的挑战次数用完了");
    EXPECT_FALSE(shown("btn_raids")) << "a stage without attempts can't be swept";
    const std::string boss = "进击据点-" + findStage(today)->Name;
    EXPECT_EQ(show(BATTLE_TYPE::FORTFIELD, today), boss + " 0/2");
    EXPECT_FALSE(game.tap("btn_battal")) << "no tries left";
    account.of<BossTries>().attemptsUsed = 0;
    account.of<Stages>().records[today].stars = 3;
    sendChanges();
    EXPECT_EQ(show(BATTLE_TYPE::FORTFIELD, today), boss + " 2/2 扫荡2次");
    for (const auto& [button, left] : {std::pair{"btn_raids", 1}, {"btn_raidsnum", 0}}) {
        ASSERT_TRUE(tap(button));
        ASSERT_TRUE(waitForScreen("Reward"));
        EXPECT_EQ(AttackOnFortfieldPoint->leftCnt, left);
        game.tap({568, 20}); // skips to the end of the loot's animation
        game.run(1);
        game.tap({568, 20});
        ASSERT_TRUE(waitForScreen("Barrier"));
    }
    EXPECT_FALSE(game.tap("btn_battal")) << "sweeping has used the last attempt";
    account.of<BossTries>().attemptsUsed = 0;
    sendChanges();
    account.of<Stages>().records[1].attemptsUsed = 1; // any change of a stage redraws the page
    sendChanges();
    EXPECT_EQ(text("lab_lefttimes"), "2/2") << "a new day";
    EXPECT_TRUE(game.tap("btn_battal"));
}

// Taps at random on the screen where the player chooses his heroes, with an account that has every hero.
TEST_F(CampaignTest, RandomTapsKeepTheLineupsHeroesAndPowerRight) {
    login("full");
    openStage(1);
    ASSERT_TRUE(tap("btn_battal"));
    game.run(2);
    ASSERT_EQ(frontScreen(), "Lineup");
    std::mt19937 random(3);
    for (int i = 0; i < 200; ++i) {
        const int cell = std::array{2, 3, 5, 6, 8, 9}[random() % 6];
        game.tap({640 + static_cast<double>(random() % 450), 160 + static_cast<double>(random() % 330)});
        if (i % 3 == 0) game.tap("Panel_cell" + std::to_string(cell));
    }
    game.run(3);
    int power = 0, standing = 0;
    for (const int cell : {2, 3, 5, 6, 8, 9}) standing += !shown("image_floor" + std::to_string(cell));
    int figures = 0, marked = 0;
    UIManager_LoadLayer("Lineup")->visit(
        [&](Node& node) { figures += dynamic_cast<Figure*>(&node) != nullptr; });
    widgetInFront("scv_heroes")->visit([&](Node& node) {
        marked += node.name == "image_selected" && node.visible();
    });
    EXPECT_EQ(figures, standing);
    EXPECT_EQ(marked, standing) << "the list marks the heroes of the line-up";
    ASSERT_TRUE(tap("btn_battle"));
    game.run(0.5);
    for (int i = 0; i < 2 && frontScreen() == "MsgBox"; ++i) tap("button_ok"), game.run(0.5);
    for (const CardPtr& card : getHero()->getCardPart()->getIsCallCard())
        for (const LineupSlot& slot : getHero()->getLineupPart()->getLineupMap(LineupType::LEVEL))
            if (slot.guid == card->getGuid()) power += card->getPower(), --standing;
    EXPECT_EQ(standing, 0);
    UIManager_UnLoad("Loading");
    if (frontScreen() == "Lineup") {
        EXPECT_EQ(text("labPower"), std::to_string(power));
    }
}
