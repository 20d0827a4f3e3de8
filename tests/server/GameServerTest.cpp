// Tests the local game server without the game: a plain message client sends the requests.
#include "server/GameServer.h"
#include "core/MessageClient.h"
#include "game/MsgId.h"
#include <gtest/gtest.h>

struct Guest {
    std::shared_ptr<GameNetClient> client = GameNetClient::create();
    std::string heard;
    explicit Guest(int port) {
        client->setRecvDataFunc([this](int id, CLgcIBuff& reader, std::size_t) {
            heard += std::to_string(id) + ":" + std::to_string(reader.inputInt()) + " ";
        });
        client->connectServer("127.0.0.1", port);
        frames();
    }
    static void frames() {
        for (int i = 0; i < 3; ++i) {
            MessageClients_WaitUntilIdle(1000);
            MessageClients_Report(1);
        }
    }
    std::string say(const CLgcOBuff& message) {
        heard.clear();
        client->sendData(message);
        frames();
        return heard;
    }
};

TEST(GameServer, ServesOnlyClientsWithAValidLogin) {
    GameServer server;
    Guest guest(server.logicPort), other(server.logicPort);
    EXPECT_EQ(guest.heard, "1:0 83:1 ");
    const auto login = [](int time, int signedTime) {
        CLgcOBuff message;
        message.outputMsgHead(MsgId_Login_Login).outputUInt(1).outputString("new").outputUInt(time);
        return message.outputMD5(signedTime, 1, "new").outputUInt(1);
    };
    const auto create = CLgcOBuff().outputMsgHead(MsgId_Login_CreateActor).outputByte(0).outputChar(1);
    EXPECT_EQ(guest.say(create), "");
    EXPECT_EQ(guest.say(CLgcOBuff().outputMsgHead(MsgId_Login_Login)), "84:1000 ");
    EXPECT_EQ(guest.say(login(5, 6)), "84:1000 ");
    EXPECT_EQ(guest.say(login(5, 5)), "83:2 ");
    EXPECT_EQ(guest.say(create), "") << "an incomplete message gets no reply";
    EXPECT_EQ(other.say(login(5, 5)), "83:2 ");
}
