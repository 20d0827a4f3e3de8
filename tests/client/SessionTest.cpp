// Tests logging in and out and losing the connection, with a local server and a real network connection.
#include "client/Battle/BattleDemo.h"
#include "client/Battle/BattleScene.h"
#include "client/Session/AccountManage.h"
#include "client/Session/ClientSession.h"
#include "client/Session/CreateActorInfo.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/ServerList.h"
#include "engine/Http.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "SessionStand.h"
#include <set>

using SessionTest = SessionStand;

TEST_F(SessionTest, AKnownPlayerEntersTheGame) {
    server.logic.waitingStates = {ConnectStateType_Queue, ConnectStateType_Wait};
    EXPECT_EQ(login(), EntersHome);
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
    EXPECT_EQ(getHero()->getName(), "提灯的阿禾");
    EXPECT_EQ(getHero()->getInt(Player_God_Level), 30);
    EXPECT_EQ(EntityClient_GetPlayer(getHero()->getUid()), getHero());
}

TEST_F(SessionTest, TheLoginMessageHoldsAllFields) {
    std::vector<std::string> fields;
    server.http.onGet = [](const std::string&, const auto&) {
        return HttpReply{200, R"(any text|{"ret": 1, "userid": 12345678901234567890, "non_kid": "0"})"};
    };
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int, int id, CLgcIBuff& in) {
        if (id != MsgId_Login_Login) return;
        const auto number = [&] { fields.push_back(std::to_string(in.inputUInt())); };
        const auto text = [&] { fields.push_back(in.inputString()); };
        number(), text(), number(), text(), number(), text(), text(), number(), number();
        number(), number(), number();
        EXPECT_TRUE(!in.failed() && in.bytesLeft() == 0);
    };
    stand.game.setWallClock(1'700'000'000);
    Settings.LogicServer.push_back(Settings.LogicServer[0]);
    ServerList->currentIndex = 2;
    login();
    ASSERT_EQ(fields.size(), 12u);
    const std::string user = "12345678901234567890", now = fields[2];
    EXPECT_EQ(fields, (std::vector<std::string>{"1", user, now, CLgcOBuff::digest(std::stoll(now), 1, user),
                                                "1", "w5", "1", now, "0", "10", "10", "10"}));
    EXPECT_EQ(ServerList->lastIndex, 2);
    EXPECT_EQ(Files_ReadPath(tempPath() + "/SaveData/UserInfo").bytes,
              "g_saveUserInfo = {UserName=[[" + user +
                  "]],Password=[[1]],LastLoginIndex=2,WorldId=10,Ip=[[127.0.0.1]],}");
    server.logic.net.onMessage = friendly;
    login();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play) << "the next login works";
}

TEST_F(SessionTest, ANewPlayerGetsAnActorAndKeepsIt) {
    EXPECT_EQ(login("new"), EntersHome);
    const std::string name = getHero()->getName();
    EXPECT_TRUE(CreateActorInfo_CheckActorName(name)) << name;
    EXPECT_EQ(server.logic.account("new").name, name);
    EXPECT_EQ(server.logic.account("new").attr(Player_God_Sex), CreateActorInfo->sex);
    EXPECT_FALSE(BattleDemo->isNewPlayer);
    ThirdPartSDK_Logout();
    run();
    EXPECT_EQ(login("new"), EntersHome);
    EXPECT_EQ(getHero()->getName(), name);
}

// The connection breaks just after a new player was created. Then another player logs in on the same device.
TEST_F(SessionTest, TheNextPlayerDoesNotGetANewcomersFirstBattle) {
    const auto friendly = server.logic.net.onMessage;
    Settings.leadsNewcomers = true;
    server.logic.net.onMessage = [&](int client, int id, CLgcIBuff& reader) {
        if (id != MsgId_Login_CreateActor) return friendly(client, id, reader);
        server.logic.switchState(client, ConnectStateType_Build);
        server.logic.net.close(client);
    };
    login("new");
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
    EXPECT_TRUE(BattleDemo->isNewPlayer);
    server.logic.net.onMessage = friendly;
    login("1002");
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
    EXPECT_FALSE(BattleScene_isStart());
}

TEST_F(SessionTest, AfterFiveRefusedNamesThePlayerIsToldThatTheServerIsFull) {
    std::set<std::string> names;
    int requests = 0;
    server.logic.refusesNames = true;
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int id, CLgcIBuff& reader) {
        if (id == MsgId_Login_CreateActor) {
            ++requests;
            names.insert(CreateActorInfo->name);
        }
        friendly(client, id, reader);
    };
    EXPECT_EQ(login("new"), "+Loading Loading -Loading");
    EXPECT_EQ(requests, 5);
    EXPECT_GT(names.size(), 3U) << "the client tries other names";
    EXPECT_TRUE(UIManager.MainScene->find("Text_1")) << "a floating text gives the reason";
    EXPECT_FALSE(Net->gameNetClient->didConnected());
    server.logic.refusesNames = false;
    Net_Connect();
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
}

TEST_F(SessionTest, ALogoutLeavesNothingOfTheAccount) {
    login();
    const auto before = getHero();
    SetTimerNormal(
        {}, [](const Value&) {}, 10);
    ThirdPartSDK_Logout();
    // After a logout the platform opens its own login window, while the game shows "Loading" a second time.
    // The fake platform of these tests then closes the login window, as a player may do.
    EXPECT_EQ(run(), "+Loading Loading -Home ~Home -Loading Login +Loading Loading -Loading");
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
    EXPECT_FALSE(Net->gameNetClient->didConnected());
    EXPECT_EQ(Net->gameNetClient->getFlag(), 1);
    EXPECT_EQ(NetUpdate->identity.userid, "");
    EXPECT_TRUE(TimerHandler.TimeEntryIdList.empty());
    EXPECT_EQ(getHero(), before) << "the old player's object stays until the server sends the next one";
    EXPECT_EQ(login("other"), EntersHome);
    EXPECT_NE(getHero(), before);
}

TEST_F(SessionTest, ATokenCheckThatFailsLeavesTheLoginScreenUsable) {
    const struct {
        HttpReply reply;
        bool logsOut = false;
    } cases[] = {{{500, ""}},       {{200, "no bar"}},         {{200, "ok|{\"ret\":"}},
                 {{200, "ok|[1]"}}, {{200, "ok|{\"ret\":1}"}}, {{200, "ok|{\"ret\":0}"}, true}};
    for (const auto& it : cases) {
        SCOPED_TRACE(it.reply.text);
        server.http.onGet = [&](const std::string&, const auto&) { return it.reply; };
        login();
        EXPECT_FALSE(UIManager_IsLoaded("Loading"));
        EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
        EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
        EXPECT_EQ(PlatformManager->sessionId.empty(), it.logsOut);
    }
    server.http.stop();
    login();
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
}

TEST_F(SessionTest, ALostConnectionShowsTheBoxAndCanBeRestored) {
    const int port = server.logicPort;
    server.logic.net.stop();
    EXPECT_EQ(login(), "+Loading Loading +NetException NetException") << "no server is running";
    server.logic.net.listen(port);
    const auto friendly = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int, CLgcIBuff&) { server.logic.net.close(client); };
    Net_Connect();
    EXPECT_EQ(run(), "-NetException +NetException NetException")
        << "the server closes the connection before the game begins";
    server.logic.net.onMessage = friendly;
    Net_Connect();
    EXPECT_EQ(run(), "-NetException -Loading +Home -Login Home");

    server.logic.net.stop();
    EXPECT_EQ(run(), "") << "the client notices the lost connection at its next request";
    getHero()->lgcRequestNowTime(8);
    EXPECT_EQ(run(), "+NetException NetException");
    server.logic.net.listen(port);
    Net_Connect();
    EXPECT_EQ(run(), "-NetException Home") << "the player stays where he was";
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
}

// The server no longer replies, but doesn't close the connection either.
TEST_F(SessionTest, AServerThatFallsSilentInPlayIsNoticed) {
    login();
    stand.game.run(60);
    EXPECT_EQ(stand.takeCalls(), "") << "without a request the server may be silent";
    server.logic.deliver = [](int, const CLgcOBuff&) {};
    stand.game.step(600); // a frame of 600 s, as if the device had slept
    getHero()->lgcRequestNowTime(0);
    EXPECT_EQ(run(), "") << "the time for which the device sleeps doesn't count";
    stand.game.run(30);
    EXPECT_EQ(stand.takeCalls(), "+NetException NetException");
}

TEST_F(SessionTest, ATokenCheckThatIsAnsweredAfterALogoutLogsNobodyIn) {
    PlatformManager->account = "1001";
    ThirdPartSDK_Login();
    while (Http_Count() == 0) stand.game.step();
    ThirdPartSDK_ReturnToLogin();
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
    EXPECT_EQ(NetUpdate->identity.userid, "");
    EXPECT_EQ(login(), EntersHome);
}

TEST_F(SessionTest, AStateTakesOnlyItsOwnMessages) {
    server.logic.net.onMessage = nullptr; // the server ignores requests; only the test sends messages
    const auto head = [](int id) { return CLgcOBuff().outputMsgHead(id); };
    const auto switchTo = [&](int state) { send(head(MsgId_Login_SwitchState).outputInt(state)); };
    Account second;
    second.actorId = 2;
    second.name = "第二个";
    const CLgcOBuff record = createAccount("1001").playerData(), other = second.playerData();
    CLgcOBuff cut = head(MsgId_Entity_CreatePlayer);
    cut.outputRaw(record.payload().first(20));
    login();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Login);

    send(record), send(head(MsgId_Login_LoginResponse).outputInt(5));
    for (int state : {0, 7, 8, -1, 99}) switchTo(state);
    send(head(MsgId_Login_SwitchState)); // without the state
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Login);
    EXPECT_FALSE(hasPlayer());

    switchTo(ConnectStateType_Build), send(head(MsgId_Card_UpdateToClient)), send(cut);
    run();
    EXPECT_FALSE(hasPlayer()) << "cut short";
    send(record), send(other);
    run();
    EXPECT_EQ(getHero()->getName(), "第二个");
    switchTo(ConnectStateType_Play), send(record);
    run();
    EXPECT_EQ(getHero()->getName(), "第二个");

    send(head(MsgId_Login_SwitchState).outputInt(ConnectStateType_Login));
    send(head(MsgId_Login_LoginResponse).outputInt(LoginCode_Refused));
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
    EXPECT_FALSE(Net->gameNetClient->didConnected());
}

TEST_F(SessionTest, ADirectLoginNeedsAName) {
    ThirdPartSDK_Init(Platform_WIN);
    ThirdPartSDK_Login();
    EXPECT_NE(run().find("+AccountManage"), std::string::npos);
    EXPECT_FALSE(Net->gameNetClient->didConnected());
    AccountManage->strLoginName = "1001";
    ThirdPartSDK_Login();
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
    ThirdPartSDK_Logout();
    run();
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Unknow);
}
