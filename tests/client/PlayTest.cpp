// From the start into the game and back, and what stands in the way.
#include "client/Platform/PlatformManager.h"
#include "client/Platform/ThirdPartSDK.h"
#include "Packed.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "player/PlayerPart.h"
#include "PlayStand.h"

using PlayTest = PlayStand;

static Patch patch(int version) {
    return {version, version + 1, "patch",
            packed({{"ResourcesEncode/Script/VersionConfig.txt", std::to_string(version + 1)}})};
}

TEST_F(PlayTest, FromTheFirstStartIntoTheGameAndBack) {
    server.update.patches = {patch(1), patch(2)};
    PlatformManager->account = "new";
    for (int version : {1, 2}) {
        ASSERT_TRUE(tap("button_ok")) << "the size of patch " << version;
        ASSERT_TRUE(until([=] { return Nimbus.gameVersion == version + 1; }));
    }
    reachLoginScreen();
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(inPlay());
    const std::string name = getHero()->getName();
    EXPECT_EQ(name, server.logic.account("new").name);

    ThirdPartSDK_Logout();
    ASSERT_TRUE(until([] { return ClientSession_GetStateId() == ConnectStateType_Unknow; }));
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(inPlay());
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
    ASSERT_TRUE(until([&] { return refused && PlatformManager->sessionId.empty(); }));
    server.http.onGet = friendly;
    ASSERT_TRUE(tap("button_enter_game"));
    EXPECT_TRUE(inPlay());
}

TEST_F(PlayTest, ARefusedVersionEndsTheGame) {
    server.update.refuses = true;
    ASSERT_TRUE(tap("button_exit"));
    EXPECT_TRUE(Director::get().ended());
}

TEST_F(PlayTest, TheWayBackAfterALostConnection) {
    reachLoginScreen();
    server.logic.net.stop();
    ASSERT_TRUE(tap("button_enter_game"));
    ASSERT_TRUE(until([] { return UIManager_IsLoaded("NetException"); }));
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(inPlay());
    game.run(1); // the hub has asked for what it shows

    server.logic.net.stop();
    game.run(1);
    getHero()->lgcRequestNowTime(8);
    ASSERT_TRUE(until([] { return UIManager_IsLoaded("NetException"); }));
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(inPlay());
    EXPECT_TRUE(until([] { return !UIManager_IsLoaded("NetException") && !UIManager_IsLoaded("Loading"); }));
}

static int askedFirst = 0;
TEST_F(PlayTest, PartsAskAnewWhenPlayBeginsAgain) {
    struct Asking : PlayerPart<EntityPartType_Friend> {
        void askFirst() override { ++askedFirst; }
    };
    login("1001");
    getHero()->makePart<Asking>();
    ClientSession_GotoState(ConnectStateType_Build);
    EXPECT_EQ(askedFirst, 0);
    ClientSession_GotoState(ConnectStateType_Play);
    EXPECT_EQ(askedFirst, 1);
}
