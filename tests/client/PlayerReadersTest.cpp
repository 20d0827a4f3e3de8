// Tests how the client reads the server's messages about the player, the heroes, the line-ups and the bag.
#include "client/Session/MessageList.h"
#include "client/Session/NetReceive.h"
#include "EnterAs.h"
#include "game/Entity/EntityManager.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/Net.h"
#include "player/SkepPart.h"
#include "ScreenStand.h"
#include "server/Lineup.h"
#include "ui/EventEngine.h"
#include <gtest/gtest.h>

struct PlayerReadersTest : testing::Test {
    ScreenStand stand;
    Account account = createAccount("1001");
    std::shared_ptr<Player> player;
    static inline std::string events;

    PlayerReadersTest() {
        enterAs(account);
        player = getHero();
        events = "";
        for (int id = 1; id < Event_MaxIndex; ++id)
            EventEngine_RegisterEventHandler(
                id, [](int event, const Value&) { events += std::to_string(event) + " "; });
    }
    // Reads the message without its last `cut` bytes. Returns true on success.
    bool receive(const CLgcOBuff& message, std::size_t cut = 0) {
        CLgcIBuff reader(message.payload().first(message.payload().size() - cut));
        Net_OnReceivedEx(*player, message.id(), reader, 0);
        return !reader.failed();
    }
    std::string update(const std::set<int>& attrs) { // sends attributes; returns the ids of the fired events
        receive(account.playerUpdate(attrs));
        return std::exchange(events, "");
    }
    std::string heroes() const {
        std::string ids;
        for (const CardPtr& card : player->getCardPart()->getCards())
            ids += std::to_string(card->getId()) + " ";
        return ids;
    }
    CardPtr card(int guid) const { return player->getCardPart()->findCardForGuid(guid); }
};

TEST_F(PlayerReadersTest, AnUpdateStoresEachAttributeAndFiresItsEvent) {
    account.name = "新名字";
    account.attrs[Player_God_Gold] = 7;
    EXPECT_EQ(update({Player_God_Name, Player_God_Gold}), "4 1 13 ");
    EXPECT_EQ(player->getName(), "新名字");
    EXPECT_EQ(player->getInt(Player_God_Gold), 7);
    account.attrs[Player_God_Level] = 31;
    EXPECT_EQ(update({Player_God_Level}), "12 1 13 ") << "a new level fires an event";
    EXPECT_EQ(update({}), "13 ");
    account.actorId = 99;
    EXPECT_EQ(update({Player_God_Gold}), "") << "an update of another player changes nothing";
}

TEST_F(PlayerReadersTest, StaminaThatGrowsBackFiresAnEvent) {
    const auto told = [&](int stamina) {
        account.attrs[Player_God_Stamina] = stamina;
        return update({Player_God_Stamina}).find("3 ") == 0;
    };
    EXPECT_FALSE(told(10));
    EXPECT_TRUE(told(11));
    EXPECT_TRUE(told(12));
    EXPECT_FALSE(told(8));
    EXPECT_FALSE(told(9)) << "the value must rise above 12, the last one that fired an event";
    EXPECT_TRUE(told(13));
}

TEST_F(PlayerReadersTest, HeroesAreSortedAsEachScreenNeedsThem) {
    account.heroes = {{.id = 7, .star = 1, .level = 1, .souls = 40, .owned = false},
                      {.id = 1, .star = 1, .level = 20},
                      {.id = 3, .star = 2, .level = 20},
                      {.id = 9, .star = 2, .level = 1, .souls = 2, .owned = false},
                      {.id = 4, .star = 3, .level = 20}};
    receive(account.heroList());
    CardPart& part = *player->getCardPart();
    EXPECT_EQ(heroes(), "7 1 4 3 9 ");
    EXPECT_EQ(part.getIsCallCard().size(), 3u);
    EXPECT_EQ(part.findLeadingCard(), card(1));
    part.kindSoulList();
    EXPECT_EQ(part.getIsCallCard()[0], card(4));
    EXPECT_EQ(heroes(), "7 1 4 3 9 ") << "the list itself isn't sorted yet";
    part.sortkindSoulList();
    EXPECT_EQ(heroes(), "4 3 1 7 9 ");
    EXPECT_EQ(part.getCardForIndex(5), card(9));
    for (int outside : {0, 6}) EXPECT_FALSE(part.getCardForIndex(outside));
    EXPECT_FALSE(part.findCardByGuidFromIsCall(7));
    EXPECT_FALSE(part.findGodForGuid(7));
    EXPECT_EQ(part.getResIdByGuidFromIsCall(3), 3);

    // Although the list of heroes was sorted above, an update from the server must still change the right
    // hero.
    const CardPtr hero = card(3);
    EXPECT_EQ(EntityManager_Get(hero->getUid()), hero);
    const int power = hero->getPower();
    const auto update = [&](int attr, int value) {
        CLgcBitSet present;
        present.set(attr, 1);
        CLgcOBuff message;
        message.outputMsgHead(MsgId_Entity_UpdateEntity).outputInt(0);
        message.outputInt64(encodeInt64Value(hero->getUid(), Entity_AttrKey));
        return receive(message.outputBitSet(present).outputInt(0).outputInt(value));
    };
    EXPECT_TRUE(update(Card_Level, 25));
    EXPECT_FALSE(update(Card_Id, 150)) << "there is no such hero in the tables";
    EXPECT_EQ(hero->getInt(Card_Level), 25);
    EXPECT_GT(hero->getPower(), power);

    account.heroes = {{.id = 150}, {.id = 2}};
    receive(account.heroList());
    EXPECT_EQ(heroes(), "2 ");
    EXPECT_FALSE(EntityManager_Get(hero->getUid()));
}

TEST_F(PlayerReadersTest, LineupsKnowTheirPowerAndTheirFigures) {
    LineupPart& part = *player->getLineupPart();
    EXPECT_EQ(part.getLineupMap(LineupType::ARENA)[4], (LineupSlot{5, 1}));
    EXPECT_EQ(part.findLevelCardAllNames(),
              (std::vector<std::string>{"hero_08", "hero_21", "hero_01", "hero_07", "hero_12", "hero_05"}));
    std::vector<LineupSlot> cells(LineupCells);
    cells[0] = {1, 7};
    cells[4] = {5, 1};
    cells[8] = {9, 150}; // no such hero
    part.updateLineupInfo(LineupType::LEVEL, cells, {});
    cells[0].guid = 5;
    EXPECT_EQ(part.getLineupPower(LineupType::LEVEL), card(1)->getPower() + card(7)->getPower());
    EXPECT_EQ(part.getSkillIdTab(LineupType::LEVEL)[0], 2901) << "without new skills the old ones stay";
    part.setLineupCardLevel(LineupType::LEVEL);
    EXPECT_EQ(part.getLineupCardLevel(), (std::map<int, int>{{1, 30}, {7, 29}}));
    part.setLineupCardDead(LineupType::LEVEL, 7);
    EXPECT_EQ(part.getLineupPower(LineupType::LEVEL), card(1)->getPower());
    for (int kind : {-1, 4}) {
        EXPECT_TRUE(part.getLineupMap(kind).empty());
        EXPECT_EQ(part.getLineupPower(kind), 0);
    }
}

TEST_F(PlayerReadersTest, ABrokenMessageChangesNothing) {
    const std::string before = heroes();
    const int power = player->getLineupPart()->getLineupPower(LineupType::LEVEL);
    Account other;
    other.actorId = account.actorId;
    other.attrs[Player_God_Gold] = 1;
    for (const CLgcOBuff& message : {other.heroList(), lineupList(other), account.itemList(),
                                     other.playerUpdate({Player_God_Level, Player_God_Gold})})
        for (std::size_t cut : {std::size_t{1}, message.payload().size() / 2, message.payload().size()})
            EXPECT_FALSE(receive(message, cut)) << message.id();
    for (int count : {-1, 1 << 30})
        for (int id : {MsgId_Card_UpdateToClient, MsgId_Item_UpdateToClient})
            EXPECT_FALSE(
                receive(CLgcOBuff().outputMsgHead(id).outputInt(count).outputInt64(0).outputInt64(0)));
    EXPECT_EQ(heroes(), before);
    EXPECT_EQ(player->getLineupPart()->getLineupPower(LineupType::LEVEL), power);
    EXPECT_EQ(player->getSkepPart()->getItemCount(2008), 3);
    EXPECT_EQ(player->getInt(Player_God_Level), 30);
    EXPECT_EQ(events, "");
}

TEST_F(PlayerReadersTest, ANewHeroCanBeUsedAtOnce) {
    const std::size_t owned = player->getCardPart()->getIsCallCard().size();
    account.give(9, 1);
    account.hero(1).star = 6;
    const int power = card(1)->getPower();
    receive(account.heroUpdate(9)), receive(account.heroUpdate(1));
    EXPECT_EQ(player->getCardPart()->getIsCallCard().size(), owned + 1);
    EXPECT_TRUE(player->getCardPart()->findCardByGuidFromIsCall(9));
    EXPECT_EQ(card(9)->getSkillLevel(2009), 1);
    EXPECT_GT(card(1)->getPower(), power);
}
