// Tests replies of the server that arrive when the player is already doing something else, or never arrive,
// because the connection broke.
#include "client/Corps/MemberDetail.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Home/StaminaOffer.h"
#include "client/Lineup/Lineup.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Shop/Shop.h"
#include "client/StageData/BarrierChoice.h"
#include "game/TipPlaces.h"
#include "player/ArenaPart.h"
#include "player/AttackOnFortfieldPoint.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "player/ShopPart.h"
#include "PlayStand.h"
#include "server/Arena.h"
#include "server/Barrier.h"
#include "server/Lineup.h"
#include "server/Mail.h"
#include "server/ProtectXian.h"

struct LateAnswersTest : PlayStand {
    using Action = std::function<void()>;
    Action taps(std::initializer_list<const char*> buttons) {
        return [this, all = std::vector(buttons)] {
            for (const char* button : all) {
                EXPECT_TRUE(tap(button)) << button << " on " << frontScreen();
                game.run(0.7);
            }
        };
    }
    Action shows(const char* screen, const Action& then) {
        return [screen, then] {
            UIManager_Show(screen);
            then();
        };
    }
    Action showsMember(int place, const Action& then) {
        return [place, then] {
            MemberDetail_SetShowActorId(getHero()->getCorpsPart()->getCorpsMembers().at(place).ActorId);
            UIManager_Show("MemberDetail");
            then();
        };
    }
    Action writes(const char* name) {
        return [this, name] {
            std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_inputname"))->setText(name);
            taps({"Button_ok"})();
        };
    }
    void answerLate(const Action& ask, const Action& meanwhile) {
        std::vector<CLgcOBuff> answers;
        const auto deliver = std::exchange(
            server.logic.deliver, [&](int, const CLgcOBuff& message) { answers.push_back(message); });
        ask();
        game.run(4); // waits until the "Loading" overlay has timed out
        meanwhile();
        server.logic.deliver = deliver;
        for (const CLgcOBuff& message : answers) sendMessage(message);
        game.run(1);
    }
    void loginAgain(const char* user) {
        ThirdPartSDK_Logout();
        game.run(1);
        login(user);
    }
    // Logs in and removes items, among them the purses of gold (2001 to 2003): if the player had any, a shop
    // would first open a box that offers to buy them.
    Account& loginWithNothingToSell() {
        Account& account = login("1001");
        for (const int sold : {2001, 2002, 2003, 2004, 2005, 2006}) account.items.erase(sold);
        return account;
    }
    ArenaPart& arena() { return *getHero()->getArenaPart(); }
};

TEST_F(LateAnswersTest, ApplyToWhatWasRequested) {
    login("full");
    const auto stage = [] {
        Lineup_SetData({.barrierId = 1});
        UIManager_Show("Lineup");
    };
    const auto openWithoutChallenges = [&] {
        server.logic.account("1001").of<ArenaStanding>().fights = 5;
        taps({"Button_arena"})();
    };
    const struct {
        const char* user;
        Action openScreen, ask, meanwhile;
        const char *front, *hidden = nullptr;
    } cases[] = {
        {"full", shows("TreasureHome", taps({"Panel_Node1"})), taps({"Button_OK"}),
         taps({"button_close", "Panel_Node3"}), "TreasureOccupy"},
        {"full", taps({"Button_legion", "panel_house1"}), showsMember(5, taps({"button_kick", "button_ok"})),
         showsMember(6, [] {}), "MemberDetail"},
        {"1001", taps({"Button_zion", "btn_fight"}), taps({"btn_fight"}), stage, "Lineup", "Panel_gauntlet"},
        {"1001", taps({"Button_arena"}), taps({"Button_Refresh"}), taps({"Button_Challenge"}), "Arena"},
        {"1001", openWithoutChallenges, taps({"Button_Challenge", "button_ok"}), taps({"Button_Challenge"}),
         "Arena"}};
    for (const auto& it : cases) {
        loginAgain(it.user);
        it.openScreen();
        answerLate(it.ask, it.meanwhile);
        EXPECT_EQ(frontScreen(), it.front);
        if (it.hidden) EXPECT_FALSE(shown(it.hidden));
    }
}

TEST_F(LateAnswersTest, TheGauntletThatOpensOverALineupCanBeFoughtIn) {
    login("1001");
    answerLate(taps({"Button_zion"}), [] {
        Lineup_SetData({.barrierId = 1});
        UIManager_Show("Lineup");
    });
    taps({"btn_fight", "btn_fight"})();
    EXPECT_EQ(frontScreen(), "Lineup");
}

TEST_F(LateAnswersTest, ABattleKeepsItsStageThoughTheArenaWasOpenedMeanwhile) {
    login("1001");
    taps({"Button_arena", "Button_Return"})();
    Barrier_SetData({.barrierid = 1});
    shows("Barrier", taps({"btn_battal"}))();
    answerLate([&] { tapBattle(); },
               [&] {
                   for (const char* screen : {"Lineup", "Barrier"}) UIManager_Hide(screen);
                   for (const char* button : {"Button_arena", "Button_Refresh", "Button_Challenge"}) {
                       taps({button})();
                       game.run(3); // waits until the "Loading" overlay has timed out
                   }
               });
    ASSERT_TRUE(BattleScene_isStart());
    EXPECT_EQ(Barrier->curBarrierid, 1);
}

TEST_F(LateAnswersTest, AttemptsAreBoughtForTheStageOfTheQuestion) {
    constexpr int fought = 4, usedUp = 8;
    auto& stages = login("full").of<Stages>().records;
    stages[fought] = {.stars = 3, .attemptsUsed = 9};
    stages[usedUp] = {.stars = 3, .attemptsUsed = 10};
    sendChanges();
    const auto openStage = [&](int stage, const Action& then) {
        Barrier_SetData({.barrierid = stage});
        shows("Barrier", then)();
    };
    openStage(fought, taps({"btn_battal"}));
    answerLate([&] { tapBattle(); },
               [&] {
                   for (const char* screen : {"Lineup", "Barrier"}) UIManager_Hide(screen);
                   openStage(usedUp, taps({"btn_buytimes"}));
               });
    ASSERT_TRUE(BattleScene_isStart() && fightToTheEnd());
    game.run(1);
    taps({"button_ok"})();
    EXPECT_EQ(stages[usedUp].purchases, 1);
    EXPECT_EQ(stages[fought].purchases, 0);
}

// The player has chosen his heroes for a fight in the arena, and a box asks whether he really wants to fight
// with fewer than six. Then a late reply opens another screen over this box, and the arena offers other
// opponents, so the question is outdated.
TEST_F(LateAnswersTest, AnsweringAnOutdatedQuestionDoesNotChangeTheLineup) {
    Account& account = login("1001");
    taps({"Button_arena", "Button_Challenge", "Panel_cell2", "btn_battle"})();
    ASSERT_EQ(frontScreen(), "MsgBox");
    const auto heroes = account.of<Lineups>();
    UIManager_Show("ProtectXianMain");
    account.of<ArenaStanding>().rank /= 2;
    account.of<ArenaStanding>().offered.clear();
    arena().RequestPlayer(ArenaPart::Opens);
    game.run(1);
    UIManager_Hide("ProtectXianMain");
    taps({"button_ok"})();
    game.run(1);
    EXPECT_EQ(account.of<Lineups>(), heroes);
}

TEST_F(LateAnswersTest, AChallengeThatWasAlreadyBoughtIsNotOfferedAgain) {
    auto& standing = login("1001").of<ArenaStanding>();
    standing.fights = 5;
    taps({"Button_arena", "Button_Challenge"})();
    EXPECT_EQ(frontScreen(), "MsgBox");
    // The player has bought another fight in the arena, but the server's reply was lost. After a reconnect
    // the client requests the arena's data again, and the box that offers the fight must close.
    standing.purchases = 1;
    arena().RequestPlayer(ArenaPart::Opens);
    game.run(1);
    EXPECT_EQ(frontScreen(), "Arena");
}

TEST_F(LateAnswersTest, StaminaCostsWhatTheQuestionSaid) {
    Account& account = login("full");
    account.attrs[Player_God_Stamina] = 0;
    account.attrs[Player_God_BuyStaminaNum] = 1; // the price rises after the next purchase
    sendChanges();
    int diamonds = account.count(GoodsId_Diamond);
    const auto paid = [&] { return std::exchange(diamonds, account.count(GoodsId_Diamond)) - diamonds; };
    const Action buys = [&] {
        StaminaOffer_FromStage();
        game.run(0.5);
        taps({"button_ok"})();
    };
    const Action buysAndWaits = [&] {
        buys();
        EXPECT_TRUE(UIManager_IsOpen("Loading")) << "the overlay stays until this purchase is answered";
    };
    answerLate(buysAndWaits, buys);
    EXPECT_EQ(paid(), 50) << "only one purchase is sent";
    loseReplyTo([&] { return buys(), true; });
    EXPECT_EQ(paid(), 100);
    buys();
    EXPECT_EQ(paid(), 100) << "after a reconnect the next purchase is sent at once";
    const auto deliver = std::exchange(server.logic.deliver, [](int, const CLgcOBuff&) {});
    buys();
    server.logic.deliver = deliver;
    game.run(4);
    // This request gets a reply, unlike the purchase before it. So the client stops checking the connection,
    // and notices only at its next request that the connection is lost.
    getHero()->lgcRequestNowTime(0);
    game.run(0.1);
    loseConnection();
    for (int time = 0; time < 2; ++time) {
        buys();
        taps({"button_cancel"})();
    }
}

TEST_F(LateAnswersTest, AChatMessageIsPaidOnce) {
    const Account& account = login("1001");
    taps({"Button_talk"})();
    const auto write = [&] {
        std::dynamic_pointer_cast<TextField>(widgetInFront("TextField_input"))->setText("有人去萤火林吗");
    };
    const int diamonds = account.count(GoodsId_Diamond);
    for (int free = 3; free > 1; --free) {
        write();
        taps({"Button_send"})();
        game.run(6);
    }
    write();
    answerLate(
        [&] {
            taps({"Button_send"})();
            game.run(6);
            taps({"Button_send"})();
        },
        [] {});
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds) << "the last free message isn't sent and paid again";
    write();
    answerLate([&] { taps({"Button_send", "button_ok", "Button_send"})(); }, [] {});
    EXPECT_EQ(frontScreen(), "ChatWorld") << "doesn't ask whether to pay for the same message again";
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds - 5);
    write();
    taps({"Button_send", "button_ok"})();
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds - 10);
}

TEST_F(LateAnswersTest, SeveralTapsSendOneMailToTheGuild) {
    const auto& letters = login("full").of<Mails>().all;
    taps({"Button_legion", "panel_house1", "button_manage", "button_mail"})();
    std::dynamic_pointer_cast<TextField>(widgetInFront("field_text"))->setText("明天见");
    const std::size_t before = letters.size();
    answerLate(
        [&] {
            const Vec2 place = widgetInFront("button_ok")->worldRect().middle();
            game.tap(place);
            for (const double pause : {0.1, 1.0}) {
                game.run(pause);
                game.tap(place);
            }
        },
        [] {});
    EXPECT_EQ(letters.size(), before + 1);
}

TEST_F(LateAnswersTest, AClosedShopDoesNotBlockTheRefreshOfAnother) {
    Account& account = loginWithNothingToSell();
    account.attrs[Player_God_VipLevel] = 0;
    auto& shelves = account.of<Shops>().shelves;
    shelves[ShopType_Secret].closesAt = 0;
    sendChanges();
    const auto before = shelves[ShopType_Hacker].goods;
    for (const int kind : {ShopType_Secret, ShopType_Hacker}) {
        Shop_SetCurrentShop(kind);
        UIManager_Show("Shop");
        taps({"button_refresh"})();
        game.run(3); // waits until the "Loading" overlay has timed out
    }
    EXPECT_NE(shelves[ShopType_Hacker].goods, before);
}

TEST_F(LateAnswersTest, TheReplyToAPurchaseDoesNotCountForARefresh) {
    Account& account = loginWithNothingToSell();
    sendChanges();
    Shop_SetCurrentShop(ShopType_Hacker);
    UIManager_Show("Shop");
    ASSERT_TRUE(waitForScreen("Shop"));
    const auto deliver = server.logic.deliver;
    std::vector<CLgcOBuff> late;
    server.logic.deliver = [&](int, const CLgcOBuff& message) { late.push_back(message); };
    getHero()->getShopPart()->requestBuyGoods(ShopType_Hacker, 3);
    game.run(3.5); // waits until the "Loading" overlay has timed out
    const auto purchase = std::exchange(late, {});
    ASSERT_FALSE(purchase.empty());
    const int diamonds = account.count(GoodsId_Diamond);
    taps({"button_refresh"})();
    for (const CLgcOBuff& message : purchase) sendMessage(message);
    taps({"button_refresh"})();
    server.logic.deliver = deliver;
    for (const CLgcOBuff& message : late) sendMessage(message);
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds);
    EXPECT_FALSE(getHero()->getShopPart()->hasFreeRefresh(ShopType_Hacker));
}

// A double tap sends a request twice. The reply to the first opens a screen, and the player goes on from
// there before the reply to the second arrives.
TEST_F(LateAnswersTest, TheSecondReplyToADoubleTapDoesNotLeadBack) {
    login("full");
    const struct {
        const char *user, *button;
        Action goesOn;
        const char* front;
    } cases[] = {{"1001", "Panel_portrait", taps({"Button_close"}), "Home"},
                 {"full", "Button_attack", taps({"Button_challenge"}), "FortfieldPointBossDifficultyShow"},
                 {"full", "Button_zion", taps({"btn_rule"}), "ProtectXianRule"}};
    for (const auto& it : cases) {
        loginAgain(it.user);
        AttackOnFortfieldPoint->bossIndex = 0;
        std::vector<CLgcOBuff> answers;
        const auto deliver = server.logic.deliver;
        server.logic.deliver = [&](int client, const CLgcOBuff& message) {
            answers.push_back(message);
            deliver(client, message);
        };
        taps({it.button})();
        server.logic.deliver = deliver;
        it.goesOn();
        ASSERT_FALSE(answers.empty());
        for (const CLgcOBuff& message : answers) sendMessage(message);
        game.run(1);
        EXPECT_EQ(frontScreen(), it.front);
    }
}

TEST_F(LateAnswersTest, ALateReplayShowsItsOwnNamesAndGivesWayToARealFight) {
    login("1001");
    taps({"Button_arena", "Button_Record"})();
    const ArenaReport first = arena().getReportTable().front();
    const auto replays = [&](const Action& meanwhile) {
        answerLate([&] { arena().RequestReportFight(first.Rid); }, meanwhile);
        ASSERT_TRUE(BattleScene_isStart());
    };
    replays(taps({"Button_Battle_Replay"}));
    EXPECT_TRUE(isTextShown(first.other.ActorName));
    BattleScene_PopScene();
    game.run(1);
    replays(taps({"button_close", "Button_Challenge", "btn_battle"}));
    EXPECT_EQ(BattleScene->VideoType, BATTLEVIDEO_TYPE::Normal);
}

TEST_F(LateAnswersTest, AfterAReconnectScreensShowActionsWhoseReplyWasLost) {
    login("full");
    const auto chest = [&] {
        taps({"Button_zion"})();
        server.logic.account("full").of<Gauntlet>().hasClosedChest = true;
        UIManager_Hide("ProtectXianMain");
        taps({"Button_zion"})();
    };
    const struct {
        const char* user;
        Action openScreen, ask;
        const char *front, *hidden = nullptr;
    } cases[] = {{"full", shows("TreasureHome", taps({"Panel_Node1"})), taps({"Button_OK"}), "TreasureHome"},
                 {"full", taps({"Button_legion", "panel_house1"}),
                  showsMember(5, taps({"button_kick", "button_ok"})), "CorpsHall"},
                 {"full", chest, taps({"img_bx"}), "ProtectXianMain", "Panel_Prize"},
                 {"1001", taps({"Button_arena", "Button_Challenge"}), taps({"btn_battle"}), "Arena"}};
    for (const auto& it : cases) {
        loginAgain(it.user);
        it.openScreen();
        loseReplyTo([&] {
            it.ask();
            return true;
        });
        game.run(1);
        EXPECT_EQ(frontScreen(), it.front);
        if (it.hidden) EXPECT_FALSE(shown(it.hidden));
    }
    loginAgain("full");
    taps({"Panel_portrait", "Button_change_nickname"})();
    loseReplyTo([&] {
        writes("远方的灯")();
        return true;
    });
    EXPECT_TRUE(shown("Text_price")) << "the free change of name is used up";
    writes("近处的灯")();
    ASSERT_TRUE(waitForScreen("RoleInfo"));
    EXPECT_EQ(text("Text_name"), "近处的灯");
}

// The gauntlet may have changed while the connection was broken, so the client asks for its state again.
TEST_F(LateAnswersTest, AfterAReconnectTheGauntletTakesNoTapsUntilItIsUpToDate) {
    login("full");
    taps({"Button_zion"})();
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    EXPECT_TRUE(UIManager_IsOpen("Loading"));
    game.run(1);
    EXPECT_FALSE(UIManager_IsOpen("Loading"));
}

TEST_F(LateAnswersTest, ARefusalInsteadOfAReplyEndsTheWaiting) {
    Account& account = login("1001");
    // Removes the purses of gold. Otherwise the shop would first ask whether the player wants to sell them.
    for (const int sold : {2001, 2002, 2003}) account.items.erase(sold);
    sendChanges();
    int asked = 0;
    const auto handle = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int id, CLgcIBuff& reader) {
        CLgcIBuff copy = reader;
        const int request = copy.inputUShort();
        if (request == MsgId_Lgc_Entity_NowTime) return handle(client, id, reader);
        if (request == MsgId_RequestRegainCD) return;
        ++asked;
        for (const Caller& player : server.logic.online()) player.refuse(4008);
    };
    Shop_SetCurrentShop(ShopType_Hacker);
    const struct {
        const char *screen, *button;
    } waiting[] = {{"SummonUI", "btn_draw1"},
                   {"Shop", "button_refresh"},
                   {"ChangeName", "Button_ok"},
                   {"ExpConversion", "btn_convert"}};
    for (const auto& [screen, button] : waiting) {
        SCOPED_TRACE(screen);
        UIManager_Show(screen);
        game.run(1);
        if (screen == std::string("SummonUI")) taps({"btn_check1"})();
        if (screen == std::string("ChangeName")) taps({"Button_random"})();
        asked = 0;
        for (int time = 1; time <= 2; ++time) {
            taps({button})();
            EXPECT_EQ(asked, time);
            game.run(2);
        }
        UIManager_Hide(screen);
        game.run(1);
    }
}

// The player has tapped "level up" once too often, then summons heroes. The reply to the summons is late.
TEST_F(LateAnswersTest, TheRefusalOfAnEarlierRequestDoesNotLetThePlayerPayTwice) {
    constexpr int price = 9 * 288;
    Account& account = login("1001");
    account.attrs[Player_God_Money] = 3 * price;
    account.attrs[Player_God_BindMoney] = 0;
    sendChanges();
    const Action summons = taps({"btn_ten2"});
    taps({"Button_drawCards", "btn_check2"})();
    answerLate(summons, [&] {
        sendMessage(CLgcOBuff()
                        .outputMsgHead(MsgId_Common_SystemTips)
                        .outputInt(TipType_Operate)
                        .outputInt(InfoPos_CenterTip)
                        .outputInt(4122)
                        .outputString(""));
        summons();
    });
    EXPECT_EQ(account.count(GoodsId_Diamond), 2 * price);
    EXPECT_EQ(frontScreen(), "SummonRS");
}

TEST_F(LateAnswersTest, ASecondTapDoesNotCloseTheConnectionError) {
    login("1001");
    UIManager_Show("ChargeMain");
    game.run(1);
    const Vec2 place = find(UIManager_LoadLayer("ChargeMain"), "panel_product2")->worldRect().middle();
    loseConnection();
    for (int time = 0; time < 2; ++time) {
        game.tap(place);
        game.run(0.1);
    }
    game.run(1);
    EXPECT_TRUE(UIManager_IsLoaded("NetException"));
}

// The server may send its reply to a request before or after the hero's changed data. Here the reply comes
// first, and the screen must show the new data all the same.
TEST_F(LateAnswersTest, AHeroIsUpToDateThoughTheReplyComesBeforeTheChange) {
    constexpr int kite = 15;
    login("1001");
    HeroUI_SetHeroGuidAndIndex(kite, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    game.run(1);
    const auto answeredFirst = [&](const char* button) {
        std::vector<CLgcOBuff> said;
        const auto deliver = std::exchange(server.logic.deliver,
                                           [&](int, const CLgcOBuff& message) { said.push_back(message); });
        taps({button})();
        server.logic.deliver = deliver;
        std::stable_partition(said.begin(), said.end(),
                              [](const CLgcOBuff& it) { return it.id() == MsgId_Lgc_LogicServerNetHandle; });
        // Sends the changed attributes at the end: first those of the hero, then those of the player.
        const auto attributes = std::stable_partition(said.begin(), said.end(), [](const CLgcOBuff& it) {
            return it.id() != MsgId_Entity_UpdateEntity;
        });
        std::reverse(attributes, said.end());
        for (const CLgcOBuff& message : said) sendMessage(message);
    };
    const std::string power = text("lab_power");
    answeredFirst("Button_SuperWear");
    EXPECT_EQ(text("lab_power"), std::to_string(HeroUI_GetCard()->getPower()));
    EXPECT_NE(text("lab_power"), power);

    UIManager_Show("AddExp");
    game.run(1);
    if (frontScreen() == "ExpConversion") taps({"btn_convert"})();
    const std::string level = text("lab_level");
    answeredFirst("btn_upgrade");
    EXPECT_EQ(text("lab_level"), "Lv." + std::to_string(HeroUI_GetCard()->getInt(Card_Level)));
    EXPECT_NE(text("lab_level"), level);
    EXPECT_EQ(text("lab_pool"), std::to_string(getHero()->getInt(Player_God_ExpPool)));
}
