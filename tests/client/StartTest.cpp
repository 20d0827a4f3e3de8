#include "client/Session/Settings.h"
#include "client/Session/UserInfo.h"
#include "engine/Font.h"
#include "ScreenStand.h"
#include "TempPath.h"
#include "ui/StartScene.h"
#include <algorithm>
#include <filesystem>
#include <gtest/gtest.h>

// Tests the start of the game up to the login screen. The screens are empty and only log which of their
// functions are called.
struct StartTest : testing::Test {
    ScreenStand stand;
    StartTest() {
        std::filesystem::remove_all(tempPath());
        Settings.writablePath = tempPath();
    }
    void enter() {
        Nimbus_Start();
        NimbusInit();
        StartScene_End();
        UIManager_Show("Login");
    }
};

TEST_F(StartTest, TheLogFileIsNamedAfterTheLastPlayer) {
    stand.game.setWallClock(startOfDay(1'700'000'000) + 3600);
    const std::string start = tempPath() + "/SaveData/Nimbus_",
                      end = timeText("%Y%m%d", 1'700'000'000) + "_010000.html";
    Nimbus_Start();
    EXPECT_EQ(Log.FileName, start + end);
    UserInfo_Write({"../灯 x", "1", 1, 10, "127.0.0.1"});
    Nimbus_Start();
    EXPECT_EQ(Log.FileName, start + "..%2F%E7%81%AF%20x_" + end);
}

TEST_F(StartTest, TheLogSaysThatNothingCanBeSaved) {
    Settings.writablePath = "/dev/null"; // no folder can be made in a file
    Nimbus_Start();
    EXPECT_TRUE(std::ranges::any_of(Log_Recent(),
                                    [](const std::string& line) { return line.ends_with("/dev/null/"); }));
}

// The game uses the files of installed patches only from NimbusInit() on, when the update server has accepted
// the game's version. So a faulty patch can't prevent the download of the next one.
TEST_F(StartTest, PatchedFilesShadowThePackagedOnes) {
    Nimbus_Start();
    std::filesystem::create_directories(tempPath() + "/Nimbus/ResourcesEncode/Script");
    Files_Write(tempPath() + "/Nimbus/ResourcesEncode/Script/x.csv", "patched");
    Files.searchPaths.push_back(tempPath() + "/SaveData");
    std::filesystem::create_directory(tempPath() + "/SaveData/Script");
    Files_Write(tempPath() + "/SaveData/Script/x.csv", "packaged");
    EXPECT_EQ(Files_Read("Script/x.csv").bytes, "packaged");
    const std::string font = "Font/quillo.ttf", patchedFont = tempPath() + "/Nimbus/ResourcesEncode/" + font;
    std::filesystem::create_directory(tempPath() + "/Nimbus/ResourcesEncode/Font");
    std::filesystem::copy(Files_Find(font).value(), patchedFont);
    const Font* const packagedFont = &Font::get(font);
    const auto paths = Files.searchPaths.size();
    NimbusInit();
    EXPECT_EQ(Files_Read("Script/x.csv").bytes, "patched");
    EXPECT_NE(&Font::get(font), packagedFont);
    Nimbus_Start(); // begins with new search paths, without the one that the test added
    EXPECT_EQ(Files.searchPaths.size(), paths - 1);
}

TEST_F(StartTest, EachStartIsFresh) {
    for (int run = 0; run < 3; ++run) {
        enter();
        EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Login");
        EXPECT_EQ(UIManager.LayerManager.size(), 1u);
        EXPECT_EQ(stand.takeCalls(), "+Login Login");
        stand.game.step();
    }
}

TEST_F(StartTest, TheBackKeyOpensTheExitBoxOnce) {
    Nimbus_Start();
    stand.game.key(Key::Back);
    EXPECT_EQ(stand.takeCalls(), "");
    enter();
    stand.takeCalls();
    for (int i = 0; i < 2; ++i) stand.game.key(Key::Back);
    EXPECT_EQ(stand.takeCalls(), "+ExitBox ExitBox");
    UIManager_Hide("ExitBox");
    const auto battle = std::make_shared<Scene>();
    Director::get().pushScene(battle);
    for (int i = 0; i < 2; ++i) stand.game.key(Key::Back);
    EXPECT_EQ(stand.takeCalls(), "-ExitBox ExitBox");
    EXPECT_EQ(UIManager_LoadLayer("ExitBox")->parent(), battle.get());
}

TEST_F(StartTest, ABrokenPatchedTableIsNamedInTheLog) {
    const std::string folder = tempPath() + "/Nimbus/ResourcesEncode/Script/Scp";
    Nimbus_Start();
    std::filesystem::create_directories(folder);
    Files_Write(folder + "/cfg_price.csv", "Id\nint\nx");
    NimbusInit();
    EXPECT_NE(Log_Recent().back().find("cfg_price.csv:3:1:"), std::string::npos) << Log_Recent().back();
}
