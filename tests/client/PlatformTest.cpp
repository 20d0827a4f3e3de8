// Tests repeated logins, logging in and paying through a channel (an app store), and reports to analytics.
#include "client/Session/AccountManage.h"
#include "client/Session/ChannelSdk.h"
#include "client/Session/ChannelService.h"
#include "client/Session/ClientSession.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/PlatformNet.h"
#include "player/Analytics.h"
#include "player/EntityClient.h"
#include "SessionStand.h"

using PlatformTest = SessionStand;

TEST_F(PlatformTest, AFailedLoginCanBeTriedAgain) {
    PlatformManager->loginStatus = SDKStatus_LOGIN_ERROR;
    EXPECT_EQ(login(), "+Loading Loading -Loading");
    PlatformManager->loginStatus = SDKStatus_SUCCESS;
    PlatformNet_Retry();
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
    PlatformNet_Retry();
    EXPECT_EQ(run(), "") << "after a successful login a retry does nothing";
}

TEST_F(PlatformTest, AChannelLogsInSwitchesAndLogsOut) {
    ThirdPartSDK_Init(Platform_USECHANNELSDK);
    EXPECT_EQ(Nimbus.parterId, 89);
    run();
    ThirdPartSDK_Login();
    EXPECT_EQ(run(), EntersHome);
    ThirdPartSDK_CheckLogin();
    ChannelSdk_Login();
    EXPECT_EQ(run(), "") << "a second login does nothing";
    ChannelService->account = "2";
    ThirdPartSDK_AccountSwitch();
    run();
    EXPECT_EQ(ClientSession_GetStateId(), ConnectStateType_Play);
    EXPECT_EQ(getHero()->getName(), server.logic.account("2").name);
    ThirdPartSDK_Logout();
    run();
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    ThirdPartSDK_Login();
    EXPECT_EQ(run(), EntersHome);
}

TEST_F(PlatformTest, AfterALostConnectionTheLoginCanBeRepeated) {
    ThirdPartSDK_Init(Platform_USECHANNELSDK);
    server.logic.net.stop();
    ThirdPartSDK_Login();
    EXPECT_EQ(run(), "+Loading Loading +NetException NetException");
    UIManager_UnLoad("NetException"), UIManager_UnLoad("Loading"); // as its cancel button does
    run();
    server.logic.net.listen(server.logicPort);
    ThirdPartSDK_Login();
    EXPECT_EQ(run(), EntersHome);
}

// The player changes the account in the app store's own window, while any screen of the game may be open.
TEST_F(PlatformTest, ChangingTheAccountInTheChannelClosesAllScreens) {
    ThirdPartSDK_Init(Platform_USECHANNELSDK);
    ThirdPartSDK_Login();
    run();
    UIManager_Show("Skep");
    stand.takeCalls();
    ChannelService->account = "1002";
    ChannelService_Call("accountSwitch");
    EXPECT_EQ(run(), "-Skep Login +Loading Loading -Loading +Home -Login Home");
    EXPECT_EQ(getHero()->getName(), server.logic.account("1002").name);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Home");
    UIManager_Show("Skep");
    stand.takeCalls();
    ChannelService_Call("logout");
    EXPECT_EQ(run(), "-Skep Login");
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
    for (const char* box : {"ServerList", "NetException"}) {
        UIManager_Show(box);
        ChannelService_Call("logout");
        run();
        EXPECT_EQ(stand.visible(), "Login");
    }
}

TEST_F(PlatformTest, APaymentNamesProductServerAndRole) {
    ThirdPartSDK_Init(Platform_USECHANNELSDK);
    NetUpdate->identity.userid = "77";
    AccountManage->strLoginName = "name";
    ThirdPartSDK_Pay(2);
    ChannelService->channelId = "000020";
    ThirdPartSDK_Pay(2);
    ThirdPartSDK_Pay(99);
    ASSERT_EQ(ChannelService->payments.size(), 2u);
    std::map<std::string, std::string> payment = {
        {"Product_Count", "1"}, {"Product_Price", "6"}, {"Product_Id", "2"},  {"Product_Name", "60钻石"},
        {"Server_Id", "1"},     {"Role_Id", "77"},      {"Role_Name", "name"}};
    EXPECT_EQ(ChannelService->payments[0], payment);
    payment["Product_Count"] = "6", payment["Product_Price"] = "1", payment["Product_Name"] = "0钻石";
    EXPECT_EQ(ChannelService->payments[1], payment);
    EXPECT_EQ(Channel2pid("000003"), 90);
    EXPECT_EQ(Channel2pid("x"), 123456789);
}

TEST_F(PlatformTest, AnalyticsGetsOnlyCompleteReports) {
    const auto reported = [](const auto& report) {
        const auto last = [] { return Log_Recent().empty() ? "" : Log_Recent().back(); };
        Log_PrintInfo("nothing");
        report();
        return last();
    };
    const auto reward = [] { Analytics_Reward(5, "关卡奖励"); };
    EXPECT_EQ(reported(reward), "[Info]: Analytics: diamonds granted\t5\t关卡奖励");
    EXPECT_EQ(reported([] { Analytics_Reward(0, "关卡奖励"); }), "[Info]: nothing");
    EXPECT_EQ(reported([] { Analytics_Use(Analytics_GetGoodsName(4000000), 1); }),
              "[Emphasis]: Analytics_GetGoodsName: no item\t4000000");
    EXPECT_EQ(reported([] { Analytics_ChargeRequest({.id = "7", .name = "60钻石", .money = 6}); }),
              "[Emphasis]: Analytics_ChargeRequest: incomplete\t7\t60钻石\t6\t0");
    Analytics_SetState(false);
    EXPECT_EQ(reported(reward), "[Info]: nothing");
    EXPECT_STREQ(Analytics_GetMissName(BATTLE_TYPE::Elite), "精英关卡");
    EXPECT_STREQ(Analytics_GetMissName(BATTLE_TYPE::Area), "未知任务");
    EXPECT_EQ(Analytics_GetGoodsName(1), findRow<HeroRow>(1)->Name);
    EXPECT_EQ(Analytics_GetGoodsName(1001), findRow<LeechdomRow>(1001)->Name + "碎片");
}
