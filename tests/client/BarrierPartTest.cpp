// Tests how the client reads the server's messages about the stages of the campaign and the chests that the
// player gets for his stars. Some of the messages are broken.
#include "player/BarrierPart.h"
#include "client/Session/NetReceive.h"
#include "EnterAs.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ScreenStand.h"
#include "server/Barrier.h"
#include <gtest/gtest.h>

struct BarrierPartTest : testing::Test {
    ScreenStand stand;
    Account account = createAccount("1001");
    BarrierPartTest() { enterAs(account); }
    static BarrierPart& part() { return *getHero()->getBarrierPart(); }
    static void receive(std::span<const std::uint8_t> payload, int id) {
        CLgcIBuff reader(payload);
        Net_OnReceivedEx(*getHero(), id, reader, payload.size());
    }
    // Returns the message about all stages of the account, which the server sends at a login.
    CLgcOBuff loginMessage() const {
        for (const CLgcOBuff& message : messagesOnEnter(account))
            if (message.id() == MsgId_Battle_BarrierInfo) return message;
        return {};
    }
    static std::string snapshot() {
        std::string text;
        for (int id = 1; id <= 110; ++id)
            text += std::to_string(part().getBarrierStarFlag(id) + 10 * part().getBarrierhasTimes(id) +
                                   1000 * part().getBarrierBuyNums(id)) +
                    " ";
        for (int id = 1001; id <= 1036; ++id)
            text +=
                std::to_string(part().getEliteBarrierStarFlag(id) + 10 * part().getEliteBarrierhasTimes(id) +
                               1000 * part().getEliteBarrierBuyNums(id)) +
                " ";
        for (int chest = 1; chest <= 18; ++chest)
            text +=
                std::to_string(part().getBarrierGetSFlag(chest) + 2 * part().getEliteBarrierGetSFlag(chest));
        return text;
    }
};

TEST_F(BarrierPartTest, TheWholeTableFillsEveryStageAndChest) {
    Stages& stages = account.of<Stages>();
    stages.records[110] = {.stars = 1, .attemptsUsed = 0, .purchases = 7};
    stages.records[1001] = {.stars = 3, .attemptsUsed = 1, .purchases = 2};
    stages.eliteChests = {4, 18};
    const CLgcOBuff message = loginMessage();
    receive(message.payload(), message.id());
    EXPECT_EQ(part().getBarrierhasTimes(1), 10) << "ten attempts are sent as ':', the character after '9'";
    EXPECT_EQ(part().getBarrierStarFlag(110), 1);
    EXPECT_EQ(part().getBarrierBuyNums(110), 7);
    EXPECT_EQ(part().getEliteBarrierStarFlag(1001), 3);
    EXPECT_EQ(part().getEliteBarrierhasTimes(1001), 2);
    EXPECT_EQ(part().getEliteBarrierhasTimes(1036), 3);
    EXPECT_EQ(part().getEliteBarrierBuyNums(1001), 2);
    EXPECT_EQ(part().getBarrierGetSFlag(1), 1);
    EXPECT_EQ(part().getBarrierGetSFlag(4), 0);
    EXPECT_EQ(part().getEliteBarrierGetSFlag(4), 1);
    EXPECT_EQ(part().getEliteBarrierGetSFlag(18), 1);
}

TEST_F(BarrierPartTest, BrokenMessagesChangeNothing) {
    const std::string before = snapshot();
    account.of<Stages>() = {};
    const CLgcOBuff message = loginMessage();
    for (std::size_t length = 0; length < message.payload().size(); ++length)
        receive(message.payload().first(length), message.id());
    EXPECT_EQ(snapshot(), before);
    std::vector<std::uint8_t> wrong(message.payload().begin(), message.payload().end());
    wrong.back() = '/'; // an invalid value: as '0' means 0, this means -1
    receive(wrong, message.id());
    EXPECT_EQ(snapshot(), before);

    const auto single = [](int kind, std::int64_t key, int value) {
        const CLgcOBuff update =
            CLgcOBuff().outputMsgHead(0).outputChar(kind).outputUInt(key).outputChar(value);
        for (std::size_t cut = 0; cut < 2; ++cut)
            receive(update.payload().first(update.payload().size() - cut), MsgId_Battle_BarrierInfo_Single);
    };
    single(BarrierInfo_SingleBarrierStarFlag, 36, '4');
    single(BarrierInfo_SingleBarrierStarFlag, 111, '3');
    single(BarrierInfo_SingleBarrierGetSFlag, 19, '1');
    single(BarrierInfo_SingleBarrierStarFlag, 0xFFFFFFFF, '3');
    single(BarrierInfo_BarrierStarFlag, 36, '3');
    single(0, 36, '3');
    single(127, 36, '3');
    EXPECT_EQ(snapshot(), before);
    single(BarrierInfo_SingleEliteBarrierStarFlag, 5, '2');
    EXPECT_EQ(part().getEliteBarrierStarFlag(1005), 2);
    // Elite stages and those of the raid boss are sent with their id less 1000: 1031 means stage 2031.
    single(BarrierInfo_SingleEliteBarrierStarFlag, 1031, '3');
    EXPECT_EQ(part().getEliteBarrierStarFlag(2031), 3);
}
