// Installs the game with cmake --install, as it is delivered to players, and runs it from another folder.
#include "client/Session/ClientSession.h"
#include "client/Session/Settings.h"
#include "core/LocalServer.h"
#include "player/EntityClient.h"
#include "PlayStand.h"
#include <chrono>
#include <filesystem>
#include <thread>

namespace fs = std::filesystem;

struct InstallTest : testing::Test {
    const std::string root = fs::temp_directory_path() / ("nimbus-install." + std::to_string(getpid())),
                      folder = root + "/灯 (1)";
    InstallTest() {
        fs::remove_all(root);
        fs::create_directories(root);
        const std::string install =
            "cmake --install " NIMBUS_BUILD_DIR " --prefix " + root + "/made > " + root + "/log 2>&1";
        EXPECT_EQ(std::system(install.c_str()), 0) << Files_ReadPath(root + "/log").bytes;
        fs::rename(root + "/made", folder);
    }
    ~InstallTest() override { fs::remove_all(root); }

    void writeSettings(const GameServer& server) {
        Files_Write(folder + "/Settings.json",
                    "{\"writablePath\": \"" + root + "/own\", \"leadsNewcomers\": false,\n" +
                        "\"UpdateServer\": {\"Port\": " + std::to_string(server.updatePort) + "},\n" +
                        "\"LogicServer\": [{\"Port\": " + std::to_string(server.logicPort) + "}],\n" +
                        "\"tokenUrl\": \"http://127.0.0.1:" + std::to_string(server.httpPort) +
                        "/token.php\"}");
    }
};

TEST_F(InstallTest, RunsFromAnyFolderWithTheServersOfItsSettings) {
    ASSERT_TRUE(fs::exists(folder + "/nimbus")) << "only a complete build can be installed";
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        EXPECT_FALSE(entry.is_symlink()) << entry.path();
    LocalGame server;
    writeSettings(server);
    // The player may start the game in any folder, such as one that has "Resources" of something else.
    const std::string elsewhere = root + "/elsewhere";
    fs::create_directories(elsewhere + "/Resources/Interface/Login");
    Files_Write(elsewhere + "/Resources/Interface/Login/Login.json", "broken");
    const std::string program = "cd " + elsewhere + "; SDL_VIDEODRIVER=offscreen timeout 60 '" + folder +
                                "/nimbus' > " + root + "/log 2>&1 & echo $! > " + root + "/pid";
    ASSERT_EQ(std::system(program.c_str()), 0);
    const auto log = [&] { return Files_ReadPath(root + "/log").bytes; };
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(50);
    while (log().find("UIName = \tLogin") == std::string::npos && std::chrono::steady_clock::now() < end) {
        pollLocalServers();
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    }
    EXPECT_NE(log().find("UIName = \tLogin"), std::string::npos) << log();
    EXPECT_EQ(log().find("[Error]"), std::string::npos) << log();
    EXPECT_EQ(std::system(("kill $(cat " + root + "/pid)").c_str()), 0);

    // The installed program runs in a process of its own, in which the test can't tap. So the test starts the
    // client in this process, too, with the installed files, and logs in there.
    Settings = {};
    ASSERT_EQ(Settings_Read(folder + "/Settings.json"), "");
    Harness game;
    Files.searchPaths = {folder + "/Resources/Interface", folder + "/Resources"};
    Log.toConsole = false;
    Nimbus_Start();
    for (int frame = 0; frame < 2000 && ClientSession_GetStateId() != ConnectStateType_Play; ++frame) {
        game.step();
        game.tap("button_ok") || game.tap("button_enter_game");
    }
    EXPECT_EQ(getHero()->getName(), "提灯的阿禾");
    Nimbus_End();
    Log.toConsole = true;
}

TEST(SettingsTest, AFaultyFileIsReportedByLineAndChangesNothing) {
    const std::string file = tempPath();
    const auto read = [&](const std::string& text, bool patched = false) {
        Files_Write(file, text);
        const std::string mistakes = Settings_Read(file, patched);
        return mistakes.substr(std::min(mistakes.size(), file.size()));
    };
    Settings = {};
    EXPECT_EQ(Settings_Read("Settings.json"), "") << "the Settings.json that is installed has no mistakes";
    EXPECT_EQ(read("{\"account\": \"x\",\n \"UpdateServer\": {\"Port\": 70000}}"),
              ":2:19: this should be a port, 1 to 65535\n");
    EXPECT_EQ(read("{\"LogicServers\": []}"),
              ":1:2: there is no property \"LogicServers\"; the nearest is \"LogicServer\"\n");
    EXPECT_NE(read("{\"account\": "), "");
    EXPECT_EQ(Settings.account, "1001");
    EXPECT_EQ(
        read(R"({"LogicServer": [{"Name": "新"}], "loginKey": "x", "UpdateServer": {"Ip": "x"}})", true), "");
    EXPECT_EQ(Settings.LogicServer[0].Name, "新");
    EXPECT_EQ(Settings.loginKey + Settings.UpdateServer.Ip, "nimbus127.0.0.1")
        << "a patch can't change the update server or the key for logins";
    Settings = {};
    fs::remove(file);
}
