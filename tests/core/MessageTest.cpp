#include "core/Log.h"
#include "core/MessageClient.h"
#include "core/MessageServer.h"
#include <asio/ip/tcp.hpp>
#include <gtest/gtest.h>

// Connects a client and a server in one thread, and records what happens to them as text. frame() does what
// the game's main loop does in each frame.
class MessageTest : public testing::Test {
  protected:
    void SetUp() override {
        port = server.listen();
        ASSERT_GT(port, 0);
        server.onConnect = [this](int id) { peer = id, ++accepted; };
        server.onClose = [this](int) { serverEvents += "closed "; };
        server.onMessage = [this](int, int id, CLgcIBuff& reader) {
            serverEvents += std::to_string(id) + ":" + reader.inputString() + " ";
        };
        wire(*client);
    }
    void wire(GameNetClient& connection) {
        connection.setConnectOKFunc([this] { events += "connected "; });
        connection.setConnectErrorFunc([this](int) { events += "failed "; });
        connection.setConnectError4PlayStatusFunc([this] { events += "timeout "; });
        connection.setConnectCloseFunc([this] { events += "closed "; });
        connection.setSendDataFailureFunc([this] { events += "unsent "; });
        connection.setRecvDataFunc([this](int id, CLgcIBuff& reader, std::size_t) { note(id, reader); });
    }
    void note(int id, CLgcIBuff& reader) { events += std::to_string(id) + ":" + reader.inputString() + " "; }
    void frame(int count = 1) {
        for (int i = 0; i < count; ++i) {
            MessageClients_WaitUntilIdle(1000);
            MessageClients_Report(now += 33'333);
        }
    }
    void connect() {
        client->connectServer("127.0.0.1", port);
        frame();
        ASSERT_EQ(std::exchange(events, ""), "connected ");
    }
    static CLgcOBuff message(int id, std::string_view text) {
        return std::move(CLgcOBuff().outputMsgHead(id).outputString(text));
    }

    MessageServer server;
    std::shared_ptr<GameNetClient> client = GameNetClient::create();
    std::string events, serverEvents;
    std::int64_t now = 1;
    int port = 0, peer = 0, accepted = 0;
};

TEST_F(MessageTest, CarriesWholeMessagesInOrderAndClosesAfterTheLast) {
    client->connectServer("localhost", port); // a name must work like an address
    EXPECT_EQ(events, "") << "callbacks run only in the next frame";
    EXPECT_FALSE(client->didConnected());
    frame();
    EXPECT_EQ(events, "connected ");
    EXPECT_EQ(MessageClients_Count(), 1);
    client->sendData(message(7, "体力"));
    const std::string large(60000, 'x');
    for (int i = 0; i < 100; ++i) server.send(peer, message(i, large));
    server.send(peer, message(100, "last"));
    server.close(peer);
    std::string expected = "connected ";
    for (int i = 0; i < 100; ++i) expected += std::to_string(i) + ":" + large + " ";
    frame();
    EXPECT_TRUE(events == expected + "100:last closed ") << events.size();
    EXPECT_FALSE(client->didConnected());
    EXPECT_EQ(MessageClients_Count(), 0);
    EXPECT_EQ(serverEvents, "closed ") << "onClose is called even if the server itself closes the connection";
}

TEST_F(MessageTest, TheServerReadsWhatWasSentBeforeAClose) {
    connect();
    for (int i = 0; i < 3; ++i) client->sendData(message(i, "x"));
    client->closesocket();
    for (int i = 0; i < 1'000'000 && serverEvents.size() < 19; ++i) server.poll();
    EXPECT_EQ(serverEvents, "0:x 1:x 2:x closed ");
    frame();
    EXPECT_EQ(events, "") << "a client that closes the connection itself gets no event";
}

TEST_F(MessageTest, AMessageCutIntoSingleBytesArrivesWhole) {
    connect();
    for (std::uint8_t byte : message(5, "abc").message()) {
        EXPECT_EQ(events, "");
        server.sendRaw(peer, {&byte, 1});
        frame();
    }
    EXPECT_EQ(events, "5:abc ");
}

TEST_F(MessageTest, AConnectionMayBeClosedInsideItsCallback) {
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"closed", [&] { client->closesocket(); }},
        {"connected anew", [&] { client->connectServer("127.0.0.1", port); }},
        {"destroyed", [&] { client = nullptr; }},
    };
    for (const auto& [way, end] : ways) {
        client = GameNetClient::create();
        wire(*client);
        connect();
        client->setRecvDataFunc([&, end = end](int id, CLgcIBuff& reader, std::size_t) {
            end();
            note(id, reader); // `reader` stays valid until the callback returns, whatever end() did
        });
        server.send(peer, message(1, std::string(50000, 'x')));
        for (int i = 2; i < 5; ++i) server.send(peer, message(i, "old"));
        server.close(peer);
        frame();
        EXPECT_EQ(std::exchange(events, ""), "1:" + std::string(50000, 'x') + " ") << way;
        frame(3);
        EXPECT_EQ(std::exchange(events, ""), client && client->didConnected() ? "connected " : "") << way;
    }
}

TEST_F(MessageTest, SendingWithoutAConnectionIsReportedOnceAFrame) {
    for (int i = 0; i < 3; ++i) client->sendData(message(i, ""));
    EXPECT_EQ(events, "");
    frame(2);
    EXPECT_EQ(events, "unsent ");
}

TEST_F(MessageTest, AFailedConnectIsReported) {
    server.stop();
    client->setFlag(2);
    for (auto [ip, toPort] : {std::pair("127.0.0.1", port), {"127.0.0.1", 0}, {"127.0.0.1", 70000}}) {
        client->connectServer(ip, toPort);
        frame(2);
        EXPECT_EQ(std::exchange(events, ""), "failed ") << ip << " " << toPort;
    }
}

// Connects to a port whose owner accepts no connections. Once the port's queue is full, the next client keeps
// waiting and must time out. The timeout is measured with the times that are passed to
// MessageClients_Report().
TEST_F(MessageTest, AConnectTimesOutAfterTenSeconds) {
    asio::io_context context;
    asio::ip::tcp::acceptor deaf(context, {asio::ip::address_v4::loopback(), 0});
    deaf.listen(0);
    std::vector<std::shared_ptr<GameNetClient>> queue(4);
    for (auto& one : queue) {
        one = GameNetClient::create();
        one->connectServer("127.0.0.1", deaf.local_endpoint().port());
    }
    for (auto [flag, event] : {std::pair(1, "failed "), {2, "timeout "}}) {
        client->setFlag(flag);
        client->connectServer("127.0.0.1", deaf.local_endpoint().port());
        MessageClients_Report(now);
        MessageClients_Report(now += 9'900'000);
        EXPECT_EQ(events, "");
        MessageClients_Report(now += 200'000);
        EXPECT_EQ(std::exchange(events, ""), event);
    }
}

TEST_F(MessageTest, ASilentServerCountsAsLostUnlessItMayBeSilent) {
    for (const bool greets : {false, true}) {
        connect();
        if (greets) server.send(peer, message(1, "hello"));
        frame();
        MessageClients_Report(now += 11'000'000);
        EXPECT_EQ(std::exchange(events, ""), greets ? "1:hello " : "failed ");
        EXPECT_EQ(client->didConnected(), greets);
    }
    client->setMayBeSilent(true);
    MessageClients_Report(now += 999'000'000);
    EXPECT_TRUE(client->didConnected());
    client->setMayBeSilent(false);
    MessageClients_Report(now += 1);
    EXPECT_EQ(events, "failed ");
}

TEST_F(MessageTest, ABrokenHeadClosesTheConnectionAfterTheGoodMessages) {
    connect();
    Log.toConsole = false;
    server.send(peer, message(1, "good"));
    const std::uint8_t head[] = {0xFF, 0xFF, 0xFF, 0xFF, 1, 0, 0, 0, 5};
    server.sendRaw(peer, head);
    frame();
    Log.toConsole = true;
    EXPECT_EQ(events, "1:good closed ");
}

TEST_F(MessageTest, AServerRefusesClientsBeyondItsLimit) {
    std::vector<std::shared_ptr<GameNetClient>> crowd(300);
    for (std::size_t i = 0; i < crowd.size(); ++i) {
        crowd[i] = GameNetClient::create();
        crowd[i]->connectServer("127.0.0.1", port);
        if (i % 50 == 49) frame(2);
    }
    EXPECT_EQ(accepted, 256);
    EXPECT_EQ(MessageClients_Count(), 256);
}
