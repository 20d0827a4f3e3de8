// Uses mail, chat, guilds and rankings like a player, and also tries what the game must refuse.
#include "client/Corps/Corps1.h"
#include "client/Corps/MemberDetail.h"
#include "client/Home/Home.h"
#include "client/Rank/Rank.h"
#include "client/Session/ThirdPartSDK.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "player/ChatPart.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "player/MailPart.h"
#include "player/SkepPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Corps.h"
#include "server/Fighters.h"
#include "server/Mail.h"
#include "ui/StringEffect.h"

struct SocialTest : PlayStand {
    void expectFloat(const char* widget, int strId) {
        EXPECT_TRUE(tap(widget)) << widget;
        game.run(0.6);
        EXPECT_TRUE(isTextShown(StringEffect_GetText(strId))) << widget << " " << strId;
        game.run(3);
    }
    void write(const char* field, const std::string& text) {
        std::dynamic_pointer_cast<TextField>(widgetInFront(field))->setText(text);
    }
    // Taps the visible label with this text, or the closest widget around it that takes touches.
    bool tapText(const std::string& words) {
        return waitUntil([&] {
            NodePtr touched;
            game.scene().visit([&](Node& node) {
                const auto* label = dynamic_cast<Label*>(&node);
                if (label && label->visibleInTree() && label->text() == words) touched = node.self();
            });
            while (touched && !takesTouch(touched))
                touched = touched->parent() ? touched->parent()->self() : nullptr;
            return touched && game.tap(*touched);
        });
    }
    static bool takesTouch(const NodePtr& node) {
        const auto widget = std::dynamic_pointer_cast<Widget>(node);
        return widget && widget->takesTouch();
    }
    Account& loginAgain(const std::string& user) {
        ThirdPartSDK_Logout();
        game.run(1);
        return login(user);
    }
    static CLgcOBuff line(int channel, int guild, const std::string& words, int speaker = 77) {
        return LgcOBuff_New(MsgId_Lgc_Chat_Recv)
            .outputByte(channel)
            .outputUInt(speaker)
            .outputUInt(1)
            .outputInt(9)
            .outputInt(9)
            .outputInt(guild)
            .outputByte(5)
            .outputString("谁")
            .outputString(words);
    }
    int lettersWithGifts() {
        int count = 0;
        game.scene().visit(
            [&](Node& node) { count += node.name == "img_gift" && node.visibleInTree() ? 1 : 0; });
        return count;
    }
    static std::shared_ptr<RowList> rowsOf(const char* screen) {
        std::shared_ptr<RowList> rows;
        UIManager_LoadLayer(screen)->visit([&](Node& node) {
            if (dynamic_cast<RowList*>(&node)) rows = std::static_pointer_cast<RowList>(node.self());
        });
        return rows;
    }
    bool mailDot() const { return find(UIManager_LoadLayer("Home"), "Image_mailTip")->visible(); }
};

TEST_F(SocialTest, ALetterIsReadAndItsGiftTakenOnce) {
    Account& account = login("1001");
    EXPECT_TRUE(mailDot());
    ASSERT_TRUE(tap("Button_mail"));
    ASSERT_TRUE(waitForScreen("MailMain"));
    EXPECT_EQ(text("lab_unum"), "6");
    ASSERT_TRUE(tapText("修船师傅的谢礼"));
    ASSERT_TRUE(waitForScreen("MailOpen"));
    const int souls = account.count(1009), stamina = account.count(GoodsId_Stamina);
    const int things = thingsOwned(account), promised = thingsShown(widgetInFront("ListView_1"), "Panel_1");
    ASSERT_TRUE(tap("btn_prize"));
    ASSERT_TRUE(waitForScreen("MailMain"));
    EXPECT_EQ(account.count(1009), souls + 5);
    EXPECT_EQ(account.count(GoodsId_Stamina), stamina + 30);
    EXPECT_EQ(thingsOwned(account) + account.count(GoodsId_Stamina), things + stamina + promised);
    EXPECT_EQ(text("lab_unum"), "5");
    ASSERT_TRUE(tap("Button_4"));
    game.run(0.5);
    EXPECT_FALSE(shown("Button_4"));
    ASSERT_TRUE(tapText("修船师傅的谢礼"));
    ASSERT_TRUE(waitForScreen("MailOpen"));
    EXPECT_FALSE(shown("btn_prize")) << "the gift was already taken";
    sendMessage(LgcOBuff_New(MsgId_Mail_GetPrize).outputByte(1).outputUInt(4));
    EXPECT_EQ(frontScreen(), "MailMain")
        << "the letter closes even if the mailbox was updated before the reply";
    EXPECT_EQ(lettersWithGifts(), 1);
    EXPECT_TRUE(shown("img_waits")) << "a mark shows that a letter that was read still has a gift";
    ASSERT_TRUE(tapText("忘记领取的包裹"));
    ASSERT_TRUE(waitForScreen("MailOpen"));
    ASSERT_TRUE(tap("btn_prize"));
    ASSERT_TRUE(waitForScreen("MailMain"));
    EXPECT_EQ(lettersWithGifts(), 0) << "no letter that was read has a gift any more";
    EXPECT_FALSE(shown("img_waits"));

    // Reading every mail doesn't clear the red dot, as long as a gift is left in one.
    MailPart& part = *getHero()->getMailPart();
    while (!part.getUnReadMailList().empty()) part.readMail(part.getUnReadMailList().front());
    EXPECT_TRUE(part.hasWaitingMail());
    for (const MailPtr& mail : part.getReadMailList()) mail->mState = MailState_Taken;
    Home_RefreshTip("MailMain");
    EXPECT_FALSE(mailDot());
    Caller caller = server.logic.online().front();
    Mail_Put(caller, {.title = "新的信", .text = "你好"});
    sendChanges();
    EXPECT_TRUE(mailDot());
    EXPECT_EQ(part.getUnReadMailList().size(), 1U);

    loginAgain("1001");
    EXPECT_EQ(getHero()->getMailPart()->getMailForId(4)->mState, MailState_Taken);
    EXPECT_EQ(getHero()->getSkepPart()->getItemCount(1009), souls + 5);
    EXPECT_EQ(getHero()->getInt(Player_God_Stamina), account.count(GoodsId_Stamina));
}

TEST_F(SocialTest, AfterAReconnectAGiftIsTakenThoughItsReplyWasLost) {
    login("1001");
    ASSERT_TRUE(tap("Button_mail") && waitForScreen("MailMain"));
    ASSERT_TRUE(tapText("修船师傅的谢礼") && waitForScreen("MailOpen"));
    loseReplyTo([this] { return tap("btn_prize"); });
    ASSERT_TRUE(waitForScreen("MailOpen"));
    EXPECT_FALSE(shown("btn_prize"));
    EXPECT_TRUE(shown("img_prize"));
}

TEST_F(SocialTest, ALetterThatArrivesShowsNoOtherLetterTwice) {
    login("full");
    ASSERT_TRUE(tap("Button_mail") && waitForScreen("MailMain"));
    ASSERT_TRUE(isTextShown("嗡")) << "the title of the last visible letter";
    Caller caller = server.logic.online().front();
    Mail_Put(caller, {.title = "新的信", .text = "你好"});
    sendChanges();
    rowsOf("MailMain")->jumpToPercent(2);
    game.step();
    int count = 0;
    game.scene().visit([&](Node& node) {
        const auto* label = dynamic_cast<Label*>(&node);
        count += label && label->text() == "嗡" ? 1 : 0;
    });
    EXPECT_EQ(count, 1);
}

TEST_F(SocialTest, ALongLetterCanBeScrolledToItsEnd) {
    login("1001");
    std::string letter;
    for (int line = 1; line <= 24; ++line) letter += "第" + std::to_string(line) + "行\n";
    Caller caller = server.logic.online().front();
    Mail_Put(caller, {.title = "长信", .text = letter + "完", .goods = {{1012, 1}}});
    sendChanges();
    ASSERT_TRUE(tap("Button_mail") && waitForScreen("MailMain"));
    ASSERT_TRUE(tapText("长信") && waitForScreen("MailOpen"));
    EXPECT_TRUE(isTextShown("蒲扇婆婆之魂")) << "the longest name of an item";
    const auto page = std::dynamic_pointer_cast<ScrollView>(widgetInFront("ScrollView_1"));
    page->jumpToBottom();
    game.step();
    const Rect seen = page->worldRect();
    bool read = false;
    page->inner().visit([&](Node& node) {
        const auto* label = dynamic_cast<Label*>(&node);
        if (!label || label->text() != "完") return;
        const Rect place = label->worldRect();
        read = place.y >= seen.y && place.y + place.height <= seen.y + seen.height;
    });
    EXPECT_TRUE(read);
}

TEST_F(SocialTest, WinningTheLastStageSendsItsLetterOnce) {
    Account& account = login("1001");
    const std::size_t letters = getHero()->getMailPart()->getUnReadMailList().size();
    Caller caller = server.logic.online().front();
    for (const int stage : {109, 110, 110}) winStage(caller, BATTLE_TYPE::Normal, stage, 3, {});
    EXPECT_EQ(account.attr(Player_God_PassBarrierId), 110);
    sendChanges();
    EXPECT_EQ(getHero()->getMailPart()->getUnReadMailList().size(), letters + 1);
    ASSERT_TRUE(tap("Button_mail") && waitForScreen("MailMain"));
    ASSERT_TRUE(tapText("长明的信，我拆了") && waitForScreen("MailOpen"));
    EXPECT_FALSE(shown("btn_prize"));
}

TEST(MailPartTest, ListsAreInOrderAndUnknownStatesAreDropped) {
    MailPart part;
    for (const auto& [id, state, time] :
         {std::tuple{1, 1, 100}, {2, 1, 300}, {3, 1, 200}, {4, 4, 250}, {5, 2, 150}, {6, 3, 250}})
        part.addMail(
            std::make_shared<Mail>(Mail{.mID = id, .mState = state, .mTitle = "", .mReveiceTime = time}));
    const auto ids = [](const std::vector<MailPtr>& list) {
        std::vector<int> all;
        for (const MailPtr& mail : list) all.push_back(mail->mID);
        return all;
    };
    EXPECT_EQ(ids(part.getUnReadMailList()), (std::vector{2, 3, 1}));
    part.readMail(part.getMailForId(3));
    part.readMail(part.getMailForId(3));
    EXPECT_EQ(ids(part.getUnReadMailList()), (std::vector{2, 1}));
    EXPECT_EQ(ids(part.getReadMailList()), (std::vector{6, 3, 5}));
}

TEST_F(SocialTest, LettersAreDeletedAfterFifteenDays) {
    login("1001");
    const MailPart& part = *getHero()->getMailPart();
    const std::size_t count = part.getReadMailList().size();
    for (int half = 0; half < 2; ++half) { // one day; the letters' age isn't counted from midnight
        game.setWallClock(server.logic.clock() + 43200);
        game.run(2.5);
    }
    EXPECT_EQ(part.getReadMailList().size(), count - 1) << "one letter was fourteen days old";
}

TEST_F(SocialTest, ThreeChatMessagesAreFreeThenEachCostsDiamonds) {
    Account& account = login("1001");
    ASSERT_TRUE(tap("Button_talk"));
    ASSERT_TRUE(waitForScreen("ChatWorld"));
    EXPECT_EQ(text("Text_freeTips"), "剩余免费:3");
    EXPECT_FALSE(shown("panel_none")) << "this text is for an empty chat";
    const NodePtr chat = UIManager_LoadLayer("ChatWorld");
    EXPECT_FALSE(chat->find("Panel_selfChat")) << "all messages are from other players";
    const auto say = [&](const std::string& words) { write("TextField_input", words); };
    expectFloat("Button_send", 3070);
    say(std::string(61, 'a'));
    expectFloat("Button_send", 3071);
    for (int free : {2, 1, 0}) {
        say("GM 你好，傻逼");
        ASSERT_TRUE(tap("Button_send"));
        game.run(1);
        EXPECT_EQ(getHero()->getChatPart()->WorldChatFreeCount, free);
        EXPECT_EQ(getHero()->getChatPart()->getLines(ChatChannel_World).back().msg, "GM 你好，***");
        if (free == 2) {
            say("又来了");
            expectFloat("Button_send", 3072);
        }
        game.run(6);
    }
    EXPECT_TRUE(chat->find("Panel_selfChat"));
    EXPECT_FALSE(shown("Text_freeTips"));
    for (const int free : {3, 0}) { // a new day begins while the chat is open; then the old state is restored
        sendMessage(CLgcOBuff().outputMsgHead(MsgId_Chat_UpdateToClient).outputUInt(free).outputUInt(0));
        EXPECT_EQ(shown("Text_freeTips"), free > 0);
    }
    const int diamonds = account.count(GoodsId_Diamond);
    say("付费");
    ASSERT_TRUE(tap("Button_send"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds);
    // The text that the player pays for is sent also if the server replies to an earlier message while the box
    // asks him.
    sendMessage(LgcOBuff_New(MsgId_Lgc_Chat_WorldChat).outputByte(2).outputUInt(0));
    ASSERT_TRUE(tap("button_ok"));
    game.run(1);
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds - 5);
    EXPECT_EQ(getHero()->getChatPart()->getLines(ChatChannel_World).back().msg, "付费");
    account.attrs[Player_God_Money] = 4;
    account.attrs[Player_God_BindMoney] = 0;
    sendChanges();
    say("没钱");
    expectFloat("Button_send", 2014);
}

TEST_F(SocialTest, OnlyTheSentMessageLeavesTheTextField) {
    constexpr int guild = 10001;
    login("1001").attrs[Player_God_ClanId] = guild;
    sendChanges();
    ASSERT_TRUE(tap("Button_talk"));
    const std::pair<const char*, int> chats[] = {{"ChatWorld", ChatChannel_World},
                                                 {"ChatGang", ChatChannel_Gang}};
    for (const auto& [screen, channel] : chats) {
        ASSERT_TRUE(waitForScreen(screen));
        const auto written = [&] {
            return std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_input"))->text();
        };
        write("TextField_input", "你好");
        sendMessage(line(channel, guild, "别人先说"));
        EXPECT_EQ(written(), "你好") << screen << ": somebody else speaks";
        ASSERT_TRUE(game.tap("Button_send"));
        write("TextField_input", "你好吃了吗"); // types on before the server has replied
        game.run(1);
        EXPECT_EQ(getHero()->getChatPart()->getLines(channel).back().msg, "你好");
        EXPECT_EQ(written(), "吃了吗") << screen;
        expectFloat("Button_send", 3072);
        EXPECT_EQ(written(), "吃了吗") << screen << ": too soon";
        write("TextField_input", "傻逼"); // the server repeats it as "***"
        game.run(6);
        ASSERT_TRUE(tap("Button_send"));
        game.run(1);
        EXPECT_EQ(written(), "") << screen;
        ASSERT_TRUE(tap("Button_gang"));
    }
}

TEST_F(SocialTest, AMessageThatWasLostWithTheConnectionStaysInTheTextField) {
    const int self = login("1001").actorId;
    ASSERT_TRUE(tap("Button_talk"));
    ASSERT_TRUE(waitForScreen("ChatWorld"));
    write("TextField_input", "没寄到");
    loseConnection();
    ASSERT_TRUE(tap("Button_send"));
    reconnect();
    sendMessage(line(ChatChannel_World, 0, "昨天说的", self)); // the server repeats an old message
    EXPECT_EQ(std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_input"))->text(), "没寄到");
}

TEST_F(SocialTest, AChannelKeepsThirtyLinesAndAGuildOnlyItsOwn) {
    login("1001");
    ChatPart& part = *getHero()->getChatPart();
    for (int i = 0; i <= 30; ++i) sendMessage(line(ChatChannel_World, 0, std::to_string(i)));
    EXPECT_EQ(part.getLines(ChatChannel_World).size(), 30U);
    EXPECT_EQ(part.getLines(ChatChannel_World).front().msg, "1");
    sendMessage(line(ChatChannel_Gang, 0, "没有军团"));
    sendMessage(line(ChatChannel_Cross, 0, "别的服务器"));
    EXPECT_TRUE(part.getLines(ChatChannel_Gang).empty());
    for (const int guild : {10001, 10002}) { // changing the guild clears the chat of the old one
        server.logic.account("1001").attrs[Player_God_ClanId] = guild;
        sendChanges();
        sendMessage(line(ChatChannel_Gang, 10001, "一"));
        sendMessage(line(ChatChannel_Gang, 10002, "二"));
        ASSERT_EQ(part.getLines(ChatChannel_Gang).size(), 1U);
        EXPECT_EQ(part.getLines(ChatChannel_Gang).front().gangId, guild);
    }
}

TEST_F(SocialTest, AGuildsLogAgreesWithItsMembers) {
    login("1001");
    Caller caller = server.logic.online().front();
    for (const auto& [id, guild] : Corps_All(caller)) {
        std::map<std::int64_t, int> last; // the latest event of each member
        for (const GuildEvent& event : guild.log) last[event.actorId] = event.kind;
        EXPECT_GT(last.size(), 3u);
        constexpr int left = 2, sentAway = 3, promoted = 4, leads = 6;
        for (const auto& [actor, kind] : last) {
            const auto member = std::ranges::find(guild.members, actor, &GuildMember::actorId);
            const bool gone = kind == left || kind == sentAway;
            EXPECT_EQ(member == guild.members.end(), gone) << guild.name << ' ' << kind;
            if (kind == promoted && member != guild.members.end())
                EXPECT_EQ(member->position, CorpsPosition_ViceLeader) << guild.name;
        }
        for (const GuildEvent& event : guild.log)
            if (event.kind == leads) EXPECT_EQ(event.actorId, guild.members.front().actorId) << guild.name;
    }
}

// --- Guilds

struct GuildTest : SocialTest {
    // Finds a button in the same list row as this text.
    NodePtr beside(const std::string& words, const char* button) {
        NodePtr found;
        game.scene().visit([&](Node& node) {
            const auto* label = dynamic_cast<Label*>(&node);
            if (!label || !label->visibleInTree() || label->text() != words) return;
            for (Node* row = &node; row && !found; row = row->parent()) found = row->find(button);
        });
        return found;
    }
    bool tapBeside(const std::string& words, const char* button) {
        return waitUntil([&] {
            const NodePtr node = beside(words, button);
            return node && game.tap(*node);
        });
    }
    void enterGuild(const std::string& screen) {
        ASSERT_TRUE(tap("Button_legion"));
        ASSERT_TRUE(waitForScreen(screen));
    }
    void expectFloats(int strId) {
        game.run(0.6);
        EXPECT_TRUE(isTextShown(StringEffect_GetText(strId))) << strId;
        game.run(3);
    }
    const CorpsPart& part() const { return *getHero()->getCorpsPart(); }
};

TEST_F(GuildTest, APlayerWithoutAGuildSearchesOrFoundsOne) {
    Account& account = login("1001");
    enterGuild("Corps1");
    ASSERT_TRUE(tapBeside("鱼汤俱乐部", "button_join"));
    expectFloats(4047);
    ASSERT_TRUE(tapBeside("守夜人", "button_join"));
    expectFloats(4048);
    Caller caller = server.logic.online().front();
    std::erase_if(Corps_All(caller), [](const auto& each) { return each.second.name == "慢慢来"; });
    ASSERT_TRUE(tapBeside("慢慢来", "button_join")); // it was disbanded meanwhile
    expectFloats(4063);
    ASSERT_TRUE(tap("button_down"));
    game.run(0.3);
    EXPECT_EQ(text("text_page"), "2");

    ASSERT_TRUE(tap("button_find"));
    for (const auto& [id, refusal] :
         {std::pair{"灯", 4062}, {"10000", 4063}, {"99999", 4063}, {"12345", 4063}}) {
        write("field_id", id);
        expectFloat("button_search", refusal);
    }
    write("field_id", " 12747 ");
    ASSERT_TRUE(tap("button_search"));
    EXPECT_TRUE(shown("panel_found"));
    EXPECT_EQ(find<Label>(widgetInFront("panel_found"), "text_members")->text(), "(49人)");

    ASSERT_TRUE(tap("button_create"));
    expectFloat("button_found", 4078);
    write("field_name", "\u3000\u3000");
    expectFloat("button_found", 4078);
    write("field_name", "傻逼团");
    expectFloat("button_found", 4163);
    write("field_name", "新灯");
    account.attrs[Player_God_Money] = account.attrs[Player_God_BindMoney] = 0;
    sendChanges();
    expectFloat("button_found", 2014);
    account.attrs[Player_God_Money] = 500;
    sendChanges();
    ASSERT_TRUE(tap("button_change"));
    ASSERT_TRUE(waitForScreen("CorpsImg"));
    ASSERT_TRUE(tap("panel_icon"));
    ASSERT_TRUE(waitForScreen("Corps1"));
    const int diamonds = account.count(GoodsId_Diamond);
    ASSERT_TRUE(tap("button_found"));
    ASSERT_TRUE(waitForScreen("Corps2"));
    EXPECT_EQ(text("text_name"), "新灯");
    EXPECT_EQ(part().getOwnCorpsInfo().Members, 1);
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds - 500);
    EXPECT_EQ(getHero()->getInt(Player_God_ClanId), account.attr(Player_God_ClanId));
    EXPECT_GT(getHero()->getInt(Player_God_Power), 0)
        << "the client knows the player's power, which is also that of the new guild";
}

TEST_F(GuildTest, AfterAReconnectThePlayerIsInTheGuildThoughTheReplyWasLost) {
    login("1001");
    enterGuild("Corps1");
    loseReplyTo([this] { return tapBeside("最后一席", "button_join"); });
    ASSERT_TRUE(waitForScreen("Corps2"));
    EXPECT_EQ(text("text_name"), "最后一席");
    ASSERT_TRUE(tap("button_back"));
    EXPECT_TRUE(waitForScreen("Home")) << "the list of guilds must not open again";
}

TEST_F(GuildTest, ALeaderManagesTheGuildHandsItOverAndLeaves) {
    Account& account = login("1001");
    getHero()->getCorpsPart()->requestCreateCorps(5, "新灯");
    ASSERT_TRUE(waitForScreen("Corps2"));
    ASSERT_TRUE(tap("button_back"));
    ASSERT_TRUE(waitForScreen("Home"));
    enterGuild("Corps2");
    ASSERT_TRUE(tap("panel_house1"));
    ASSERT_TRUE(waitForScreen("CorpsHall"));
    EXPECT_EQ(text("text_members"), "7/50");
    for (const CorpsMemberInfo& member : part().getCorpsMembers())
        EXPECT_EQ(member.DeltaLogoff, 0) << member.Name << " has just joined, so is online";
    EXPECT_EQ(part().getOwnCorpsInfo().Declaration, StringEffect_GetText(4044));

    ASSERT_TRUE(tap("button_manage"));
    ASSERT_TRUE(waitForScreen("CorpsManage"));
    expectFloat("button_keep", 4123);
    ASSERT_TRUE(tap("button_minus"));
    EXPECT_EQ(text("text_level"), "20级");
    ASSERT_TRUE(tap("button_plus"));
    expectFloat("button_keep", 4123);
    EXPECT_EQ(part().getOwnCorpsInfo().LevelDemand, 21);
    ASSERT_TRUE(tap("button_mail"));
    ASSERT_TRUE(waitForScreen("CorpsMail"));
    expectFloat("button_ok", 4082);
    const std::size_t letters = getHero()->getMailPart()->getUnReadMailList().size();
    write("field_text", "#1 的灯明天见");
    expectFloat("button_ok", 4124);
    const auto& unread = getHero()->getMailPart()->getUnReadMailList();
    EXPECT_EQ(unread.size(), letters + 1);
    getHero()->getMailPart()->RequestOpenMail(unread.front()->mID);
    ASSERT_TRUE(waitForScreen("MailOpen"));
    EXPECT_TRUE(isTextShown("#1 的灯明天见")) << "the text is shown as it was written, not as markup";
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(tap("button_declaration"));
    ASSERT_TRUE(waitForScreen("ChangeDeclaration"));
    write("field_text", "点灯");
    expectFloat("button_ok", 4125);
    EXPECT_EQ(part().getOwnCorpsInfo().Declaration, "点灯");
    ASSERT_TRUE(tap("button_close"));
    ASSERT_TRUE(waitForScreen("CorpsHall"));

    std::vector<std::int64_t> others;
    for (const CorpsMemberInfo& member : part().getCorpsMembers())
        if (member.Position == CorpsPosition_Member) others.push_back(member.ActorId);
    ASSERT_EQ(others.size(), 6U);
    for (const std::int64_t id : others) {
        MemberDetail_SetShowActorId(id);
        UIManager_Show("MemberDetail");
        game.run(0.5);
        if (id == others.back()) {
            expectFloat("button_position", 4081);
            const std::int64_t power = part().getOwnCorpsInfo().TotalPower;
            ASSERT_TRUE(tap("button_kick"));
            ASSERT_TRUE(waitForScreen("MsgBox"));
            ASSERT_TRUE(tap("button_ok"));
            ASSERT_TRUE(waitForScreen("CorpsHall"));
            EXPECT_TRUE(waitUntil([&] { return part().getOwnCorpsInfo().TotalPower < power; }));
        } else {
            const auto list = rowsOf("CorpsHall");
            list->jumpToBottom();
            const Vec2 place = list->innerOffset();
            ASSERT_TRUE(tap("button_position"));
            game.run(0.1);
            game.tap(widgetInFront("button_position")->worldRect().middle()); // a double tap demotes nobody
            game.run(0.5);
            EXPECT_EQ(text("text_position"), "副团长");
            ASSERT_TRUE(tap("button_close"));
            game.run(0.5);
            EXPECT_NEAR(list->innerOffset().y, place.y, 1) << "the list keeps its scroll position";
        }
    }
    EXPECT_EQ(text("text_members"), "6/50");
    ASSERT_TRUE(tap("button_log"));
    ASSERT_TRUE(waitForScreen("CorpsLog"));
    EXPECT_TRUE(isTextShown("被请出了军团"));
    ASSERT_TRUE(tap("button_close"));

    ASSERT_TRUE(tap("button_manage"));
    ASSERT_TRUE(waitForScreen("CorpsManage"));
    ASSERT_TRUE(tap("button_transfer"));
    ASSERT_TRUE(waitForScreen("CorpsTransfer"));
    ASSERT_TRUE(tap("button_act"));
    ASSERT_TRUE(waitForScreen("CorpsHall"));
    EXPECT_EQ(part().getOwnPosition(), CorpsPosition_ViceLeader);
    ASSERT_TRUE(tap("button_manage"));
    ASSERT_TRUE(waitForScreen("MsgBox")) << "the box that asks whether to leave the guild";
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("Home"));
    EXPECT_EQ(account.attr(Player_God_ClanId), 0);
    EXPECT_EQ(part().getOwnCorpsInfo().CorpsId, 0);

    enterGuild("Corps1");
    ASSERT_TRUE(tapBeside("最后一席", "button_join"));
    ASSERT_TRUE(waitForScreen("Corps2"));
    EXPECT_EQ(text("text_name"), "最后一席");
    EXPECT_EQ(part().getOwnCorpsInfo().Members, 50);
    ASSERT_TRUE(tap("button_back"));
    ASSERT_TRUE(waitForScreen("Home"));
    ASSERT_TRUE(tap("Button_talk"));
    ASSERT_TRUE(waitForScreen("ChatWorld"));
    ASSERT_TRUE(tap("Button_gang"));
    ASSERT_TRUE(waitForScreen("ChatGang"));
    write("TextField_input", "大家好");
    ASSERT_TRUE(tap("Button_send"));
    game.run(1);
    EXPECT_EQ(getHero()->getChatPart()->getLines(ChatChannel_Gang).back().msg, "大家好");
}

TEST_F(GuildTest, OfflineMembersStillBelongToTheGuild) {
    login("1001");
    getHero()->getCorpsPart()->requestCreateCorps(5, "新灯");
    ASSERT_TRUE(waitForScreen("Corps2"));
    const auto id = part().getOwnCorpsInfo().CorpsId;
    Account& away = loginAgain("1002");
    getHero()->getCorpsPart()->requestJoinCorps(id);
    ASSERT_TRUE(waitForScreen("Corps2"));
    away.name = "改了名字";
    const std::size_t letters = away.of<Mails>().all.size();

    Account& leader = loginAgain("1001");
    enterGuild("Corps2");
    EXPECT_GT(part().getOwnCorpsInfo().TotalPower, Fighters_Power(leader) + Fighters_Power(away));
    for (const ChatLine& line : getHero()->getChatPart()->getLines(ChatChannel_Gang))
        EXPECT_TRUE(part().getMemberDetailInfo(line.actorId)) << line.name << " doesn't belong to the guild";
    ASSERT_NE(part().getMemberDetailInfo(away.actorId), nullptr);
    EXPECT_EQ(part().getMemberDetailInfo(away.actorId)->Name, "改了名字");
    EXPECT_GT(part().getMemberDetailInfo(away.actorId)->DeltaLogoff, 0);
    EXPECT_EQ(part().getMemberDetailInfo(leader.actorId)->DeltaLogoff, 0);
    game.setWallClock(server.logic.clock() + 3600);
    ASSERT_TRUE(tap("button_back") && waitForScreen("Home"));
    enterGuild("Corps2");
    EXPECT_GE(part().getMemberDetailInfo(away.actorId)->DeltaLogoff, 3600);
    getHero()->getCorpsPart()->requestSendMail("明天见");
    leader.attrs[Player_God_Level] = 60;
    getHero()->getRankPart()->require(RankKind::CorpsLevel);
    game.run(1);
    EXPECT_EQ(away.of<Mails>().all.size(), letters + 1);
    EXPECT_EQ(getHero()->getRankPart()->getData(RankKind::CorpsLevel)[0].CorpsName, "新灯");
    getHero()->getCorpsPart()->requestKickOut(away.actorId, CorpsPart::IsKicked);
    game.run(1);
    EXPECT_EQ(away.attr(Player_God_ClanId), 0);
    EXPECT_EQ(leader.attr(Player_God_ClanId), id);
}

TEST_F(GuildTest, OnlyRealPlayersStayAwayForDays) {
    constexpr int day = 24 * 3600;
    const int friendId = login("1001").actorId;
    getHero()->getCorpsPart()->requestJoinCorps(10001);
    ASSERT_TRUE(waitForScreen("Corps2"));
    loginAgain("full"); // the leader of this guild
    for (const int days : {0, 3, 20}) {
        game.setWallClock(server.logic.clock() + std::int64_t{days} * day);
        enterGuild("Corps2");
        bool isSomebodyAway = false;
        for (const CorpsMemberInfo& member : part().getCorpsMembers()) {
            if (member.ActorId == friendId) continue;
            EXPECT_LT(member.DeltaLogoff, day) << member.Name << " was active today";
            isSomebodyAway |= member.DeltaLogoff > 0;
        }
        EXPECT_TRUE(isSomebodyAway);
        EXPECT_GE(part().getMemberDetailInfo(friendId)->DeltaLogoff, days * day);
        ASSERT_TRUE(tap("button_back") && waitForScreen("Home"));
    }
}

TEST_F(GuildTest, TheFirstMembersOfANewGuildDontStayOnlineForEver) {
    login("1001");
    getHero()->getCorpsPart()->requestCreateCorps(5, "新灯");
    ASSERT_TRUE(waitForScreen("Corps2"));
    for (const auto& [hoursLater, membersAway] : {std::pair{0, 0}, {8, 4}, {48, 4}}) {
        game.setWallClock(server.logic.clock() + hoursLater * 3600);
        ASSERT_TRUE(tap("panel_house1") && waitForScreen("CorpsHall"));
        const auto isAway = [](const CorpsMemberInfo& member) { return member.DeltaLogoff > 0; };
        const int expected = membersAway;
        EXPECT_TRUE(waitUntil([&] {
            const auto& members = part().getCorpsMembers();
            return members.size() == 7 && std::ranges::count_if(members, isAway) == expected;
        })) << hoursLater;
        ASSERT_TRUE(tap("button_back") && waitForScreen("Corps2"));
    }
}

TEST_F(GuildTest, ThePlayerLeavesTheGuildsChatWhenHeIsSentAwayAndIsToldWhy) {
    login("full");
    ASSERT_TRUE(tap("Button_talk") && waitForScreen("ChatWorld"));
    ASSERT_TRUE(tap("Button_gang") && waitForScreen("ChatGang"));
    sendMessage(LgcOBuff_New(MsgId_Lgc_KickMemberOut).outputUInt(getHero()->getActorId()));
    EXPECT_EQ(frontScreen(), "Home");
    expectFloats(5080);
}

TEST_F(GuildTest, TheGuildsPowerFallsWhenAnotherMemberLeaves) {
    login("full");
    enterGuild("Corps2");
    ASSERT_TRUE(tap("panel_house1") && waitForScreen("CorpsHall"));
    Caller caller = server.logic.online().front();
    auto& members = Corps_All(caller).at(static_cast<int>(part().getOwnCorpsInfo().CorpsId)).members;
    for (const bool isHallOpen : {true, false}) {
        if (!isHallOpen) ASSERT_TRUE(tap("button_back") && waitForScreen("Corps2"));
        const std::int64_t power = part().getTotalPower();
        const CLgcOBuff notice = LgcOBuff_New(MsgId_Lgc_KickMemberOut).outputUInt(members.back().actorId);
        members.pop_back();
        sendMessage(notice);
        game.run(0.2);
        EXPECT_LT(part().getTotalPower(), power) << (isHallOpen ? "" : "the hall shows it when it opens");
    }
}

TEST_F(GuildTest, TheHallShowsWhoHasJoinedAndBeenPromotedMeanwhile) {
    login("full");
    enterGuild("Corps2");
    Caller caller = server.logic.online().front();
    auto& members = Corps_All(caller).at(static_cast<int>(part().getOwnCorpsInfo().CorpsId)).members;
    members.push_back(members.back());
    members.back().actorId = 999;
    members.back().position = CorpsPosition_ViceLeader;
    ASSERT_TRUE(tap("panel_house1") && waitForScreen("CorpsHall"));
    EXPECT_EQ(text("text_members"), std::to_string(members.size()) + "/50");
    ASSERT_TRUE(part().getMemberDetailInfo(999));
    EXPECT_EQ(part().getMemberDetailInfo(999)->Position, CorpsPosition_ViceLeader);
}

TEST_F(GuildTest, ALogoutClearsGuildChatAndRankings) {
    login("1001");
    enterGuild("Corps1");
    Corps1_SetCorpsIcon(7);
    getHero()->getCorpsPart()->requestCreateCorps(5, "新灯");
    ASSERT_TRUE(waitForScreen("Corps2"));
    getHero()->getChatPart()->lgcGangChat("只说给你们听");
    getHero()->getRankPart()->require(RankKind::FightPower);
    game.run(1);
    ASSERT_EQ(getHero()->getChatPart()->getLines(ChatChannel_Gang).size(), 1U);
    loginAgain("new");
    EXPECT_EQ(part().getOwnCorpsInfo().CorpsId, 0);
    EXPECT_TRUE(part().getCorpsInfo().empty());
    EXPECT_TRUE(getHero()->getChatPart()->getLines(ChatChannel_Gang).empty());
    EXPECT_TRUE(getHero()->getRankPart()->getData(RankKind::FightPower).empty());
    EXPECT_EQ(getHero()->getMailPart()->getReadMailList().size(), 0U);
    // These replies are meant for the player who was logged in before.
    sendMessage(LgcOBuff_New(MsgId_Lgc_SetMemberPosition).outputUInt(1).outputByte(2));
    sendMessage(LgcOBuff_New(MsgId_Lgc_DisbandCorps).outputUInt(1));
    EXPECT_EQ(frontScreen(), "Home");
    getHero()->getCorpsPart()->requestCorpsInfo();
    ASSERT_TRUE(waitForScreen("Corps1"));
    ASSERT_TRUE(tap("button_create"));
    const auto icon = find<Image>(widgetInFront("panel_create"), "image_newicon");
    const PicturePtr shown = icon->picture();
    Corps1_SetCorpsIcon(1);
    EXPECT_EQ(shown, icon->picture());
}

TEST_F(GuildTest, ANewGuildStartsWithAnEmptyChat) {
    Account& account = login("1001");
    account.attrs[Player_God_Money] = 1000;
    sendChanges();
    for (const char* name : {"旧灯", "新灯"}) {
        getHero()->getCorpsPart()->requestCreateCorps(5, name);
        ASSERT_TRUE(waitForScreen("Corps2"));
        EXPECT_TRUE(getHero()->getChatPart()->getLines(ChatChannel_Gang).empty()) << name;
        getHero()->getChatPart()->lgcGangChat("大家好");
        ASSERT_TRUE(tap("panel_house1") && waitForScreen("CorpsHall"));
        ASSERT_TRUE(tap("button_manage") && waitForScreen("CorpsManage"));
        ASSERT_TRUE(tap("button_disband") && waitForScreen("MsgBox"));
        ASSERT_TRUE(tap("button_ok") && waitForScreen("Home"));
        EXPECT_EQ(account.attr(Player_God_ClanId), 0);
    }
}

// Broken replies change nothing and close no screen.
struct BrokenAnswersTest : GuildTest {
    // Returns, as text, all client data that a reply about guilds, mail, chat or rankings could change.
    std::string state() const {
        const Player& player = *getHero();
        const OwnCorpsInfo& guild = part().getOwnCorpsInfo();
        std::ostringstream all;
        all << frontScreen() << guild.CorpsId << guild.Name << guild.Declaration << ' ' << guild.LevelDemand
            << ' ' << guild.LeaderId << ' ' << part().getCurCorpsCount();
        for (const CorpsMemberInfo& member : part().getCorpsMembers())
            all << ',' << member.ActorId << member.Position;
        for (const auto* mails :
             {&player.getMailPart()->getUnReadMailList(), &player.getMailPart()->getReadMailList()}) {
            all << "; ";
            for (const MailPtr& mail : *mails) all << mail->mID << mail->mState << mail->mPacks << ' ';
        }
        for (const int channel : {ChatChannel_World, ChatChannel_Gang})
            all << ' ' << player.getChatPart()->getLines(channel).size();
        all << ' ' << player.getChatPart()->WorldChatFreeCount;
        for (const RankKind kind : {RankKind::FightPower, RankKind::CorpsLevel, RankKind::StarLevel})
            all << ' ' << player.getRankPart()->getData(kind).size();
        return all.str();
    }
    // Cuts the message off after each of its bytes, and expects that this changes no data of the client.
    // `changes` says whether the complete message changes something.
    void expectWhole(const CLgcOBuff& message, bool changes = true) {
        const std::string before = state();
        const auto payload = message.payload();
        const bool isInner = message.id() == MsgId_Lgc_LogicServerNetHandle;
        const int number = isInner ? payload[0] | payload[1] << 8 : message.id();
        for (std::size_t length = isInner ? 2 : 0; length < payload.size(); ++length) {
            CLgcIBuff reader(payload.first(length));
            ClientSession_OnReceived(message.id(), reader, length);
            ASSERT_EQ(state(), before) << number << " cut to " << length;
        }
        sendMessage(message);
        game.run(0.5);
        EXPECT_EQ(state() != before, changes) << number;
    }
};

TEST_F(BrokenAnswersTest, ChangeNothing) {
    login("1001");
    const auto answer = [](int id) { return LgcOBuff_New(id); };
    const auto outer = [](int id) { return CLgcOBuff().outputMsgHead(id); };
    const int self = static_cast<int>(getHero()->getActorId());
    const Guild guild{.name = "灯",
                      .declaration = "亮",
                      .members = {{{.actorId = self, .name = "我"}, 2},
                                  {{.actorId = 2000, .name = "你"}},
                                  {{.actorId = 2001, .name = "他"}}}};
    expectWhole(Corps_List({{10001, guild}}));
    expectWhole(Corps_Own(10001, guild));
    EXPECT_EQ(frontScreen(), "Home") << "messages that were not requested open no screen";
    expectWhole(Corps_Log(guild), false);
    expectWhole(answer(MsgId_Lgc_ChangeDeclaration).outputString("新的"));
    expectWhole(answer(MsgId_Lgc_SetLevelDemand).outputByte(33));
    expectWhole(answer(MsgId_Lgc_SetMemberPosition).outputUInt(2000).outputByte(1));
    expectWhole(answer(MsgId_Lgc_TransferCorps).outputUInt(10001).outputUInt(2000));
    expectWhole(answer(MsgId_Lgc_KickMemberOut).outputUInt(99), false);
    for (const bool isThere : {true, false})
        expectWhole(answer(MsgId_Lgc_KickMemberOut).outputUInt(2001), isThere);
    EXPECT_EQ(part().getOwnCorpsInfo().Members, 2);
    expectWhole(answer(MsgId_Lgc_CorpsSendMail), false);
    for (const int id : {0, 10002})
        expectWhole(
            answer(MsgId_Lgc_CreateCorps).outputByte(1).outputUInt(id).outputByte(1).outputString("无"),
            id != 0);
    expectWhole(answer(MsgId_Lgc_DisbandCorps).outputUInt(10002));
    EXPECT_EQ(frontScreen(), "Home");

    expectWhole(answer(MsgId_Mail_Read).outputByte(1));
    CLgcOBuff letter = answer(MsgId_Mail_Open).outputUInt(4).outputString("信").outputString("你好");
    for (const int amount : {0, 1, 2, 3, 4, 5}) letter.outputUInt(amount);
    expectWhole(letter.outputString("1,2001,5"));
    expectWhole(answer(MsgId_Mail_GetPrize).outputByte(1).outputUInt(4));
    expectWhole(
        outer(MsgId_Mail_Recv).outputInt(99).outputString("信").outputInt(5).outputByte(0).outputByte(0));
    expectWhole(outer(MsgId_Mail_Update)
                    .outputInt(1)
                    .outputInt(7)
                    .outputByte(1)
                    .outputString("信")
                    .outputInt(5)
                    .outputByte(0)
                    .outputString("谁"));
    expectWhole(outer(MsgId_Chat_UpdateToClient).outputUInt(8).outputUInt(0));
    expectWhole(answer(MsgId_Lgc_Chat_WorldChat).outputByte(2).outputUInt(7));
    expectWhole(answer(MsgId_Lgc_Chat_GangChat).outputByte(3), false);
    expectWhole(line(ChatChannel_World, 0, "你好"));
    for (const int board :
         {MsgId_Lgc_Ranking_FightPower, MsgId_Lgc_Ranking_CorpsLevel, MsgId_Lgc_Ranking_StarLevel})
        expectWhole(answer(board)
                        .outputInt(1)
                        .outputInt(self)
                        .outputInt(1)
                        .outputString("我")
                        .outputString("")
                        .outputInt(9));
    // The client now requests its new guild. As the player has none, the server sends the list of all guilds,
    // which the client shows.
    expectWhole(answer(MsgId_Lgc_JoinCorps).outputUInt(10001));
    EXPECT_EQ(frontScreen(), "Corps1");
}

// --- Rankings

TEST_F(SocialTest, AllRankingsShowTheSamePowerAndGuildForAPlayer) {
    login("1001");
    std::map<std::string, int> powers;
    std::map<std::string, std::string> guilds; // by the member's name
    Caller caller = server.logic.online().front();
    for (const auto& [id, guild] : Corps_All(caller))
        for (const GuildMember& member : guild.members) guilds[member.name] = guild.name;
    RankPart& part = *getHero()->getRankPart();
    for (const RankKind kind : {RankKind::Arena, RankKind::FightPower}) {
        part.require(kind);
        ASSERT_TRUE(waitUntil([&] { return part.getData(kind).size() == 50; }));
        std::set<std::string> names;
        for (const RankRow& row : part.getData(kind)) {
            EXPECT_TRUE(names.insert(row.ActorName).second) << row.ActorName;
            EXPECT_EQ(powers.try_emplace(row.ActorName, row.value).first->second, row.value) << row.ActorName;
            EXPECT_EQ(row.CorpsName, guilds[row.ActorName]) << row.ActorName;
        }
    }
    const auto& strongest = part.getData(RankKind::FightPower);
    EXPECT_TRUE(std::ranges::is_sorted(strongest, std::greater(), &RankRow::value));
}

TEST_F(SocialTest, TheRankingsShowWhereThePlayerStands) {
    login("1001").attrs[Player_God_Level] = 60;
    UIManager_LoadLayer("Rank");
    Rank_SetCurrentRank(RankKind::Arena);
    UIManager_Show("Rank");
    game.run(1);
    ASSERT_TRUE(waitForScreen("Rank"));
    EXPECT_EQ(text("Text_My_Rank"), "未上榜");
    const auto tapTab = [&](const std::string& tab) {
        return waitUntil([&] {
            NodePtr found;
            game.scene().visit([&](Node& node) {
                if (const auto* button = dynamic_cast<Button*>(&node); button && button->text() == tab)
                    found = node.self();
            });
            return found && game.tap(*found);
        });
    };
    for (const auto& [tab, kind, place] : {std::tuple{"战力榜", RankKind::FightPower, "未上榜"},
                                           {"等级榜", RankKind::CorpsLevel, "1"},
                                           {"竞技榜", RankKind::Arena, "未上榜"}}) {
        ASSERT_TRUE(tapTab(tab));
        game.run(1);
        EXPECT_EQ(text("Text_My_Rank"), place) << tab;
        EXPECT_EQ(text("BitmapFontLabel_Value"),
                  std::to_string(getHero()->getRankPart()->getData(kind).front().value))
            << tab;
    }
    sendMessage(LgcOBuff_New(MsgId_Lgc_Arena_ViewPlayer)
                    .outputString("对手")
                    .outputInt(5)
                    .outputInt(12)
                    .outputInt(1)
                    .outputInt(5)
                    .outputInt(8)
                    .outputInt(3)
                    .outputInt(2)
                    .outputInt(40));
    ASSERT_TRUE(waitForScreen("PlayerInfo"));
    EXPECT_EQ(text("Text_Name"), "对手");
    EXPECT_TRUE(shown("image_leads")) << "the leading hero is marked";
    game.tap({20, 20});
    EXPECT_TRUE(waitForScreen("Rank")) << "a tap anywhere closes the box";

    loseReplyTo([&] { return tapTab("等级榜"); });
    game.run(1);
    EXPECT_EQ(text("Text_My_Rank"), "1") << "the client requests the ranking again after the reconnect";
    ASSERT_TRUE(tapTab("竞技榜"));
    game.run(1);

    server.logic.net.onMessage = nullptr;
    ASSERT_TRUE(tapTab("战力榜"));
    const std::string last = getHero()->getRankPart()->getData(RankKind::Arena).back().ActorName;
    rowsOf("Rank")->jumpToBottom();
    game.step();
    EXPECT_TRUE(isTextShown(last)) << "the old ranking can be scrolled until the new one arrives";
    for (const Caller& player : server.logic.online()) player.refuse(4008);
    game.run(0.1);
    EXPECT_TRUE(tapTab("战力榜")) << "after a refusal the ranking can be requested again";
}
