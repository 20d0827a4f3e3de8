#include "player/Player.h"
#include "client/Session/CreateActorInfo.h"
#include "ScreenStand.h"
#include "ui/EventEngine.h"
#include <gtest/gtest.h>

static std::shared_ptr<Player> playerOf(int level) {
    CLgcBitSet present;
    for (int bit : {0, 3, 6, 8, Player_God_BindMoney - 62}) present.set(bit, 1);
    CLgcOBuff record;
    record.outputBitSet(present).outputInt(0).outputInt64(1LL << 40).outputString("灯").outputInt(level);
    record.outputInt(60).outputInt(40);
    CLgcIBuff reader(record.payload());
    auto player = std::make_shared<Player>();
    player->initAttrs(reader, 0);
    EXPECT_TRUE(!reader.failed() && reader.bytesLeft() == 0);
    return player;
}

TEST(Player, IsReadFromItsRecord) {
    static std::string risen;
    risen = "";
    EventEngine = {};
    EventEngine_RegisterEventHandler(Event_PlayerUpgrade, [](int, const Value& data) {
        for (const Value& value : data.list()) risen += value.toText() + " ";
    });
    const auto player = playerOf(5);
    EXPECT_EQ(player->getUid(), 1LL << 40);
    EXPECT_EQ(player->getName(), "灯");
    EXPECT_EQ(player->getInt(Player_God_Gold), 0);
    EXPECT_TRUE(player->isMoneyEnough(100));
    EXPECT_FALSE(player->isMoneyEnough(101));
    EXPECT_EQ(risen, "");
    player->setInt(Player_God_Level, 6);
    player->setInt(Player_God_Level, 4);
    EXPECT_TRUE(risen.ends_with(" 5 6 ")) << risen;
    EventEngine = {};
}

TEST(CreateActorInfo, KnowsWhichNamesMayBeUsed) {
    const ScreenStand stand;
    const std::pair<const char*, bool> names[] = {{"", false},
                                                  {"灯火", true},
                                                  {"一二三四五六七", false},
                                                  {"abcde", false},
                                                  {"1abcdef", false},
                                                  {"a1bcdef", true},
                                                  {"a b_c-d", true},
                                                  {"abc.def", false},
                                                  {"abcd,e", false},
                                                  {"abc]def", false},
                                                  {"好傻逼啊", false},
                                                  {"abc'def", false},
                                                  {"一二三四五六", true},
                                                  {"abc\\def", true},
                                                  {"      ", false},
                                                  {"\u3000\u3000", false},
                                                  {"\u3164\u3164", false},
                                                  {"阿禾\u200B", false},
                                                  {"阿 禾", true}};
    for (const auto& [name, good] : names) EXPECT_EQ(CreateActorInfo_CheckActorName(name), good) << name;
    const std::string drawn = CreateActorInfo_GetActorInfo().name;
    EXPECT_TRUE(CreateActorInfo_CheckActorName(drawn)) << drawn;
    EXPECT_EQ(CreateActorInfo_GetActorInfo().name, drawn);
    CreateActorInfo_SetActorInfo("1");
    EXPECT_EQ(CreateActorInfo_GetActorInfo().name, drawn);
}
