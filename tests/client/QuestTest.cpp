// Tests quests: which of them are listed in which order, how their rewards are claimed, and which screens
// their shortcuts open.
#include "server/Quest.h"
#include "client/Quest/QuestMainData.h"
#include "client/Session/NetReceive.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Clock.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Stamina.h"
#include "player/CardPart.h"
#include "player/DrawCardPart.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "ui/StringEffect.h"

struct QuestTest : PlayStand {
    QuestTest() { openingSeconds = 1; }

    // Taps the given button in the quest's list row, or the list row itself.
    bool tapQuest(const std::string& name, const char* button = nullptr) {
        NodePtr row;
        widgetInFront("ScrollView")->visit([&](Node& node) {
            const auto* label = dynamic_cast<Label*>(&node);
            if (label && label->text() == name) row = node.parent()->shared_from_this();
        });
        if (!row) return false;
        if (button) return game.tap(*find(row, button));
        game.tap(row->toWorld().apply({row->size().width / 2, row->size().height / 2}));
        return true;
    }
    std::vector<int> shown(QuestTab tab) const {
        std::vector<int> ids;
        for (const QuestRecord& quest : QuestMain_GetShown(tab)) ids.push_back(quest.Id);
        return ids;
    }
};

TEST_F(QuestTest, ClaimableQuestsComeFirstAndChainedOnesAppearInTurn) {
    reachLoginScreen(); // loads the tables of the game, such as that of quests
    constexpr int green = 2028, blue = 2031, purple = 2034;
    QuestMain_SetData(0, {{1007, QuestStatus_Claimable},
                          {1003, QuestStatus_Going},
                          {1001, QuestStatus_Going, 3},
                          {1002, QuestStatus_Claimed},
                          {green, QuestStatus_Going},
                          {blue, QuestStatus_Claimable},
                          {purple, QuestStatus_Going}});
    EXPECT_EQ(shown(QuestTab::Daily), (std::vector{1007, 1001, 1003}));
    EXPECT_EQ(shown(QuestTab::Effort), std::vector{green});
    EXPECT_TRUE(QuestMain_HasTabRedDot(QuestTab::Effort))
        << "a claimable quest counts even if it isn't listed yet";
    QuestMain_UpdateQuest({1007, QuestStatus_Claimed});
    EXPECT_FALSE(QuestMain_HasRedDot()) << "the claimable quest isn't listed yet";
    QuestMain_UpdateQuest({green, QuestStatus_Claimed});
    EXPECT_TRUE(QuestMain_HasRedDot());
    EXPECT_EQ(shown(QuestTab::Effort), std::vector{blue});
    QuestMain_UpdateQuest({1008, QuestStatus_Claimable});
    EXPECT_EQ(shown(QuestTab::Daily), (std::vector{1001, 1003}))
        << "an update doesn't add a quest that the player doesn't have";
}

TEST_F(QuestTest, QuestsAreClaimedOnceTheyAreDone) {
    Account& account = login("1001");
    EXPECT_TRUE(widgetInFront("Image_taskTip")->visible());
    ASSERT_TRUE(tap("Button_task"));
    ASSERT_TRUE(waitForScreen("QuestMain"));
    account.attrs[Player_God_Exp] = 0;
    sendChanges();
    ASSERT_EQ(shown(QuestTab::Daily).front(), 1001);
    ASSERT_TRUE(tapQuest("岛上巡逻")) << "a tap anywhere on the row claims the quest";
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_EQ(account.attr(Player_God_Exp), 150);
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("QuestMain"));
    EXPECT_EQ(shown(QuestTab::Daily).front(), 1003);

    account.of<Quests>().done[QuestDeed_Arena] = 0; // the client still shows the quest as done
    ASSERT_TRUE(tapQuest("以武会友"));
    game.run(0.6);
    EXPECT_TRUE(isTextShown("这个任务还没有完成"));
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    game.run(3);
    sendChanges();
    game.run(1);

    const auto lists = [&](int id) { return std::ranges::count(shown(QuestTab::Daily), id) == 1; };
    EXPECT_FALSE(lists(1002)) << "this quest is hidden until elite stages are open";
    account.attrs[Player_God_PassBarrierId] = stageBeforeElite();
    sendChanges();
    EXPECT_TRUE(lists(1002));

    const int most = Stamina_Max();
    game.setWallClock(startOfDay(server.logic.clock()) + 19 * 3600);
    account.attrs[Player_God_Stamina] = most - 50;
    sendChanges();
    ASSERT_TRUE(tapQuest("晚间热汤"));
    game.run(0.6);
    EXPECT_TRUE(isTextShown(StringEffect_GetWords(3033)->text))
        << "the reward can't be claimed, because the stamina would exceed its maximum";
    game.run(3);
    account.attrs[Player_God_Stamina] = most - 100;
    sendChanges();
    ASSERT_TRUE(tapQuest("晚间热汤"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_EQ(account.attr(Player_God_Stamina), most);
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(tap("btn_effort"));
    game.run(1);
    EXPECT_TRUE(widgetInFront("img_dayremind")->visible() == QuestMain_HasTabRedDot(QuestTab::Daily));
    EXPECT_GT(shown(QuestTab::Effort).size(), 4U);
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("Home"));
}

TEST_F(QuestTest, EachShortcutLeadsToWhereTheQuestIsDone) {
    login("1002");
    // VipTop is a bar at the top of the recharge screen. It opens together with that screen, in front of it.
    const std::pair<int, const char*> ways[] = {
        {1001, "MapMain"}, {1002, "EliteMapMain"}, {1004, "HeroList"},    {1005, "SummonUI"},
        {1011, "VipTop"},  {2007, "FirstCharge"},  {2008, "HeroList"},    {2013, "MapMain"},
        {2024, "VipTop"},  {2028, "HeroList"},     {2037, "EliteMapMain"}};
    UIManager_Show("QuestMain");
    for (const auto& [id, screen] : ways) {
        SCOPED_TRACE(id);
        QuestMain_SetData(0, {{id, QuestStatus_Going, 0}});
        game.tap(isEffort(id) ? "btn_effort" : "btn_day"); // does nothing if this tab is already open
        game.run(1);
        ASSERT_TRUE(tap("btn_go"));
        EXPECT_TRUE(waitForScreen(screen)) << frontScreen();
        while (frontScreen() != "QuestMain") UIManager_Hide(frontScreen());
    }
}

TEST_F(QuestTest, RowsShowTheProgressOfTheirQuests) {
    login("1001");
    UIManager_Show("QuestMain");
    ASSERT_TRUE(tap("btn_effort"));
    const std::pair<QuestRecord, const char*> rows[] = {
        {{2027, QuestStatus_Going, 12345}, "进度:1.2万/2.0万"},
        {{2026, QuestStatus_Going, 4999}, "进度:4999/5000"},
        {{2026, QuestStatus_Going}, "进度:/5000"}};
    for (const auto& [quest, text] : rows) {
        QuestMain_SetData(0, {quest});
        EXPECT_TRUE(isTextShown(text)) << text;
    }
    EXPECT_FALSE(widgetInFront("img_get")->visible());
    QuestMain_SetData(0, {{2026, QuestStatus_Claimable}});
    EXPECT_TRUE(widgetInFront("img_get")->visible());
    QuestMain_SetData(0, {{2001, QuestStatus_Going, 4}});
    EXPECT_TRUE(isTextShown("进度:4/10"));
    EXPECT_FALSE(widgetInFront("btn_go")->visible()) << "there is no shortcut to a higher level";
    EXPECT_TRUE(widgetInFront("img_time")->visible());
    QuestMain_SetData(0, {{1001, QuestStatus_Going}});
    EXPECT_TRUE(widgetInFront("panel_empty")->visible()) << "this tab has no quests";
}

TEST_F(QuestTest, SoupQuestsAreClaimableOnceAtTheirHours) {
    Account& account = login("1001");
    constexpr int noon = 1006, evening = 1007;
    const std::int64_t today = startOfDay(server.logic.clock()) + 86400;
    const auto statusAt = [&](double hour, int id) {
        game.setWallClock(today + static_cast<std::int64_t>(hour * 3600));
        game.run(2.5);
        const auto& all = QuestMain->questData;
        const auto quest = std::ranges::find(all, id, &QuestRecord::Id);
        return quest == all.end() ? QuestStatus_Claimed : QuestStatus(quest->Status);
    };
    EXPECT_EQ(statusAt(11.9, noon), QuestStatus_Going);
    EXPECT_EQ(statusAt(12.1, noon), QuestStatus_Claimable);
    EXPECT_EQ(statusAt(12.2, evening), QuestStatus_Going);
    account.attrs[Player_God_Stamina] = 10;
    sendChanges();
    for (int time = 0; time < 2; ++time) // the second claim must be refused
        Net_Send(LgcOBuff_New(MsgId_Lgc_Quest_Submit).outputInt(noon));
    game.run(0.5);
    EXPECT_EQ(account.attr(Player_God_Stamina), 60);
    EXPECT_EQ(statusAt(12.5, noon), QuestStatus_Claimed);
    EXPECT_EQ(statusAt(20.1, evening), QuestStatus_Going) << "too late";
    EXPECT_EQ(statusAt(24 + 13, noon), QuestStatus_Claimable) << "the next day";
}

TEST_F(QuestTest, ANewLevelBringsQuestsAndALogoutClearsThem) {
    Account& account = login("1001");
    const auto holds = [](int id) {
        return std::ranges::find(QuestMain->questData, id, &QuestRecord::Id) != QuestMain->questData.end();
    };
    EXPECT_FALSE(holds(1010));
    account.attrs[Player_God_Level] = 35;
    sendChanges();
    EXPECT_TRUE(holds(1010)) << "the raid boss opens at this level, and with it its quest";
    ThirdPartSDK_Logout();
    game.run(1);
    EXPECT_TRUE(QuestMain->questData.empty());
    login("new");
    EXPECT_FALSE(holds(1003));
    EXPECT_FALSE(widgetInFront("Image_taskTip")->visible());
}

TEST_F(QuestTest, TruncatedOrInvalidMessagesChangeNothing) {
    Account& account = login("1001");
    const QuestList before = QuestMain->questData;
    const auto receive = [&](const CLgcOBuff& message, std::size_t bytes) {
        CLgcIBuff reader(message.payload().first(bytes));
        Net_OnReceivedEx(*getHero(), message.id(), reader, 0);
        EXPECT_EQ(QuestMain->questData, before) << message.id() << " cut after " << bytes;
    };
    account.of<Quests>().done.clear();
    for (const CLgcOBuff& message : messagesOnEnter(account))
        if (message.id() == MsgId_Quest_UpdateQuestList)
            for (std::size_t bytes = 0; bytes < message.payload().size(); ++bytes) receive(message, bytes);
    const auto head = [](int id) { return CLgcOBuff().outputMsgHead(id); };
    const CLgcOBuff change =
        head(MsgId_Quest_UpdateQuest).outputInt(1001).outputByte(0).outputByte(2).outputInt(1).outputInt(5);
    for (std::size_t bytes = 0; bytes < change.payload().size(); ++bytes) receive(change, bytes);
    const CLgcOBuff wrong[] = {
        head(MsgId_Quest_UpdateQuest).outputInt(1001).outputByte(3),
        head(MsgId_Quest_UpdateQuest).outputInt(-1).outputByte(1),
        head(MsgId_Quest_UpdateQuestList).outputUInt(0).outputInt(-1),
        head(MsgId_Quest_UpdateQuestList).outputUInt(0).outputInt(1 << 30).outputInt(1001).outputByte(1),
        LgcOBuff_New(MsgId_Lgc_Quest_Submit).outputUInt(0xffffffffU),
        LgcOBuff_New(MsgId_Lgc_Quest_Submit).outputUInt(1000)};
    for (const CLgcOBuff& message : wrong) receive(message, message.payload().size());
    EXPECT_EQ(frontScreen(), "Home") << "broken messages open no box";
    receive(change, 0);
    QuestMain_UpdateQuest({1001, QuestStatus_Going, 5});
    EXPECT_NE(QuestMain->questData, before);
}

TEST_F(QuestTest, ARewardThatBringsALevelUpShowsBothInTurn) {
    Account& account = login("new");
    account.of<Quests>().done[QuestDeed_Fight] = 10;
    account.of<Quests>().done[QuestDeed_Summon] = 5;
    account.attrs[Player_God_Stamina] = 7;
    sendChanges();
    UIManager_Show("QuestMain");
    game.run(1);
    ASSERT_TRUE(tapQuest("广交朋友"));
    game.run(1.5);
    // The level-up covers the reward's box, which opens at the same time.
    EXPECT_FALSE(game.tap("button_ok"));
    EXPECT_EQ(find<Label>(UIManager_LoadLayer("LevelUp"), "Text_curStaminaOldVal")->text(), "7")
        << "what he had before he got some for the level";
    EXPECT_TRUE(game.tap("Panel_touch"));
    game.run(1);
    EXPECT_TRUE(game.tap("button_ok"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "QuestMain");
    EXPECT_GT(account.attr(Player_God_Level), 1);
}

TEST_F(QuestTest, AnAchievementCountsTheStarsOfTheMaps) {
    constexpr int first = 2019; // the quest to win 18 stars
    Account& account = login("new");
    Stages& stages = account.of<Stages>();
    for (const BarrierRow* stage : Campaign{}.stages(1)) stages.records[stage->Id].stars = 2;
    sendChanges();
    const auto shownOnes = QuestMain_GetShown(QuestTab::Effort);
    const auto quest = std::ranges::find(shownOnes, first, &QuestRecord::Id);
    ASSERT_NE(quest, shownOnes.end());
    EXPECT_EQ(quest->Value, stages.stars({}, 1));
    EXPECT_EQ(quest->Value, 12) << "small stages give no stars";
}

TEST_F(QuestTest, ActionsOfThePlayerAdvanceQuests) {
    login("1001");
    const auto record = [](int id) { return *std::ranges::find(QuestMain->questData, id, &QuestRecord::Id); };
    constexpr int skill = 1004, summons = 1005;
    EXPECT_EQ(record(skill), (QuestRecord{skill, QuestStatus_Going, 0}));
    getHero()->getCardPart()->requestCardUpgradeSkill(1, 1);
    game.run(0.2);
    EXPECT_EQ(record(skill).Status, QuestStatus_Claimable);
    EXPECT_EQ(record(summons), (QuestRecord{summons, QuestStatus_Going, 2}));
    for (const bool ten : {false, true}) {
        Net_Send(LgcOBuff_New(MsgId_Lgc_Summon_Draw).outputInt(SummonType_Common).outputInt(ten));
        game.run(0.2);
        EXPECT_EQ(record(summons).Value.value_or(-1), ten ? -1 : 3);
    }
    EXPECT_EQ(record(summons).Status, QuestStatus_Claimable) << "ten draws at once count as ten";
}

TEST_F(QuestTest, AClaimWithoutAReplyCanBeRepeated) {
    Account& account = login("1001");
    UIManager_Show("QuestMain");
    game.run(1);
    const auto answers = std::exchange(server.logic.net.onMessage, [](int, int, CLgcIBuff&) {});
    ASSERT_TRUE(tapQuest("岛上巡逻"));
    game.run(5);
    EXPECT_EQ(frontScreen(), "QuestMain");
    server.logic.net.onMessage = answers;
    const int before = account.attr(Player_God_Exp);
    ASSERT_TRUE(tapQuest("岛上巡逻"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_NE(account.attr(Player_God_Exp), before);
}
