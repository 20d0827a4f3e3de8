#include "client/Login/Update.h"
#include "client/Net/ClientSession.h"
#include "client/Net/EntityClient.h"
#include "client/Net/Net.h"
#include "client/Platform/ThirdPartSDK.h"
#include "GameStand.h"
#include <gtest/gtest.h>

struct SessionTest : testing::Test, GameStand {
    void startUp() {
        Update_SetShowStatus(Update_checkMD5);
        ASSERT_TRUE(until([] { return Net->gameNetClient != nullptr; }));
    }
    bool reaches(int state) {
        return until([=] { return ClientSession_GetStateId() == state; });
    }
};

TEST_F(SessionTest, AKnownPlayerEntersPlay) {
    startUp();
    ThirdPartSDK_Login();
    ASSERT_TRUE(reaches(ConnectStateType_Play));
    ASSERT_TRUE(getHero());
    EXPECT_EQ(getHero()->getName(), "提灯的阿禾");
    EXPECT_EQ(getHero()->getInt(Player_God_Level), 30);
    EXPECT_EQ(Net->gameNetClient->getFlag(), 2);
}
