// Tests the players' accounts on the local server: what they contain, and which changes are sent to the
// client.
#include "core/Files.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/LogicServer.h"
#include "server/Quest.h"
#include "server/Shop.h"
#include <gtest/gtest.h>

struct AccountTest : testing::Test {
    LogicServer server;
    std::string sentIds; // the ids of the messages to the client
    AccountTest() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
        initcfg();
        server.deliver = [this](int, const CLgcOBuff& message) {
            sentIds += std::to_string(message.id()) + " ";
        };
    }
    ~AccountTest() override { Files.searchPaths.clear(); }
};

TEST_F(AccountTest, GivesAndTakesAnythingByItsId) {
    Account account = createAccount("new");
    const struct {
        int id, given, taken, left;
    } cases[] = {{GoodsId_Gold, 500, 200, 300},
                 {GoodsId_Diamond, 70, 70, 0},
                 {GoodsId_CardExp, 40, 100, 40},
                 {GoodsId_SuperCoin, 9, 4, 5},
                 {GoodsId_Stamina, 7, 50, 7},
                 {1008, 12, 2, 10},
                 {2004, 3, 3, 0},
                 {5001, 5, 1, 4}};
    for (const auto& [id, given, taken, left] : cases) {
        account.give(id, given);
        EXPECT_FALSE(account.take(id, account.count(id) + 1)) << id;
        EXPECT_TRUE(account.take(id, taken)) << id;
        EXPECT_EQ(account.count(id), left) << id;
    }
    EXPECT_EQ(account.hero(8).souls, 10) << "item 1008 is stored as the souls of hero 8";
    EXPECT_TRUE(account.items.contains(5001) && !account.items.contains(2004));
    EXPECT_FALSE(Fighters_ForHero(account, 5001)) << "the id of an item belongs to no fighter";

    account.attrs[Player_God_Money] = 100;
    account.give(GoodsId_Diamond, 30);
    EXPECT_TRUE(account.take(GoodsId_Diamond, 50));
    EXPECT_EQ(account.attr(Player_God_Money), 80) << "diamonds that were given are spent before bought ones";
    EXPECT_FALSE(account.take(GoodsId_Gold, -5));
}

TEST_F(AccountTest, AHeroWhoIsAlreadyOwnedBecomesSouls) {
    Account account = createAccount("new");
    account.give(9, 1);
    EXPECT_EQ(account.count(9), 1);
    EXPECT_EQ(account.hero(9).souls, 0);
    account.give(9, 2);
    EXPECT_EQ(account.hero(9).souls,
              2 * GetEntry(cfg_star, findRow<HeroRow>(9)->StarLevel)->getInt("GetSoulCount"));
}

TEST_F(AccountTest, SoulsOfTheFirstHeroesPromiseNoSummons) {
    const Account account = createAccount("new");
    ASSERT_TRUE(account.owns(1) && account.owns(8));
    for (const AccountHero& hero : account.heroes) {
        const auto& soul = *findRow<LeechdomRow>(findRow<HeroRow>(hero.id)->HeroSoulId);
        EXPECT_EQ(soul.Desc.find("召唤") == std::string::npos, hero.owned) << soul.Desc;
    }
}

TEST_F(AccountTest, ExperienceRaisesLevelsAsTheTablesSay) {
    Account account = createAccount("new");
    account.give(GoodsId_ActorExp, 10 + 40 + 7);
    EXPECT_EQ(account.attr(Player_God_Level), 3);
    EXPECT_EQ(account.attr(Player_God_Exp), 7);
    EXPECT_EQ(account.attr(Player_God_Stamina), 90) << "each new level brings stamina";
    account.giveHeroExp(1, 10 + 30 + 5);
    EXPECT_EQ(account.hero(1).level, 3);
    EXPECT_EQ(account.hero(1).exp, 5);
    account.giveHeroExp(1, 1'000'000);
    EXPECT_EQ(account.hero(1).level, 7) << "the player's level limits the levels of his heroes";
    EXPECT_EQ(account.hero(1).exp, findRow<HeroBasePropRow>(7)->UpgradeExp);
    account.give(GoodsId_ActorExp, 10'000'000);
    EXPECT_EQ(account.attr(Player_God_Level), 60);
    EXPECT_EQ(account.hero(1).level, 8) << "a full bar raises the hero as soon as the limit is higher";
    EXPECT_EQ(account.hero(1).exp, 0);
}

TEST_F(AccountTest, OnlyChangesAreSentToTheClient) {
    server.account("1001");
    server.enter(5, "1001");
    const Caller caller = server.online().at(0);
    const auto sendChanges = [&] {
        sentIds.clear();
        caller.sendChanges();
        return sentIds;
    };
    EXPECT_EQ(sendChanges(), "");
    caller.account.give({{GoodsId_Gold, 1}, {GoodsId_SuperCoin, 1}});
    EXPECT_EQ(sendChanges(), "148 ");
    caller.account.give({{GoodsId_Diamond, 1}, {2001, 1}});
    EXPECT_EQ(sendChanges(), "148 261 ");
    caller.account.hero(9).star = 5;
    EXPECT_EQ(sendChanges(), "148 ");
    caller.account.give(1009, 1);
    EXPECT_EQ(sendChanges(), "148 261 ");
    caller.account.of<Lineups>()[LineupType::ARENA].skills = {};
    EXPECT_EQ(sendChanges(), "241 ");
    EXPECT_EQ(sendChanges(), "");
    caller.refuse(4008);
    EXPECT_EQ(sentIds, "103 ");
}

TEST_F(AccountTest, ANewDayResetsEveryAccountAndIsSentToTheClient) {
    std::int64_t time = 1'700'000'000;
    server.clock = [&] { return time; };
    for (const char* user : {"1001", "1002"}) server.account(user).attrs[Player_God_BuyStaminaNum] = 2;
    server.enter(5, "1001");
    const auto later = [&](std::int64_t seconds) {
        sentIds.clear();
        time += seconds;
        server.net.poll();
        return sentIds;
    };
    EXPECT_EQ(later(0), "") << "no new day has begun";
    EXPECT_EQ(later(24 * 3600), "148 381 221 401 221 221 421 501 148 301 282 341 221 401 442 442 442 ")
        << "stamina, the time, new goods with their red dot, the letters without one that was too old, boss, "
           "sign-in and trials; then purchases, the soul of the day, the attempts of a stage, the gifts of a "
           "new day, the gauntlet and the quests";
    for (const char* user : {"1001", "1002"})
        EXPECT_EQ(server.account(user).attr(Player_God_BuyStaminaNum), 0) << user;
    EXPECT_EQ(later(60), "");
}

TEST_F(AccountTest, AnEliteFightCountsForTwoQuests) {
    Account account = createAccount("new");
    Quests_CountFight(account, BATTLE_TYPE::Elite);
    EXPECT_EQ(account.of<Quests>().done,
              (std::map<int, int>{{QuestDeed_Fight, 1}, {QuestDeed_EliteFight, 1}}));
}

TEST_F(AccountTest, APlayerFindsOnlyShopsThatAreClosedToHim) {
    Account& account = server.account("new");
    account.attrs[Player_God_Level] = 20; // opens the mystery shop
    Caller caller{server, account};
    const struct { int choice, found; } cases[] = {{1, 0}, {2, ShopType_Secret}};
    for (const auto& it : cases) {
        server.random.next = {1, it.choice}; // there is a shop; which of the two it is
        EXPECT_EQ(Shop_Find(caller), it.found);
    }
}

TEST_F(AccountTest, TestsCanSetTheRandomNumbers) {
    server.random.next = {7, 3};
    EXPECT_EQ(server.random(1, 100), 7);
    EXPECT_EQ(server.random(1, 100), 3);
    server.random.source.srand(5);
    const int drawn = server.random(1, 1'000'000);
    server.random.source.srand(5);
    EXPECT_EQ(server.random(1, 1'000'000), drawn);
}

TEST(ServerFeatures, EachRequestHasOnlyOneHandler) {
    const int errors = Log.errors;
    LogicServer server;
    EXPECT_EQ(Log.errors, errors) << "the log names a request that has two handlers";
}
