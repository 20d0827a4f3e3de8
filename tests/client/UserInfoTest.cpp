#include "client/Session/UserInfo.h"
#include "core/Files.h"
#include "TempPath.h"
#include <gtest/gtest.h>

static const SavedUserInfo info{"提灯 42]", "1", 2, 10, "127.0.0.1"};

TEST(UserInfo, IsReadBackAsItWasWritten) {
    Files_SetWritablePath(tempPath(), {"SaveData"});
    UserInfo_Read();
    EXPECT_EQ(g_saveUserInfo, SavedUserInfo{});
    SavedUserInfo written = info;
    written.UserName = "提灯 42";
    EXPECT_TRUE(UserInfo_Write(written));
    UserInfo_Read();
    EXPECT_EQ(g_saveUserInfo, written);
    EXPECT_EQ(Files_ReadPath(Files.writablePath + "SaveData/UserInfo").bytes,
              "g_saveUserInfo = {UserName=[[提灯 "
              "42]],Password=[[1]],LastLoginIndex=2,WorldId=10,Ip=[[127.0.0.1]],}");
}

TEST(UserInfo, OnlyAWellFormedRecordIsRead) {
    for (const char* name : {"a]]b", "end]", "]],Password=[[x"}) {
        SavedUserInfo hostile = info;
        hostile.UserName = name;
        ASSERT_TRUE(parseUserInfo(userInfoText(hostile))) << name;
        EXPECT_EQ(parseUserInfo(userInfoText(hostile))->UserName, "");
    }
    const std::string good = userInfoText(info);
    for (std::size_t length = 0; length < good.size(); ++length)
        EXPECT_FALSE(parseUserInfo(good.substr(0, length))) << length;
    EXPECT_FALSE(parseUserInfo(good + "os.exit()"));
    EXPECT_FALSE(parseUserInfo(
        "g_saveUserInfo = {UserName=[[a]],Password=[[b]],LastLoginIndex=1+1,WorldId=1,Ip=[[c]],}"));
}
