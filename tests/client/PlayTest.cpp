// Tests the way from the start of the program into the game and back to the login screen, and what can go
// wrong on this way.
#include "client/Home/Places.h"
#include "client/Session/NetReceive.h"
#include "client/Session/PlatformManager.h"
#include "client/Session/ThirdPartSDK.h"
#include "Packed.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "player/PlayerPart.h"
#include "player/RankPart.h"
#include "PlayStand.h"

using PlayTest = PlayStand;

static Patch patch(int version) {
    return {version, version + 1, "patch",
            packed({{"ResourcesEncode/Script/VersionConfig.txt", std::to_string(version + 1)}})};
}

TEST_F(PlayTest, AFirstStartInstallsPatchesThenLogsInAndOut) {
    server.update.patches = {patch(1), patch(2)};
    PlatformManager->account = "new";
    for (int version : {1, 2}) {
        ASSERT_TRUE(tap("button_ok")) << "a box asks about the size of patch " << version;
        ASSERT_TRUE(waitUntil([=] { return Nimbus.gameVersion == version + 1; }));
    }
    reachLoginScreen();
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(waitForPlay());
    const std::string name = getHero()->getName();
    EXPECT_EQ(name, server.logic.account("new").name);

    ThirdPartSDK_Logout();
    ASSERT_TRUE(waitUntil([] { return ClientSession_GetStateId() == ConnectStateType_Unknow; }));
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(waitForPlay());
    EXPECT_EQ(getHero()->getName(), name);
}

TEST_F(PlayTest, ARefusedTokenLeadsBackToTheLoginScreen) {
    const auto friendly = server.http.onGet;
    bool refused = false;
    server.http.onGet = [&](const std::string&, const auto&) {
        refused = true;
        return HttpReply{200, "no|{\"ret\": 0}"};
    };
    reachLoginScreen();
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(waitUntil([&] { return refused && PlatformManager->sessionId.empty(); }));
    server.http.onGet = friendly;
    ASSERT_TRUE(tap("button_enter_game"));
    EXPECT_TRUE(waitForPlay());
}

TEST_F(PlayTest, ARefusedVersionEndsTheGame) {
    server.update.refuses = true;
    ASSERT_TRUE(tap("button_exit"));
    EXPECT_TRUE(Director::get().ended());
}

TEST_F(PlayTest, ReconnectsDuringTheLoginAndInTheGame) {
    reachLoginScreen();
    server.logic.net.stop();
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(waitUntil([] { return UIManager_IsLoaded("NetException"); }));
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(waitForPlay());
    game.run(1); // waits until the home screen has sent its requests

    server.logic.net.stop();
    game.run(1);
    getHero()->lgcRequestNowTime(8);
    ASSERT_TRUE(waitUntil([] { return UIManager_IsLoaded("NetException"); }));
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(waitForPlay());
    EXPECT_TRUE(
        waitUntil([] { return !UIManager_IsLoaded("NetException") && !UIManager_IsLoaded("Loading"); }));
}

TEST_F(PlayTest, ASilentServerDuringTheLoginBringsTheConnectionBox) {
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = nullptr;
    reachLoginScreen();
    ASSERT_TRUE(tap("button_enter_game"));
    game.run(14);
    EXPECT_FALSE(UIManager_IsLoaded("NetException"));
    game.run(2);
    EXPECT_TRUE(UIManager_IsLoaded("NetException"));
    server.logic.net.onMessage = friendly;
    ASSERT_TRUE(tap("button_conncet"));
    EXPECT_TRUE(waitForPlay());
}

TEST_F(PlayTest, AReconnectIntoTheQueueShowsTheBusyOverlay) {
    login("1001");
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int, CLgcIBuff&) {
        server.logic.switchState(client, ConnectStateType_Queue);
    };
    server.logic.net.stop();
    getHero()->lgcRequestNowTime(8);
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    game.run(60);
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Queue);
    EXPECT_FALSE(UIManager_IsLoaded("NetException"));
    EXPECT_TRUE(UIManager_IsLoaded("Loading"))
        << "the overlay must block the screens, because the server would not reply";
    server.logic.net.onMessage = friendly;
    server.logic.enter(server.logic.lastClient, "1001");
    EXPECT_TRUE(waitForPlay());
    game.run(0.1);
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
}

TEST_F(PlayTest, ARefusedReconnectLeadsToTheLoginScreen) {
    login("1001");
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int, CLgcIBuff&) {
        server.logic.net.send(
            client, CLgcOBuff().outputMsgHead(MsgId_Login_LoginResponse).outputInt(LoginCode_Refused));
    };
    Net_Connect();
    game.run(1);
    EXPECT_EQ(frontScreen(), "Login");
    server.logic.net.onMessage = friendly;
    EXPECT_TRUE(tap("button_enter_game"));
    EXPECT_TRUE(waitForPlay());
}

// The connection ends before the reply arrives, so the request is lost and the player has to be told.
TEST_F(PlayTest, AConnectionThatEndsWithoutAnAnswerTellsThePlayer) {
    login("1001");
    server.logic.net.onMessage = [&](int client, int, CLgcIBuff&) { server.logic.net.close(client); };
    getHero()->lgcRequestNowTime(8);
    EXPECT_TRUE(waitUntil([] { return UIManager_IsLoaded("NetException"); }));
}

static int askedFirst = 0;
TEST_F(PlayTest, PlayerPartsRequestTheirDataWheneverPlayBegins) {
    struct Asking : PlayerPart<EntityPartType_Friend> {
        void requestInitialData() override { ++askedFirst; }
    };
    login("1001");
    getHero()->makePart<Asking>();
    ClientSession_GotoState(ConnectStateType_Build);
    EXPECT_EQ(askedFirst, 0);
    ClientSession_GotoState(ConnectStateType_Play);
    EXPECT_EQ(askedFirst, 1);
}

// Data that the server sends only on request (guild, arena, rankings) must be there after a reconnect, even
// if the connection broke before the reply.
TEST_F(PlayTest, AReconnectRequestsMissingDataAgain) {
    login("full");
    Places_Go(Place::Guild);
    ASSERT_TRUE(waitForScreen("Corps2"));
    ASSERT_TRUE(tap("panel_house1") && waitForScreen("CorpsHall"));
    loseConnection();
    ASSERT_TRUE(tap("button_log")); // requests the log on the broken connection
    reconnect();
    game.run(1);
    ASSERT_TRUE(tap("button_manage"));
    EXPECT_TRUE(waitForScreen("CorpsManage")) << "the leader isn't asked whether he wants to leave";
    ASSERT_TRUE(tap("button_close"));

    Places_Go(Place::Arena);
    ASSERT_TRUE(waitForScreen("Arena"));
    loseConnection();
    ASSERT_TRUE(tap("Button_Rank_List"));
    reconnect();
    game.run(1);
    ASSERT_EQ(frontScreen(), "Rank");
    EXPECT_FALSE(getHero()->getRankPart()->getData(RankKind::Arena).empty());
    EXPECT_TRUE(shown("Text_My_Rank"));
    ASSERT_TRUE(tap("Button_Retrun") && waitForScreen("Arena"));
    EXPECT_NE(text("BitmapFontLabel_Rank"), "-");
}
