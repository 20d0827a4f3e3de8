// Tests the screens of the guild territory, where heroes occupy places and earn gold. No button leads to
// these screens: messages from the server open them.
#include "client/Occupy/CorpsNodeInfo.h"
#include "core/Clock.h"
#include "engine/Audio.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "PlayStand.h"
#include "server/Lineup.h"
#include "server/Treasure.h"

struct OccupyTest : PlayStand {
    struct Held {
        int node = 1, type = 2;
        std::int64_t start = 0;
        int state = HoldState_Holding;
        std::int64_t invaded = 0;
    };
    std::int64_t now() const { return server.logic.clock(); }
    OccupyPart& part() const { return *getHero()->getOccupyPart(); }
    static CLgcOBuff& write(CLgcOBuff& message, const Held& held) {
        message.outputByte(held.node).outputByte(held.type).outputUInt(held.start).outputUInt(held.invaded);
        message.outputByte(0);
        for (const int hero : {1, 8, 4, 12, 19, 21}) message.outputUInt(hero);
        return message.outputByte(held.state);
    }
    // Builds the server's message about the places in the territory that the player's heroes have occupied.
    // `log` has the events at the first place, such as plunders.
    CLgcOBuff own(int node, const std::vector<Held>& all, const std::vector<OccupyLogEvent>& log = {}) const {
        CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_RequestOwnOccupyInfo);
        message.outputUInt(now()).outputByte(node).outputByte(3).outputUInt(0);
        message.outputByte(static_cast<int>(all.size()));
        for (const Held& held : all) write(message, held);
        message.outputByte(log.empty() ? 0 : 1);
        if (log.empty()) return message;
        message.outputUInt(all.at(0).start).outputByte(static_cast<int>(log.size()));
        for (const OccupyLogEvent& event : log) {
            message.outputByte(event.NodeId).outputByte(event.EventType).outputUInt(event.HappenTime);
            for (const std::int64_t param : event.params) message.outputUInt(param);
        }
        return message;
    }
    CLgcOBuff guild(const Held& held) const {
        CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_RequestCorpsOccupyInfo).outputUInt(1).outputUInt(77);
        message.outputByte(12).outputByte(43).outputString("老船长").outputByte(1);
        return write(message, held);
    }
    static CLgcOBuff paid(int id, const Held& held, int diamonds, int gold, int experience) {
        return LgcOBuff_New(id)
            .outputByte(held.node)
            .outputUInt(held.start)
            .outputUInt(diamonds)
            .outputUInt(gold)
            .outputUInt(experience);
    }
    // Returns the client's latest request with this id. The local server doesn't support the guild territory,
    // so the tests send the replies themselves.
    std::optional<CLgcIBuff> asked(int id) {
        std::optional<CLgcIBuff> reader;
        waitUntil([&] { return requests.contains(id); });
        if (requests.contains(id)) reader.emplace(requests[id]);
        return reader;
    }
    std::map<int, std::vector<std::uint8_t>> requests;
    Account& enter(const char* user) {
        Account& account = login(user);
        const auto usual = server.logic.net.onMessage;
        server.logic.net.onMessage = [this, usual](int client, int id, CLgcIBuff& reader) {
            CLgcIBuff copy = reader;
            if (id == MsgId_Lgc_LogicServerNetHandle)
                if (const int sub = copy.inputUShort();
                    sub >= MsgId_Lgc_RequestOwnOccupyInfo && sub <= MsgId_Lgc_Node_HelpCorpsMember) {
                    requests[sub].assign(copy.rest().begin(), copy.rest().end());
                    return;
                }
            usual(client, id, reader);
        };
        return account;
    }
};

TEST_F(OccupyTest, APlaceIsOccupiedAbandonedAndPaid) {
    enter("full").attrs[Player_God_ClanId] = 0;
    sendChanges();
    sendMessage(own(1, {}));
    ASSERT_TRUE(waitForScreen("OccupyMain"));
    EXPECT_EQ(text("Text_Help"), "12");
    expectRefusal("Image_Corps", "你还没有加入军团");
    ASSERT_TRUE(tap("Image_Occupy"));
    ASSERT_TRUE(waitForScreen("OccupyNode"));
    expectRefusal("Panel_Node3", "先拿下前一处领地");
    ASSERT_TRUE(tap("Panel_Node1"));
    ASSERT_TRUE(waitForScreen("SingleNode"));
    expectRefusal("Button_Start", "先选好占领多久");
    const std::size_t soundsBefore = Audio_RequestedSounds().size();
    ASSERT_TRUE(tap("CheckBox_1") && tap("CheckBox_3"));
    EXPECT_EQ(Audio_RequestedSounds().size(), soundsBefore + 2) << "each tap makes a sound";
    EXPECT_FALSE(std::dynamic_pointer_cast<CheckBox>(widgetInFront("CheckBox_1"))->selected());
    expectRefusal("Button_Start", "先选好驻守的英雄");

    ASSERT_TRUE(tap("Button_Occupy"));
    ASSERT_TRUE(waitForScreen("OccupyLineup"));
    expectRefusal("button_battle", "选满六名英雄才能驻守");
    const auto cells = std::dynamic_pointer_cast<ScrollView>(widgetInFront("ScrollView_Hero"));
    std::vector<WidgetPtr> heroes;
    for (const NodePtr& cell : cells->children())
        if (const auto widget = std::dynamic_pointer_cast<Widget>(cell); widget && widget->visible())
            heroes.push_back(widget);
    ASSERT_GT(heroes.size(), 6U);
    const auto pick = [&](std::size_t i) {
        game.tap(*heroes[i]);
        game.run(0.2);
    };
    for (std::size_t i = 0; i < 6; ++i) pick(i);
    EXPECT_EQ(text("text_production"), "30%") << text("text_power_value");
    pick(6);
    EXPECT_TRUE(isTextShown("最多六名英雄上阵"));
    game.run(3);
    pick(1); // deselects this hero, so that another one fits
    pick(6);
    ASSERT_TRUE(tap("button_battle"));
    ASSERT_TRUE(waitForScreen("SingleNode"));
    ASSERT_TRUE(tap("Button_Start"));
    auto request = asked(MsgId_Lgc_OccupyNode);
    ASSERT_TRUE(request);
    EXPECT_EQ(request->inputByte(), 1);
    EXPECT_EQ(request->inputByte(), 3);
    const auto& owned = getHero()->getCardPart()->getIsCallCard();
    for (const std::size_t hero : {0, 6, 2, 3, 4, 5}) EXPECT_EQ(request->inputUInt(), owned[hero]->getGuid());

    const Held held{.node = 1, .type = 3, .start = now()};
    CLgcOBuff begun = LgcOBuff_New(MsgId_Lgc_OccupyNode);
    write(begun, held);
    sendMessage(begun);
    sendMessage(begun); // a duplicate reply
    ASSERT_TRUE(waitForScreen("CorpsNodeInfo"));
    EXPECT_EQ(part().getOwnOccupyInfo().size(), 1U);
    EXPECT_TRUE(part().isCardHasBeenUsed(8));
    EXPECT_EQ(text("Text_State"), "占领中");
    EXPECT_FALSE(widgetInFront("Button_GetReward")->visible());
    expectRefusal("Button_Leave", "占领满15分钟才能撤离");
    game.setWallClock(held.start + 3600);
    game.run(1.5);
    EXPECT_EQ(text("Text_Time").substr(0, 6), "01:00:");
    EXPECT_EQ(text("Text_Gold").substr(0, 3), "600");
    ASSERT_TRUE(tap("Button_Leave"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(asked(MsgId_Lgc_LeaveNode));
    sendMessage(paid(MsgId_Lgc_LeaveNode, held, 6, 6003, 240));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    ASSERT_TRUE(tap("button_ok"));
    EXPECT_TRUE(waitForScreen("OccupyNode"));
    EXPECT_TRUE(part().getOwnOccupyInfo().empty());
}

TEST_F(OccupyTest, AFinishedOccupationIsCollectedAndLeavesTheList) {
    enter("full");
    const Held over{.node = 2, .type = 1, .start = now() - 3598},
        other{.node = 1, .type = 3, .start = now() - 60};
    sendMessage(own(2, {over, other}));
    ASSERT_TRUE(waitForScreen("OccupyMain"));
    const auto rows = std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_Own"));
    ASSERT_EQ(rows->count(), 2);
    const NodePtr second = rows->item(1);
    EXPECT_EQ(find<Label>(second, "Text_State")->text(), "占领中");
    game.run(5);
    EXPECT_EQ(rows->item(1), second) << "the row isn't created again, because a finger may be on it";
    EXPECT_EQ(find<Label>(second, "Text_State")->text(), "占领完成");
    EXPECT_EQ(find<Label>(second, "Text_Time")->text(), "01:00:00");
    game.tap(*second);
    ASSERT_TRUE(waitForScreen("CorpsNodeInfo"));
    EXPECT_EQ(text("Text_Gold"), "6600");
    EXPECT_FALSE(widgetInFront("Button_Next")->visible());
    ASSERT_TRUE(tap("Button_GetReward"));
    ASSERT_TRUE(asked(MsgId_Lgc_GetReward));
    sendMessage(paid(MsgId_Lgc_GetReward, over, 6, 6600, 300));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("OccupyMain"));
    game.run(1.2);
    EXPECT_EQ(rows->count(), 1);

    game.tap(*rows->item(0));
    ASSERT_TRUE(waitForScreen("CorpsNodeInfo"));
    part().deleteNodeInfo(other.node, other.start);
    EXPECT_TRUE(waitForScreen("OccupyMain")) << "the screen closes, because its place is no longer occupied";
}

TEST_F(OccupyTest, AMemberOfTheGuildIsHelped) {
    Account& account = enter("full");
    account.attrs[Player_God_ClanId] = 5;
    sendChanges();
    sendMessage(own(2, {}));
    ASSERT_TRUE(waitForScreen("OccupyMain"));
    ASSERT_TRUE(tap("Image_Corps"));
    ASSERT_TRUE(asked(MsgId_Lgc_RequestCorpsOccupyInfo));
    const Held held{
        .node = 3, .type = 3, .start = now() - 900, .state = HoldState_Invaded, .invaded = now() - 65};
    sendMessage(guild(held));
    ASSERT_TRUE(waitForScreen("OccupyCorps"));
    ASSERT_TRUE(tap("Button_Enter"));
    ASSERT_TRUE(waitForScreen("CorpsNodeInfo"));
    EXPECT_EQ(text("Text_State"), "遭到入侵");
    EXPECT_EQ(text("Text_Time").substr(0, 5), "00:01");
    ASSERT_TRUE(tap("Button_Help"));
    auto request = asked(MsgId_Lgc_Node_HelpCorpsMember);
    ASSERT_TRUE(request);
    EXPECT_EQ(request->inputUInt(), 77);
    sendMessage(LgcOBuff_New(MsgId_Lgc_Node_HelpCorpsMember)
                    .outputUInt(77)
                    .outputByte(3)
                    .outputUInt(held.start)
                    .outputByte(HoldState_Holding));
    game.run(1.2);
    EXPECT_EQ(text("Text_State"), "占领中");
    EXPECT_FALSE(game.tap("Button_Help"));
}

TEST_F(OccupyTest, EachPlunderReducesTheGainsGatheredSoFar) {
    enter("full");
    constexpr std::int64_t start = 1'000'000;
    const auto after = [&](std::vector<int> minutes) {
        part().clearOccupyLog();
        for (const int minute : minutes)
            part().addOccupyLog(start, {1, HoldEvent_Plunder, start + minute * 60, {}});
        return CorpsNodeInfo_GetReward(part(), 1, start, start + 3600);
    };
    EXPECT_EQ(after({}), (OccupyGains{6, 6000, 240}));
    EXPECT_EQ(after({30}), (OccupyGains{5, 5400, 216}));
    EXPECT_EQ(after({30, 40}), (OccupyGains{4, 4720, 188}));
    EXPECT_EQ(after({60, 70}), (OccupyGains{6, 6000, 240}));
}

TEST_F(OccupyTest, LevelVipAndOrderDecideWhichPlacesAreOpen) {
    Account& account = enter("full");
    struct Case {
        int level, vip, held;
        const char *place, *opensOrSays;
    };
    const char *full = "占领名额已满，或战队不到15级", *weak = "战队等级不足，还打不过这里的守卫";
    for (const auto& [level, vip, held, place, opensOrSays] :
         {Case{60, 5, 1, "Panel_Node3", "SingleNode"}, Case{60, 5, 2, "Panel_Node3", full},
          Case{60, 6, 2, "Panel_Node3", "SingleNode"}, Case{60, 7, 3, "Panel_Node3", full},
          Case{60, 8, 3, "Panel_Node3", "SingleNode"}, Case{14, 8, 0, "Panel_Node3", full},
          Case{49, 8, 0, "Panel_Node4", weak}, Case{50, 8, 4, "Panel_Node4", "NodeMonster"},
          Case{60, 8, 0, "Panel_Node2", "这里已经拿下，去前面一处吧"}}) {
        SCOPED_TRACE(std::to_string(level) + " " + std::to_string(vip) + " " + place);
        account.attrs[Player_God_Level] = level;
        account.attrs[Player_God_VipLevel] = vip;
        sendChanges();
        std::vector<Held> all;
        for (int i = 1; i <= held; ++i) all.push_back({.node = 1, .start = now() - 60 * i});
        sendMessage(own(3, all));
        ASSERT_TRUE(waitForScreen("OccupyMain"));
        ASSERT_TRUE(tap("Image_Occupy"));
        ASSERT_TRUE(waitForScreen("OccupyNode"));
        if (!screenCode(opensOrSays)) {
            expectRefusal(place, opensOrSays);
            EXPECT_EQ(frontScreen(), "OccupyNode");
            continue;
        }
        ASSERT_TRUE(tap(place));
        EXPECT_TRUE(waitForScreen(opensOrSays)) << frontScreen();
        ASSERT_TRUE(tap("Button_Return"));
    }
}

TEST_F(OccupyTest, GuardiansAreFoughtWithTheTerritorysOwnLineup) {
    struct Fight {
        const char *user, *result, *back;
    };
    for (const auto& [user, result, back] :
         {Fight{"1001", "BattleFail", "NodeMonster"}, Fight{"full", "BattleWin", "OccupyNode"}}) {
        SCOPED_TRACE(user);
        restart();
        Account& account = enter(user);
        account.of<Islands>().islands[2].won = false;
        auto& heroes = account.of<Lineups>()[LineupType::OCCUPY].heroes;
        // Makes this line-up differ from that of the campaign, so that the test notices if the wrong one
        // fights.
        std::swap(heroes[1], heroes[2]);
        if (user == std::string("1001"))
            for (AccountHero& hero : account.heroes) hero.level = std::min(hero.level, 10); // too weak to win
        sendChanges();
        sendMessage(own(1, {}));
        ASSERT_TRUE(waitForScreen("OccupyMain"));
        ASSERT_TRUE(tap("Image_Occupy"));
        ASSERT_TRUE(waitForScreen("OccupyNode"));
        ASSERT_TRUE(tap("Panel_Node2"));
        ASSERT_TRUE(waitForScreen("NodeMonster"));
        EXPECT_EQ(text("Text_Name"), GetEntry(cfg_occupy, 2)->getText("Name"));
        ASSERT_TRUE(tap("Image_War"));
        ASSERT_TRUE(waitForScreen("Lineup"));
        tapBattle();
        ASSERT_TRUE(waitUntil(BattleScene_isStart));
        EXPECT_EQ(HeroController->myBattleCard.at(2)->getId(), heroes[1]);
        EXPECT_EQ(HeroController->myBattleCard.at(3)->getId(), heroes[2]);
        ASSERT_TRUE(fightToTheEnd());
        game.run(7);
        EXPECT_EQ(frontScreen(), result);
        ASSERT_TRUE(tap("btn_close"));
        EXPECT_TRUE(waitForScreen(back)) << frontScreen();
    }
}
