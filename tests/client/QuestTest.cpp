// Quests: what shows in which order, and the road from the hub to the pay and to where they are done.
#include "server/Quest.h"
#include "client/Net/EntityClient.h"
#include "client/Quest/QuestMainData.h"
#include "PlayStand.h"

struct QuestTest : PlayStand {
    std::string front() const { return UIManager_GetCurrentShowLayer().value_or(""); }
    bool opens(const std::string& screen) {
        const bool opened = until([&] { return front() == screen; });
        game.run(1);
        return opened;
    }
    // The row with that name: its button or, without one, the row itself.
    bool tapQuest(const std::string& name, const char* button = nullptr) {
        NodePtr row;
        at("ScrollView")->visit([&](Node& node) {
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

TEST_F(QuestTest, WhatCanBeClaimedComesFirstAndTheChainOfColoursWaits) {
    reachLoginScreen(); // the tables are there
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
    EXPECT_TRUE(QuestMain_TabReminds(QuestTab::Effort)) << "also of what still hides";
    QuestMain_UpdateQuest({1007, QuestStatus_Claimed});
    EXPECT_FALSE(QuestMain_Reminds()) << "the blue one can't be seen yet";
    QuestMain_UpdateQuest({green, QuestStatus_Claimed});
    EXPECT_TRUE(QuestMain_Reminds());
    EXPECT_EQ(shown(QuestTab::Effort), std::vector{blue});
    QuestMain_UpdateQuest({1008, QuestStatus_Claimable});
    EXPECT_EQ(shown(QuestTab::Daily), (std::vector{1001, 1003})) << "one that isn't held is not added";
}

TEST_F(QuestTest, FromTheHubToThePayAndTheShortcuts) {
    Account& account = login("1001");
    EXPECT_TRUE(at("Image_taskTip")->visible());
    ASSERT_TRUE(tap("Button_task"));
    ASSERT_TRUE(opens("QuestMain"));
    account.attrs[Player_God_Exp] = 0;
    tell();
    ASSERT_EQ(shown(QuestTab::Daily).front(), 1001);
    ASSERT_TRUE(tapQuest("岛上巡逻")) << "anywhere on the row";
    ASSERT_TRUE(opens("MsgBoxEx"));
    EXPECT_EQ(account.attr(Player_God_Exp), 150);
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(opens("QuestMain"));
    EXPECT_EQ(shown(QuestTab::Daily).front(), 1003);

    account.of<Quests>().done[QuestDeed_Arena] = 0; // the client doesn't know it
    ASSERT_TRUE(tapQuest("以武会友"));
    game.run(0.6);
    EXPECT_TRUE(floats("这个任务还没有完成"));
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    game.run(3);
    tell();
    game.run(1);

    ASSERT_TRUE(tapQuest("硬仗三场", "btn_go"));
    game.run(0.6);
    EXPECT_TRUE(floats("通关普通第二章后开放精英关卡"));
    game.run(3);
    ASSERT_TRUE(tap("btn_effort"));
    game.run(1);
    EXPECT_TRUE(at("img_dayremind")->visible() == QuestMain_TabReminds(QuestTab::Daily));
    EXPECT_GT(shown(QuestTab::Effort).size(), 4U);
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(opens("Home"));
}
